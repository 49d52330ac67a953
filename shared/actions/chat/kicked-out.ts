import {createInboxRefresh, createNavigateToInbox} from '@/constants/actions/chat'
import {type ConversationIDKey, getOpenScreen, getOpenThread} from '@/constants/chat'
import {StatusCode} from '@/constants/protocol/zarnith1'
import {RPCError} from '@/engine/errors'
import type {ListenerApi} from '@/util/listener'

/** Leaves a conversation that is closed to the user by now. Any other error is thrown again. */
export const leaveIfKickedOut = (
  {place}: ListenerApi,
  conversationIDKey: ConversationIDKey,
  error: unknown
) => {
  if (!(error instanceof RPCError && error.code === StatusCode.scchatnotinteam)) throw error
  // The thread goes, whatever covers it, or did when this began.
  if (getOpenThread() === conversationIDKey) place.moveOn(getOpenScreen()?.key)
  return [createInboxRefresh({reason: 'maybeKickedFromTeam'}), createNavigateToInbox()]
}
