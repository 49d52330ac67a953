import {useStore} from 'react-redux'
import type {OfMessage} from '@/constants/actions/chat/of-conversation'
import {createNavigateAppend} from '@/constants/actions/route-tree'
import {getMessage, isUsable, shouldShowPopup} from '@/constants/chat'
import type {RootState} from '@/reducers'
import type {Action} from '@/util/action'
import {useMessageIds} from '../contexts'

/** Returns what opens a message's menu, if it has one then. It watches nothing, since every row needs it. */
export const useMessagePopup = ({conversationIDKey, ordinal}: OfMessage) => {
  const store = useStore<RootState, Action>()
  return () => {
    const state = store.getState()
    const message = getMessage(state, conversationIDKey, ordinal)
    // A payment's menu tells how it stands, also while it is on its way.
    const hasMenu = message?.type === 'sendPayment' || shouldShowPopup(state, message)
    if (hasMenu && isUsable(message))
      store.dispatch(
        createNavigateAppend({path: [{props: {conversationIDKey, ordinal}, selected: 'chatMessagePopup'}]})
      )
  }
}

/** The same for the row's own message: what takes taps in a row keeps the long press from the row around it. */
export const useRowPopup = () => useMessagePopup(useMessageIds())
