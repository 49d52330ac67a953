import type {Action} from './action'
import {useInView, useOnWaking} from './use-in-view'
import {useLoadAction} from './use-load-action'

/**
 * `useLoadAction` for a page that lies open below others, in another tab or in a sleeping phone, while its data may
 * change elsewhere: it loads each time that the user comes back to the page.
 */
export const useFreshLoadAction = (action: Action | ReadonlyArray<Action>) => {
  const load = useLoadAction(action, '', {onlyOnRequest: true})
  useInView(load.reload)
  useOnWaking(load.reload)
  return load
}
