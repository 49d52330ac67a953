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
/** Runs long calls; nothing before the engine was made. */
export const getEngineListener = () => engineListener
