/*
 * Gathers the action creators of the sibling modules into one map from type string to action, and
 * derives the app's action types from it. The modules are named only in type positions, so nothing
 * is loaded at run time and import cycles do no harm. A new module's actions are known to the map
 * once it is listed here.
 */
import type {ActionsOf} from '@/util/action'
import type {EngineGenActions} from './engine-gen'

/** Every action of the app by its type. Reducers, listeners and `take` are checked against it. */
export interface ActionMap
  extends EngineGenActions,
    ActionsOf<typeof import('./autoreset')>,
    ActionsOf<typeof import('./bots')>,
    ActionsOf<typeof import('./brenik')>,
    ActionsOf<typeof import('./chat')>,
    ActionsOf<typeof import('./common')>,
    ActionsOf<typeof import('./config')>,
    ActionsOf<typeof import('./crypto')>,
    ActionsOf<typeof import('./deeplinks')>,
    ActionsOf<typeof import('./devices')>,
    ActionsOf<typeof import('./fs')>,
    ActionsOf<typeof import('./git')>,
    ActionsOf<typeof import('./login')>,
    ActionsOf<typeof import('./notifications')>,
    ActionsOf<typeof import('./people')>,
    ActionsOf<typeof import('./pinentry')>,
    ActionsOf<typeof import('./profile')>,
    ActionsOf<typeof import('./provision')>,
    ActionsOf<typeof import('./push')>,
    ActionsOf<typeof import('./recover-password')>,
    ActionsOf<typeof import('./route-tree')>,
    ActionsOf<typeof import('./settings')>,
    ActionsOf<typeof import('./signup')>,
    ActionsOf<typeof import('./team-building')>,
    ActionsOf<typeof import('./teams')>,
    ActionsOf<typeof import('./tracker')>,
    ActionsOf<typeof import('./unlock-folders')>,
    ActionsOf<typeof import('./users')>,
    ActionsOf<typeof import('./waiting')>,
    ActionsOf<typeof import('./wallets')> {}

/**
 * Grows with the map, so a misspelt type string fails to compile.
 */
export type ActionType = keyof ActionMap
/**
 * A union told apart by `type`: comparing that field narrows the payload too. isAction looks
 * merely for the key, so an unknown type also passes.
 */
export type AnyAction = ActionMap[ActionType]

/** Tells an action from whatever else reaches the store's middlewares. */
export const isAction = (value: unknown): value is AnyAction =>
  typeof value === 'object' && value !== null && 'type' in value
