/*
 * Draws a red panel at the top edge while the store holds the status 'critical', and nothing for
 * any other status. It takes its text from the store, and its button only dispatches an action.
 * The panel keeps no state that could close it, so it goes away when the status in the store
 * changes and not before.
 */
import {Box2, Button, Markdown, SafeAreaViewTop, Text} from '@/common-adapters'
import {createOpenAppStore} from '@/constants/actions/config'
import {borderRadius, globalMargins, styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'

/** Stays until the app is updated: the service won't work with this version for long. */
export const OutOfDate = () => {
  const styles = useStyles()
  const dispatch = useDispatch()
  // The selector yields a boolean, so a move between two statuses that are not 'critical' causes
  // no new render by itself.
  const isCritical = useSelector(({config}) => config.appOutOfDateStatus === 'critical')
  const message = useSelector(({config}) => config.appOutOfDateMessage)
  return (
    isCritical && (
      <Box2 direction="vertical" gap="small" style={styles.panel}>
        <SafeAreaViewTop style={styles.strip} />
        <Text center style={styles.heading} type="Header">
          Your version of Zarnith is critically out of date!
        </Text>
        <Box2 direction="vertical" style={styles.message}>
          <Markdown>{message}</Markdown>
        </Box2>
        <Button
          fullWidth
          backgroundColor="red"
          label="Update"
          onClick={() => dispatch(createOpenAppStore())}
        />
      </Box2>
    )
  )
}

const useStyles = styleSheetCreate(colors => ({
  heading: {color: colors.whiteOrWhite},
  message: {backgroundColor: colors.white_90, borderRadius, padding: globalMargins.small},
  panel: {
    backgroundColor: colors.red,
    left: 0,
    padding: globalMargins.small,
    position: 'absolute',
    right: 0,
    top: 0,
  },
  strip: {backgroundColor: 'transparent'},
}))
