import {createNavigationContainerRef} from '@react-navigation/native'
import type {ParamsOf, RouteName} from '@/constants/routes/route-params'
import {phoneTabs} from '@/constants/tabs'

/** A navigator's state as the helpers read it. Only one that has been on view has a key. */
export interface NavState {
  readonly index?: number
  readonly key?: string
  readonly routeNames?: ReadonlyArray<string>
  readonly routes: ReadonlyArray<NavRoute>
  readonly type?: string
}

export interface NavRoute {
  readonly key?: string
  readonly name: string
  readonly params?: object
  /** Of the navigator that the route holds. */
  readonly state?: NavState
}

export const navigationRef_ = createNavigationContainerRef()

/** The container, once it can be navigated. */
export const _getNavigator = () => (navigationRef_.isReady() ? navigationRef_ : undefined)

export const getRootState = (): NavState | undefined => _getNavigator()?.getRootState()

export const focusedRoute = (state?: NavState): NavRoute | undefined =>
  state?.index === undefined ? undefined : state.routes[state.index]

/** The chain of routes that leads to what the user sees, each stack with all of its routes, then the modals. */
export const getVisiblePath = (root = getRootState()): NavRoute[] => {
  if (!root || !focusedRoute(root)) return []
  const [bottom, ...modals] = root.routes
  const path = bottom ? [bottom] : []
  let state = bottom?.state
  while (state) {
    const focused = focusedRoute(state)
    if (focused) path.push(...(state.type === 'stack' ? state.routes : [focused]))
    state = focused?.state
  }
  return [...path, ...modals]
}

export const getVisibleScreen = (root?: NavState) => getVisiblePath(root).at(-1)

/**
 * The page on view. The first of a stack goes by the route that holds the stack: a key of its own it gets only
 * when it is drawn.
 */
export const getPageKey = (root?: NavState, holder?: string): string | undefined => {
  const focused = focusedRoute(root)
  const key = root?.type === 'stack' && root.index === 0 && holder ? holder : focused?.key
  return focused?.state ? getPageKey(focused.state, key) : key
}

export interface Page {
  /** Among the routes of its stack. */
  index: number
  holder?: string
  stack: NavState
}

/** Where a page lies, also when others cover it. */
export const findPage = (state: NavState | undefined, key: string, holder?: string): Page | undefined => {
  const index = state?.routes.findIndex(route => route.key === key) ?? -1
  if (state && index >= 0) return {holder, index, stack: state}
  for (const route of state?.routes ?? []) {
    const found = findPage(route.state, key, route.key)
    if (found) return found
  }
  return undefined
}

/** Whether a page has been left for the one below it, whose header has an arrow back. */
export const isBackAtArrow = (next: NavState, prev?: NavState) => {
  const key = getPageKey(next) ?? ''
  const page = findPage(next, key)
  // Dialogs lie in the root's own stack: two of them may each have a "Cancel" in the same place.
  const hasArrow = page?.stack.type === 'stack' && page.stack !== next && page.index > 0
  return hasArrow && !!findPage(prev, key)
}

export const getRoute = (key = '', root = getRootState()) => {
  const page = findPage(root, key)
  return page?.stack.routes[page.index]
}

const loggedInRoute = (root?: NavState) => {
  const bottom = root?.routes[0]
  return bottom?.name === 'loggedIn' ? bottom : undefined
}

/** The tab on view. */
export const getTab = (root = getRootState()) => {
  const tabs = loggedInRoute(root)?.state
  const name = tabs?.routes[tabs.index ?? 0]?.name
  return phoneTabs.find(tab => tab === name)
}

/** The open modals, the top one last. */
export const getModalStack = (root = getRootState()): ReadonlyArray<NavRoute> =>
  root && loggedInRoute(root) ? root.routes.slice(1) : []

/** The modals come last of a user's routes: with them, any can be opened. */
export const areModalsReady = (root = getRootState()) =>
  !!loggedInRoute(root) && (root?.routeNames?.length ?? 0) > 1

const isRoute = <Name extends RouteName>(
  route: NavRoute | undefined,
  name: Name
): route is NavRoute & {name: Name; params: ParamsOf<Name>} => route?.name === name

/** What the route was opened with, if it is the one named. */
export const getRouteParamsFromRoute = <Name extends RouteName>(route: NavRoute | undefined, name: Name) =>
  isRoute(route, name) ? route.params : undefined

/** The keys of the modals in which a field holds something typed, by the field. */
const typedModals = new Map<string, string>()

export const noteTyped = (field: string) => {
  const key = getModalStack().at(-1)?.key
  if (key) typedModals.set(field, key)
}
export const noteEmpty = (field: string) => typedModals.delete(field)

/** Whether something typed would be lost with the modals. */
export const holdsTyped = () => {
  const keys = new Set(typedModals.values())
  return getModalStack().some(({key = ''}) => keys.has(key))
}

/** Each time that the user is held on a page, and who waits for the end of all. */
const holds = new Set<symbol>()
const waiting = new Set<() => void>()

/** Keeps what comes from outside from leading the user away, until the returned function is called. */
export const holdPage = () => {
  const hold = Symbol('hold')
  holds.add(hold)
  return () => {
    holds.delete(hold)
    if (holds.size > 0) return
    for (const goOn of waiting) goOn()
    waiting.clear()
  }
}

/** Whether something from outside leads the user away as soon as nothing holds them. */
export const isAwaitedElsewhere = () => waiting.size > 0

export const untilNothingIsHeld = async () => {
  while (holds.size > 0) await new Promise<void>(resolve => waiting.add(resolve))
}
