import {
  createNavigationContainerRef,
  type NavigationState,
  type PartialState,
  type Route,
} from '@react-navigation/native'

type State = NavigationState | PartialState<NavigationState>
type VisibleRoute = Pick<Route<string>, 'name' | 'params'> & {readonly key?: string; readonly state?: State}

export const navigationRef_ = createNavigationContainerRef()

export const getRootState = (): State | undefined =>
  navigationRef_.isReady() ? navigationRef_.getRootState() : undefined

const focusedRoute = ({index, routes}: State): VisibleRoute | undefined =>
  index === undefined ? undefined : routes[index]

/** The chain of routes that leads to what the user sees, each stack with all of its routes, then the modals. */
export const getVisiblePath = (root = getRootState()): VisibleRoute[] => {
  if (!root || !focusedRoute(root)) return []
  const [bottom, ...modals]: VisibleRoute[] = root.routes
  const path = bottom ? [bottom] : []
  let state = bottom?.state
  while (state) {
    const focused = focusedRoute(state)
    if (focused) path.push(...(state.type === 'stack' ? state.routes : [focused]))
    state = focused?.state
  }
  return [...path, ...modals]
}

export const getVisibleScreen = (root?: State) => getVisiblePath(root).at(-1)
