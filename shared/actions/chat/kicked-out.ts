import {createInboxRefresh, createNavigateToInbox} from '@/constants/actions/chat'
import {createNavigateUp} from '@/constants/actions/route-tree'
import {type ConversationIDKey, getOpenScreen, getOpenThread} from '@/constants/chat'
import {StatusCode} from '@/constants/protocol/zarnith1'
import {RPCError} from '@/engine/errors'
import {getTab} from '@/router-v2/navigation'
import type {ListenerApi} from '@/util/listener'

/** Leaves a conversation that is closed to the user by now. Any other error is thrown again. */
export const leaveIfKickedOut = (
  {place}: ListenerApi,
  conversationIDKey: ConversationIDKey,
  error: unknown
) => {
  if (!(error instanceof RPCError && error.code === StatusCode.scchatnotinteam)) throw error
  const refresh = createInboxRefresh({reason: 'maybeKickedFromTeam'})
  const thread = getOpenThread() === conversationIDKey ? getOpenScreen() : undefined
  // Left in another tab, it would lead to the inbox whenever the user turned there.
  if (getTab() !== 'tabs.chatTab') return [refresh, thread && createNavigateUp({fromKey: thread.key})]
  // The thread goes, whatever covers it, or did when this began.
  if (thread) place.moveOn(thread.key)
  return [refresh, createNavigateToInbox()]
}
