import type {EngineListener, RpcEngine} from './types'

let engine: RpcEngine | undefined
let engineListener: EngineListener | undefined

export const initEngine = (made: RpcEngine) => {
  engine = made
}

export const initEngineListener = (made: EngineListener) => {
  engineListener = made
}

/** The one engine; nothing before it was made. */
export const getEngine = () => engine
/** Whether a call goes out at once, and doesn't have to wait for the connection and its user. */
export const canSend = () => !!engine?.canSend()
/** Runs long calls; nothing before the engine was made. */
export const getEngineListener = () => engineListener
