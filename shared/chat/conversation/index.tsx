/*
 * Shows one conversation by first reducing its state to the name of a pane and then rendering that
 * pane. The id comes from the route's params, which also feed the header's options.
 */
import {type ConversationIDKey, getMeta, noConversationIDKey} from '@/constants/chat'
import type {ScreenProps} from '@/constants/routes/route-table'
import type {RootState} from '@/reducers'
import {useSelector} from '@/util/container'
import {headerNavigationOptions} from './header'
import {NormalWrapper} from './normal'
import {ConversationError, YouAreReset} from './panes'
import {Rekey} from './rekey'

/**
 * The order ranks the states: a user who was reset sees that pane even if `rekeyers` isn't empty,
 * and waiting rekeyers win over a trust error. The missing id is handled before any meta is read.
 */
const choosePane = (state: RootState, conversationIDKey: ConversationIDKey) => {
  if (conversationIDKey === noConversationIDKey) return 'noConvo'
  const {membershipType, rekeyers, trustedState} = getMeta(state, conversationIDKey)
  if (membershipType === 'youAreReset') return 'youAreReset'
  if (rekeyers.size > 0) return 'rekey'
  return trustedState === 'error' ? 'error' : 'normal'
}

/** The screen of one conversation, whatever state that is in. */
export const Conversation = ({route}: ScreenProps<'chatConversation'>) => {
  const {conversationIDKey} = route.params
  // The selector gives a plain string, so a change in the meta that leaves the pane the same
  // causes no render here.
  const pane = useSelector(state => choosePane(state, conversationIDKey))
  // Another conversation begins anew, with nothing left of the one before.
  switch (pane) {
    case 'noConvo':
      return null
    case 'youAreReset':
      return <YouAreReset />
    case 'rekey':
      return <Rekey key={conversationIDKey} conversationIDKey={conversationIDKey} />
    case 'error':
      return <ConversationError key={conversationIDKey} conversationIDKey={conversationIDKey} />
    case 'normal':
      return <NormalWrapper key={conversationIDKey} conversationIDKey={conversationIDKey} />
  }
}
Conversation.navigationOptions = ({route}: ScreenProps<'chatConversation'>) => headerNavigationOptions(route)
