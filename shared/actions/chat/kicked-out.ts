import {createInboxRefresh, createNavigateToInbox} from '@/constants/actions/chat'
import {StatusCode} from '@/constants/protocol/zarnith1'
import {RPCError} from '@/engine/errors'

/** Leaves a conversation that is closed to the user by now. Any other error is thrown again. */
export const leaveIfKickedOut = (error: unknown) => {
  if (!(error instanceof RPCError && error.code === StatusCode.scchatnotinteam)) throw error
  return [createInboxRefresh({reason: 'maybeKickedFromTeam'}), createNavigateToInbox()]
}
