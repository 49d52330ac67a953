import {enableMapSet, produce} from 'immer'
import type {ActionMap, ActionType} from '@/constants/actions'
import type {Action} from './action'

enableMapSet()

type Handler<State, Handled> = (draft: State, action: Handled, stored: State) => State | undefined | void

/**
 * A slice's answer to each action type: it edits the working copy or returns a new slice, never both. What it
 * only reads, and there is much of it, it had better read from the slice as it was: a working copy copies.
 */
export type Handlers<State> = {
  readonly [Type in ActionType]?: Handler<State, ActionMap[Type]>
}

const hasHandler = <State>(handlers: Handlers<State>, action: Action): action is ActionMap[ActionType] =>
  Object.hasOwn(handlers, action.type)

export const makeReducer = <State>(initialState: State, handlers: Handlers<State>) => {
  const run = <Type extends ActionType>(state: State, type: Type, action: ActionMap[Type]): State => {
    const handler: Handler<State, ActionMap[Type]> | undefined = handlers[type]
    return handler ? produce<State, State>(state, draft => handler(draft, action, state)) : state
  }
  return (state: State = initialState, action: Action): State =>
    hasHandler(handlers, action) ? run(state, action.type, action) : state
}
