import {configGetBootstrapStatusRpcPromise} from '@/constants/protocol/zarnith1'
import type {WaitingKey} from '@/constants/waiting'
import {isLost} from '@/engine/errors'

/** For the `catch` of a call that changes who is signed in: after a lost connection, whom the next one finds. */
export const signedInAfter = async (error: unknown, waitingKey?: WaitingKey) => {
  const status =
    isLost(error) && (await configGetBootstrapStatusRpcPromise(undefined, waitingKey).catch(() => undefined))
  if (!status) throw error
  return status.username ?? ''
}
