import type {NavigationAction} from '@react-navigation/native'
import {type PhoneTab, tabRoots} from '@/constants/tabs'
import type {NavRoute, NavState} from './navigation'

export const resetRoot = (root: NavState, next: NavState): NavigationAction => ({
  payload: next,
  target: root.key,
  type: 'RESET',
})

type Routes = ReadonlyArray<NavRoute>

/** The root with the tab on view and its stack changed. Until then that may never have been drawn. */
export const showInTab = (root: NavState, tab: PhoneTab, change: (routes: Routes) => Routes): NavState => {
  const [bottom, ...modals] = root.routes
  const tabs = bottom?.state
  const index = tabs?.routes.findIndex(({name}) => name === tab) ?? -1
  if (!bottom || !tabs || index < 0) return root
  const changeStack = (stack?: NavState): NavState => {
    const changed = change(stack?.routes ?? [{name: tabRoots[tab]}])
    return {...stack, index: changed.length - 1, routes: changed, type: 'stack'}
  }
  const routes = tabs.routes.map((route, at) =>
    at === index ? {...route, state: changeStack(route.state)} : route
  )
  return {...root, routes: [{...bottom, state: {...tabs, index, routes}}, ...modals]}
}
