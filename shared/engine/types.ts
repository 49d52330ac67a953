import type {Calls, IncomingCalls, IncomingMethod, Method} from '@/constants/protocol/wire'
import type {WaitingKey} from '@/constants/waiting'
import type {Action} from '@/util/action'
import type {ListenerApi, ListenerResult} from '@/util/listener'
import type {RPCError} from './errors'

/** The answer to one call of the service that the client answers itself. */
export interface RpcResponse<Answer = unknown> {
  result: (answer?: Answer) => void
  error: (error?: {code: number; desc: string}) => void
}

/** What a callback gets: an error, or nothing and the result. */
type Outcome<Result> = [error: RPCError, result?: undefined] | [error: undefined, result: Result]

interface OutgoingCall<Called extends Method> {
  method: Called
  params?: Calls[Called]['params']
  /** Called once, unless the call is abandoned. */
  callback: (...outcome: Outcome<Calls[Called]['result']>) => void
  waitingKey?: WaitingKey
}

/** Actions to dispatch, or nothing. */
export type IncomingCallHandlerResult = ListenerResult

/** Answers to the service's calls that need none but the engine's own. */
export type IncomingCallMap = {
  readonly [Called in IncomingMethod]?: (params: IncomingCalls[Called]['params']) => IncomingCallHandlerResult
}

/** Handlers that answer the service themselves, now or later. */
export type CustomResponseIncomingCallMap = {
  readonly [Called in IncomingMethod]?: (
    params: IncomingCalls[Called]['params'],
    response: RpcResponse<IncomingCalls[Called]['answer']>
  ) => IncomingCallHandlerResult | Promise<void>
}

/** A call during which the service may call back. */
export interface LongCall<Called extends Method> {
  method: Called
  params?: Calls[Called]['params']
  incomingCallMap?: IncomingCallMap
  customResponseIncomingCallMap?: CustomResponseIncomingCallMap
  waitingKey?: WaitingKey
}

/** Runs a long call for a listener. Rejects with an `RPCError`. */
export type EngineListener = <Called extends Method>(
  call: LongCall<Called>,
  api: ListenerApi
) => Promise<Calls[Called]['result']>

/** A standing route for calls of the service that belong to no call of ours. */
export interface Session {
  readonly id: number
}

/** What the program may ask of the engine. */
export interface RpcEngine {
  _rpcOutgoing: <Called extends Method>(call: OutgoingCall<Called>) => void
  /** From now on a listener answers this method when the service calls it outside any long call. */
  registerCustomResponse: (method: IncomingMethod) => void
  /** A dangling session belongs to no call; it lasts as long as the connection. */
  createSession: (options: {dangling?: boolean; incomingCallMap: IncomingCallMap}) => Session
  /** For code that runs outside every listener. */
  _dispatch: (action: Action) => void
  /** The user has left: their calls never return, so that nothing that waits for one goes on as the next user. */
  abandonCalls: () => void
  /** Calls that were made while the connection was lost wait for this: the service has said who is signed in. */
  sendHeldCalls: () => void
  canSend: () => boolean
  /** The engine connects now, and dispatches nothing earlier. */
  listenersAreReady: () => void
  /** Tries for a new connection now. The calls that an old one has left unanswered fail. */
  connectNow: () => void
}
