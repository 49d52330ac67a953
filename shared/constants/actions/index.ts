import type {ActionsOf} from '@/util/action'
import type {EngineGenActions} from './engine-gen'

/** Every action of the app by its type. Reducers, listeners and `take` are checked against it. */
export interface ActionMap
  extends EngineGenActions,
    ActionsOf<typeof import('./common')>,
    ActionsOf<typeof import('./config')> {}

export type ActionType = keyof ActionMap
