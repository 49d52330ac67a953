import {createToggleMessageReaction} from '@/constants/actions/chat'
import type {OfMessage} from '@/constants/actions/chat/of-conversation'
import {useDispatch} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'

/** The two ways to react to a message: with a given emoji, or with one from the picker. */
export const useReacting = ({conversationIDKey, ordinal}: OfMessage) => {
  const dispatch = useDispatch()
  const {open} = useNavigate()
  const props = {conversationIDKey, onPickAddToMessageOrdinal: ordinal}
  return {
    pick: () => open({props, selected: 'chatChooseEmoji'}),
    toggle: (emoji: string) => dispatch(createToggleMessageReaction({conversationIDKey, emoji, ordinal})),
  }
}
