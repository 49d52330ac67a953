import type {WaitingKey} from '@/constants/waiting'
import {getEngine, getEngineListener} from '@/engine/accessors'
import type {LongCall} from '@/engine/types'
import type {ListenerApi} from '@/util/listener'
import type {Calls, Method} from './wire'

type CallOf<Called extends string> = Called extends Method ? Calls[Called] : never
type Params<Called extends string> = CallOf<Called>['params']
type Result<Called extends string> = Promise<CallOf<Called>['result']>

/** Makes one call to the service. Rejects with an `RPCError`. */
export interface OneShot<Called extends string> {
  (
    ...args: undefined extends Params<Called>
      ? [params?: Params<Called>, waitingKey?: WaitingKey]
      : [params: Params<Called>, waitingKey?: WaitingKey]
  ): Result<Called>
  readonly method: Called
}

/** Makes a call during which the service calls back, for a listener. Rejects with an `RPCError`. */
export interface Long<Called extends string> {
  (call: Omit<LongCall<Extract<Called, Method>>, 'method'>, api: ListenerApi): Result<Called>
  readonly method: Called
}

const notYet = () => new Error('The engine must be made before the first call')

// The table of calls is read off the stubs, so a stub can't ask it which methods there are.
export function oneShot<const Called extends string>(method: Called): OneShot<Called>
export function oneShot(method: Method) {
  const stub = (params?: Calls[Method]['params'], waitingKey?: WaitingKey) =>
    new Promise<Calls[Method]['result']>((resolve, reject) => {
      const engine = getEngine()
      if (!engine) throw notYet()
      engine._rpcOutgoing({
        callback: (error, result?) => (error ? reject(error) : resolve(result)),
        method,
        params,
        waitingKey,
      })
    })
  return Object.assign(stub, {method})
}

export function longCall<const Called extends string>(method: Called): Long<Called>
export function longCall(method: Method) {
  const stub = (
    {params, incomingCallMap, customResponseIncomingCallMap, waitingKey}: Omit<LongCall<Method>, 'method'>,
    api: ListenerApi
  ) => {
    const listener = getEngineListener()
    if (!listener) throw notYet()
    return listener({customResponseIncomingCallMap, incomingCallMap, method, params, waitingKey}, api)
  }
  return Object.assign(stub, {method})
}
