/*
 * Mounts a real navigation tree with empty screens, so that tests can run navigating logic without
 * the app's interface. The container fills the shared navigation ref, and once it is ready the
 * store is told of the navigator and then of the first route change. Later state changes go to the
 * store the same way, if there is a change to take.
 */
import {
  BaseNavigationContainer,
  createNavigatorFactory,
  StackRouter,
  TabRouter,
  useNavigationBuilder,
} from '@react-navigation/native'
import {render} from '@testing-library/react-native'
import {type ReactNode, useEffect, useSyncExternalStore} from 'react'
import {createSetNavigator} from '@/constants/actions/config'
import {phoneTabs, tabRoots} from '@/constants/tabs'
import type {RootState} from '@/reducers'
import type {Action} from '@/util/action'
import {takeNavChange} from './nav-changes'
import {navigationRef_} from './navigation'
import {loggedOutNames, modalNames, tabScreenNames} from './testing-names'

interface Props {
  children: ReactNode
  initialRouteName?: string
}

/**
 * Renders all routes of the stack, covered ones too, so the tabs stay mounted and keep their state
 * below a modal.
 */
const BareStack = (props: Props) => {
  const {NavigationContent, descriptors, state} = useNavigationBuilder(StackRouter, props)
  return <NavigationContent>{state.routes.map(({key}) => descriptors[key]?.render())}</NavigationContent>
}
/**
 * Renders the focused tab alone. If there were none, the empty key would find no descriptor and
 * nothing would be drawn.
 */
const BareTabs = (props: Props) => {
  const {NavigationContent, descriptors, state} = useNavigationBuilder(TabRouter, props)
  return <NavigationContent>{descriptors[state.routes[state.index]?.key ?? '']?.render()}</NavigationContent>
}
const Stack = createNavigatorFactory(BareStack)()
const Tabs = createNavigatorFactory(BareTabs)()

const Nothing = () => null
const bareScreens = (names: ReadonlyArray<string>) =>
  names.map(name => <Stack.Screen key={name} component={Nothing} name={name} />)

/**
 * The Set drops tab roots that are also listed among the tab screens, since a navigator throws
 * when two screens share a name.
 */
const TabStack = ({route}: {route: {name: keyof typeof tabRoots}}) => (
  <Stack.Navigator initialRouteName={tabRoots[route.name]}>
    {bareScreens([...new Set([...Object.values(tabRoots), ...tabScreenNames])])}
  </Stack.Navigator>
)
const AppTabs = () => (
  <Tabs.Navigator>
    {phoneTabs.map(tab => (
      <Tabs.Screen key={tab} component={TabStack} name={tab} />
    ))}
  </Tabs.Navigator>
)

const LoggedOut = () => (
  <Stack.Navigator initialRouteName="login">{bareScreens(loggedOutNames)}</Stack.Navigator>
)

/**
 * Just the parts of a Redux store that are used here.
 */
interface Store {
  dispatch: (action: Action) => unknown
  getState: () => RootState
  subscribe: (listener: () => void) => () => void
}

const Root = ({followsLogin, store}: {followsLogin: boolean; store: Store}) => {
  const hasTabs = useSyncExternalStore(
    store.subscribe,
    () => !followsLogin || store.getState().config.loggedIn
  )
  // Signing in brings other routes.
  useEffect(() => {
    // Also runs on mount if the user is already signed in. Signing out dispatches nothing, as
    // `hasTabs` is then false.
    if (followsLogin && hasTabs) store.dispatch(createSetNavigator())
  }, [followsLogin, hasTabs, store])
  return (
    <Stack.Navigator>
      <Stack.Screen component={hasTabs ? AppTabs : LoggedOut} name={hasTabs ? 'loggedIn' : 'loggedOut'} />
      {hasTabs && bareScreens(modalNames)}
    </Stack.Navigator>
  )
}

/** All routes with nothing on them, for logic that navigates. The tabs stay unless it `followsLogin`. */
export const startNavigation = (store: Store, {followsLogin = false} = {}) => {
  const report = () => {
    const change = takeNavChange()
    if (change) store.dispatch(change)
  }
  // The order matters: the store gets the navigator before the first change.
  const start = () => {
    store.dispatch(createSetNavigator())
    report()
  }
  render(
    <BaseNavigationContainer ref={navigationRef_} onReady={start} onStateChange={report}>
      <Root followsLogin={followsLogin} store={store} />
    </BaseNavigationContainer>
  )
}
