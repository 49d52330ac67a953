import type {Calls, IncomingCalls, IncomingMethod, Method} from '@/constants/protocol/wire'
import type {World} from './world'

type Params<M extends IncomingMethod> = IncomingCalls[M]['params']

/** Whoever makes a call, and a way back to them while it runs. */
export interface Caller {
  /** The name of the user who calls. Reading it refuses the call when nobody is signed in. */
  readonly me: string
  tell: <M extends IncomingMethod>(method: M, params: Params<M>) => void
  /** Waits for the user, whose refusal ends the call. */
  ask: <M extends IncomingMethod>(method: M, params: Params<M>) => Promise<IncomingCalls[M]['answer']>
}

/** A handler need not return the nothing that its caller gets. */
type Result<M extends Method> = Calls[M]['result'] | (undefined extends Calls[M]['result'] ? void : never)

export type Handler<M extends Method> = (
  params: Calls[M]['params'],
  world: World,
  caller: Caller
) => Result<M> | Promise<Result<M>>

export type Handlers = {readonly [M in Method]?: Handler<M>}
