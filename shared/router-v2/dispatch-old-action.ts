import {CommonActions, type NavigationAction, StackActions} from '@react-navigation/native'
import deepEqual from 'fast-deep-equal/es6'
import {shallowEqual} from 'react-redux'
import type {ActionMap} from '@/constants/actions'
import logger from '@/engine/logger'
import type {Place} from '@/util/place'
import {leavePage, replacePage} from './leave-page'
import {
  _getNavigator,
  findPage,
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

const append = (root: NavState, payload: Append) => {
  const {fromKey, replace = false} = payload
  const {name, params} = lastStep(payload)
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

const lastStep = ({path}: Append) => {
  const last = path.at(-1)
  return typeof last === 'object'
    ? {name: last.selected, params: last.props}
    : {name: last, params: undefined}
}

type IsTarget = (route: NavRoute) => boolean

const isScreen =
  ({name, params}: ActionMap['route-tree:navUpToScreen']['payload']): IsTarget =>
  route =>
    route.name === name && deepEqual(route.params, params)

const setParams = (root: NavState, {key, params}: ActionMap['route-tree:setParams']['payload']) => ({
  ...CommonActions.setParams(params),
  source: key,
  target: findPage(root, key)?.stack.key,
})

const translate = (root: NavState, action: NavigatingAction): NavigationAction | undefined => {
  switch (action.type) {
    case 'route-tree:clearModals':
      return getModalStack(root).length > 0 ? {...StackActions.popToTop(), target: root.key} : undefined
    case 'route-tree:navUpToScreen':
      return resetRoot(root, upTo(root, isScreen(action.payload)))
    case 'route-tree:navigateAppend':
      return append(root, action.payload)
    case 'route-tree:navigateUp': {
      const {fromKey} = action.payload
      return fromKey === undefined ? CommonActions.goBack() : leavePage(root, fromKey)?.action
    }
    case 'route-tree:popStack':
      return StackActions.popToTop()
    case 'route-tree:setParams':
      return setParams(root, action.payload)
    case 'route-tree:switchLoggedIn':
      // The root follows the configuration.
      return undefined
    case 'route-tree:switchTab': {
      const {params, tab} = action.payload
      return {...CommonActions.navigate(tab, params), target: root.routes[0]?.state?.key}
    }
  }
}

/** What the action still does once others cover the page on which it was asked for: that page alone changes. */
const changeCovered = (root: NavState, action: NavigatingAction, page: string) => {
  switch (action.type) {
    case 'route-tree:clearModals':
      return leavePage(root, page, ({index, stack}) => (stack === root ? index : 0))
    case 'route-tree:navUpToScreen': {
      const isTarget = isScreen(action.payload)
      return leavePage(root, page, ({index, stack}) => {
        const target = stack.routes.slice(0, index).findLastIndex(isTarget)
        return target < 0 ? 0 : index - target
      })
    }
    case 'route-tree:navigateAppend': {
      const {name, params} = lastStep(action.payload)
      return action.payload.replace && name ? replacePage(root, page, {name, params}) : undefined
    }
    case 'route-tree:navigateUp': {
      const {fromKey = page} = action.payload
      const left = leavePage(root, fromKey)
      return left && fromKey !== page ? {...left, page} : left
    }
    case 'route-tree:popStack':
      return leavePage(root, page, ({index}) => index)
    case 'route-tree:setParams':
      return {action: setParams(root, action.payload), page}
    default:
      return undefined
  }
}

/**
 * Does what the action asks of the navigation, which the store knows nothing of. When the user has left the place
 * where it was asked for, nothing opens.
 */
export const dispatchOldAction = (action: NavigatingAction, place: Place) => {
  const navigator = _getNavigator()
  const root: NavState | undefined = navigator?.getRootState()
  if (!navigator || !root) return
  const change = place.isOnView()
    ? {action: translate(root, action), page: undefined}
    : changeCovered(root, action, place.getPage() ?? '')
  if (!change?.action) return
  try {
    navigator.dispatch(change.action)
    if (action.type === 'route-tree:navigateAppend' && !change.page) place.arrive()
    else place.moveOn(change.page)
  } catch (error) {
    logger.error('Nav error', error)
  }
}
