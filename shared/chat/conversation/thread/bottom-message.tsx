/*
 * Chooses what follows the newest message: the question about a participant who has reset, else
 * the notice of a closed conversation, else nothing.
 */
import {use} from 'react'
import {shallowEqual} from 'react-redux'
import {getMeta, noConversationIDKey} from '@/constants/chat'
import {useSelector} from '@/util/container'
import {ConvoIDContext} from '../messages/contexts'
import {OldProfileResetNotice} from './reset-notices'
import {ResetUser} from './reset-user'

/** Under the newest message: what an account's reset has done to the conversation. */
export const BottomMessageContainer = () => {
  const conversationIDKey = use(ConvoIDContext)
  // The selector builds a new object on each run; shallowEqual keeps unrelated store changes from
  // rendering this again.
  const {isSuperseded, resetUser} = useSelector(state => {
    const {resetParticipants, supersededBy, wasFinalizedBy} = getMeta(state, conversationIDKey)
    // Takes just the first, so several resets are dealt with one after another.
    const [resetUser] = resetParticipants
    return {isSuperseded: !!wasFinalizedBy || supersededBy !== noConversationIDKey, resetUser}
  }, shallowEqual)
  if (resetUser)
    return <ResetUser key={resetUser} conversationIDKey={conversationIDKey} username={resetUser} />
  return isSuperseded && <OldProfileResetNotice conversationIDKey={conversationIDKey} />
}
