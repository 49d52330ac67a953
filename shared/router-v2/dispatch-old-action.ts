import {CommonActions, type NavigationAction, StackActions} from '@react-navigation/native'
import deepEqual from 'fast-deep-equal/es6'
import {shallowEqual} from 'react-redux'
import type {ActionMap} from '@/constants/actions'
import logger from '@/engine/logger'
import {
  _getNavigator,
  focusedRoute,
  getModalStack,
  getTab,
  getVisibleScreen,
  type NavRoute,
  type NavState,
} from './navigation'
import {resetRoot, showInTab} from './reset-root'

/** The actions that navigate. */
export const navigatingTypes = [
  'route-tree:clearModals',
  'route-tree:navUpToScreen',
  'route-tree:navigateAppend',
  'route-tree:navigateUp',
  'route-tree:popStack',
  'route-tree:setParams',
  'route-tree:switchLoggedIn',
  'route-tree:switchTab',
] as const

type NavigatingAction = ActionMap[(typeof navigatingTypes)[number]]

/** The stack of ordinary screens on view: the tab's, or that of a logged-out user. */
const screenStack = (root: NavState) => {
  let state = root.routes[0]?.state
  while (state && state.type !== 'stack') state = focusedRoute(state)?.state
  return state
}

/**
 * Modals open above everything, other screens in the tab on view, whatever lies above it: the kit alone
 * would look no further than the top modal.
 */
const open = (root: NavState, name: string, params: object | undefined, replace: boolean) => {
  const isModal = root.routeNames?.includes(name)
  const stack = isModal ? root : screenStack(root)
  const tab = getTab(root)
  if (!stack?.key && tab)
    return resetRoot(
      root,
      showInTab(root, tab, routes => [...routes, {name, params}])
    )
  // The first modal must not take the place of the tabs.
  const action =
    replace && !(isModal && getModalStack(root).length === 0) ? StackActions.replace : StackActions.push
  return {...action(name, params), target: stack?.key}
}

type Append = ActionMap['route-tree:navigateAppend']['payload']

const append = (root: NavState, {fromKey, path, replace = false}: Append) => {
  const last = path.at(-1)
  const {props: params, selected: name} = typeof last === 'object' ? last : {props: undefined, selected: last}
  if (!name) return undefined
  const visible = getVisibleScreen(root)
  const isSame = visible?.name === name
  if (isSame && shallowEqual(visible.params, params)) {
    console.log('Skipping append dupe')
    return undefined
  }
  if (fromKey && fromKey !== visible?.key) {
    logger.warn('Skipping append on wrong screen')
    return undefined
  }
  return replace && isSame ? CommonActions.setParams(params ?? {}) : open(root, name, params, replace)
}

const cutAbove = (stack: NavState, index: number): NavState => ({
  ...stack,
  index,
  routes: stack.routes.slice(0, index + 1),
})

/** The state with the screen on top of the innermost stack that holds it. */
const upTo = (state: NavState, isTarget: (route: NavRoute) => boolean): NavState => {
  const focused = focusedRoute(state)
  if (!focused) return state
  const nested = focused.state
  const withNested = (next?: NavState): NavState => ({
    ...state,
    routes: state.routes.map(route => (route === focused ? {...route, state: next} : route)),
  })
  const indexIn = (stack: NavState) => (stack.type === 'stack' ? stack.routes.findIndex(isTarget) : -1)

  if (isTarget(focused)) return withNested(nested?.type === 'stack' ? cutAbove(nested, 0) : undefined)
  if (nested && indexIn(nested) >= 0) return withNested(cutAbove(nested, indexIn(nested)))
  if (indexIn(state) >= 0) return cutAbove(state, indexIn(state))
  return nested ? withNested(upTo(nested, isTarget)) : state
}

/** Without its navigator as the target, the kit looks for a route only among those above what is on view. */
const ofRoute = (root: NavState, source?: string) => {
  const find = (state: NavState): NavState | undefined =>
    state.routes.some(({key}) => key === source)
      ? state
      : state.routes.flatMap(route => (route.state && find(route.state)) ?? [])[0]
  return source ? {source, target: find(root)?.key} : {}
}

const translate = (root: NavState, action: NavigatingAction): NavigationAction | undefined => {
  switch (action.type) {
    case 'route-tree:clearModals':
      return getModalStack(root).length > 0 ? {...StackActions.popToTop(), target: root.key} : undefined
    case 'route-tree:navUpToScreen': {
      const {name, params} = action.payload
      return resetRoot(
        root,
        upTo(root, route => route.name === name && deepEqual(route.params, params))
      )
    }
    case 'route-tree:navigateAppend':
      return append(root, action.payload)
    case 'route-tree:navigateUp':
      return {...CommonActions.goBack(), ...ofRoute(root, action.payload.fromKey)}
    case 'route-tree:popStack':
      return StackActions.popToTop()
    case 'route-tree:setParams':
      return {...CommonActions.setParams(action.payload.params), ...ofRoute(root, action.payload.key)}
    case 'route-tree:switchLoggedIn':
      // The root follows the configuration.
      return undefined
    case 'route-tree:switchTab': {
      const {params, tab} = action.payload
      return {...CommonActions.navigate(tab, params), target: root.routes[0]?.state?.key}
    }
  }
}

/** Does what the action asks of the navigation, which the store knows nothing of. */
export const dispatchOldAction = (action: NavigatingAction) => {
  const navigator = _getNavigator()
  const root: NavState | undefined = navigator?.getRootState()
  const kitAction = root && translate(root, action)
  if (!navigator || !kitAction) return
  try {
    navigator.dispatch(kitAction)
  } catch (error) {
    logger.error('Nav error', error)
  }
}
