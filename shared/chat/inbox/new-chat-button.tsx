import {Box, Button} from '@/common-adapters'
import type {RootState} from '@/reducers'
import {globalStyles, styleSheetCreate} from '@/styles'
import {appendNewChatBuilder} from '@/team-building/open'
import {useDispatch, useSelector} from '@/util/container'

export const isInboxEmpty = ({chat2: {inboxLayout}}: RootState) =>
  !!inboxLayout && !inboxLayout.smallTeams?.length && !inboxLayout.bigTeams?.length

const rainbow = ['#FF5D5D', '#FFAC3D', '#FFF75A', '#3AFFAC']

/** Starts a conversation; an empty inbox has a button of its own for that. */
export const HeaderNewChatButton = () => {
  const dispatch = useDispatch()
  const styles = useStyles()
  const isEmpty = useSelector(isInboxEmpty)
  if (isEmpty) return null
  return (
    <Box style={styles.frame}>
      {rainbow.map(backgroundColor => (
        <Box key={backgroundColor} style={[styles.band, {backgroundColor}]} />
      ))}
      <Button small label="New chat" style={styles.button} onClick={() => dispatch(appendNewChatBuilder())} />
    </Box>
  )
}

const useStyles = styleSheetCreate(() => ({
  band: globalStyles.flexOne,
  button: {left: 2, paddingHorizontal: 0, position: 'absolute', top: 2, width: 96},
  frame: {borderRadius: 8, height: 36, overflow: 'hidden', width: 100},
}))
