import {
  BaseNavigationContainer,
  createNavigatorFactory,
  StackRouter,
  TabRouter,
  useNavigationBuilder,
} from '@react-navigation/native'
import {render} from '@testing-library/react-native'
import type {ReactNode} from 'react'
import {createSetNavigator} from '@/constants/actions/config'
import {phoneTabs, tabRoots} from '@/constants/tabs'
import type {Action} from '@/util/action'
import {takeNavChange} from './nav-changes'
import {navigationRef_} from './navigation'
import {modalRoutes, routes} from './routes'

interface Props {
  children: ReactNode
  initialRouteName?: string
}

const BareStack = (props: Props) => {
  const {NavigationContent, descriptors, state} = useNavigationBuilder(StackRouter, props)
  return <NavigationContent>{state.routes.map(({key}) => descriptors[key]?.render())}</NavigationContent>
}
const BareTabs = (props: Props) => {
  const {NavigationContent, descriptors, state} = useNavigationBuilder(TabRouter, props)
  return <NavigationContent>{descriptors[state.routes[state.index]?.key ?? '']?.render()}</NavigationContent>
}
const Stack = createNavigatorFactory(BareStack)()
const Tabs = createNavigatorFactory(BareTabs)()

const Nothing = () => null

const TabStack = ({route}: {route: {name: keyof typeof tabRoots}}) => (
  <Stack.Navigator initialRouteName={tabRoots[route.name]}>
    {[...new Set([...Object.values(tabRoots), ...Object.keys(routes)])].map(name => (
      <Stack.Screen key={name} component={Nothing} name={name} />
    ))}
  </Stack.Navigator>
)
const AppTabs = () => (
  <Tabs.Navigator>
    {phoneTabs.map(tab => (
      <Tabs.Screen key={tab} component={TabStack} name={tab} />
    ))}
  </Tabs.Navigator>
)

/** The tabs and all routes with nothing on them, for logic that navigates. */
export const startNavigation = ({dispatch}: {dispatch: (action: Action) => unknown}) => {
  const report = () => {
    const change = takeNavChange()
    if (change) dispatch(change)
  }
  const start = () => {
    dispatch(createSetNavigator())
    report()
  }
  render(
    <BaseNavigationContainer ref={navigationRef_} onReady={start} onStateChange={report}>
      <Stack.Navigator>
        <Stack.Screen component={AppTabs} name="loggedIn" />
        {Object.keys(modalRoutes).map(name => (
          <Stack.Screen key={name} component={Nothing} name={name} />
        ))}
      </Stack.Navigator>
    </BaseNavigationContainer>
  )
}
