import type {NavigationAction} from '@react-navigation/native'
import type {PhoneTab} from '@/constants/tabs'
import type {NavState} from './navigation'

export const resetRoot = (root: NavState, next: NavState): NavigationAction => ({
  payload: next,
  target: root.key,
  type: 'RESET',
})

/** The root with the tab on view and its stack changed. A tab that has never been on view has no stack yet. */
export const showInTab = (
  root: NavState,
  tab: PhoneTab,
  change: (stack?: NavState) => NavState
): NavState => {
  const [bottom, ...modals] = root.routes
  const tabs = bottom?.state
  const index = tabs?.routes.findIndex(({name}) => name === tab) ?? -1
  if (!bottom || !tabs || index < 0) return root
  const routes = tabs.routes.map((route, at) =>
    at === index ? {...route, state: change(route.state)} : route
  )
  return {...root, routes: [{...bottom, state: {...tabs, index, routes}}, ...modals]}
}
