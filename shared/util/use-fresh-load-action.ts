import type {Action} from './action'
import {useInView} from './use-in-view'
import {useLoadAction} from './use-load-action'

/**
 * `useLoadAction` for a page that lies open below others, or in another tab, while its data may change there: it
 * loads each time the page comes into view.
 */
export const useFreshLoadAction = (action: Action | ReadonlyArray<Action>) => {
  const load = useLoadAction(action, '', {onlyOnRequest: true})
  useInView(load.reload)
  return load
}
