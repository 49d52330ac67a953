import type {ActionMap, ActionType} from '@/constants/actions'
import type {RootState} from '@/reducers'
import type {Action} from './action'

/** What a listener may use. `dispatch` goes on working after the listener has finished. */
export interface ListenerApi {
  dispatch: (action: Action) => void
  getState: () => RootState
  /** The next action that passes the test, however long it takes. */
  take: {
    <Taken extends Action>(test: (action: Action) => action is Taken): Promise<[Taken]>
    (test: (action: Action) => boolean): Promise<[Action]>
  }
  delay: (ms: number) => Promise<void>
  fork: (task: () => Promise<void>) => {cancel: () => void}
}

type Falsy = false | null | undefined
/** Actions to dispatch once the listener is done. */
export type ListenerResult = Action | ReadonlyArray<Action | Falsy> | Falsy | void

export type ListenerHandler<Type extends ActionType> = (
  state: RootState,
  action: ActionMap[Type],
  api: ListenerApi
) => ListenerResult | Promise<ListenerResult>
