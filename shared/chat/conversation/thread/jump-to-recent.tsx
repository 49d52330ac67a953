/*
 * Shows a button over the list's lower edge while the loaded messages stop short of the newest.
 */
import {Box2, Button} from '@/common-adapters'
import {createJumpToRecent, createToggleThreadSearch} from '@/constants/actions/chat'
import {type ConversationIDKey, getMessageOrdinals} from '@/constants/chat'
import {globalMargins, styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'

/** The way back from an older part of the thread. */
export const JumpToRecent = ({conversationIDKey}: {conversationIDKey: ConversationIDKey}) => {
  const styles = useStyles()
  const dispatch = useDispatch()
  // A missing map entry counts as not holding the latest message, so the length test is what hides
  // the button before a thread has loaded.
  const isShown = useSelector(
    state =>
      !state.chat2.containsLatestMessageMap.get(conversationIDKey) &&
      getMessageOrdinals(state, conversationIDKey).length > 0
  )
  if (!isShown) return null
  // Leaving the older part also closes the thread search.
  const jump = () => {
    dispatch(createJumpToRecent({conversationIDKey}))
    dispatch(createToggleThreadSearch({conversationIDKey, hide: true}))
  }
  // With box-none the full-width strip lets touches through to the list, and only the button
  // catches them.
  return (
    <Box2 centerChildren fullWidth direction="vertical" pointerEvents="box-none" style={styles.place}>
      <Button
        small
        icon="iconfont-arrow-full-down"
        iconSizeType="Small"
        label="Jump to recent messages"
        onClick={jump}
      />
    </Box2>
  )
}

const useStyles = styleSheetCreate(() => ({
  place: {bottom: 0, paddingVertical: globalMargins.small, position: 'absolute'},
}))
