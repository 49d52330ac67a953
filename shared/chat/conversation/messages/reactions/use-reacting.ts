import {createToggleMessageReaction} from '@/constants/actions/chat'
import type {OfMessage} from '@/constants/actions/chat/of-conversation'
import {createNavigateAppend} from '@/constants/actions/route-tree'
import {useDispatch} from '@/util/container'

/** The two ways to react to a message: with a given emoji, or with one from the picker. */
export const useReacting = ({conversationIDKey, ordinal}: OfMessage) => {
  const dispatch = useDispatch()
  const props = {conversationIDKey, onPickAddToMessageOrdinal: ordinal}
  return {
    pick: () => dispatch(createNavigateAppend({path: [{props, selected: 'chatChooseEmoji'}]})),
    toggle: (emoji: string) => dispatch(createToggleMessageReaction({conversationIDKey, emoji, ordinal})),
  }
}
