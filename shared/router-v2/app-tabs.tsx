/*
 * Builds the bottom tabs of the phone app, one for each entry of phoneTabs. The contents come from
 * useScreens, so the tab bar can stand before they are there.
 */
import {createBottomTabNavigator} from '@react-navigation/bottom-tabs'
import {useNavigationState} from '@react-navigation/native'
import {useState} from 'react'
import {type PhoneTab, phoneTabs} from '@/constants/tabs'
import {getLastTab} from './nav-changes'
import {TabBar} from './tab-bar'
import {TabScene} from './tab-scene'
import {useScreens} from './use-screens'

const Tabs = createBottomTabNavigator()

const makeTab = (tab: PhoneTab) => {
  const Tab = () => {
    const screens = useScreens()
    const shown = useNavigationState(({index, routes}) => routes[index]?.name)
    // The scene is rendered even while the screens are missing, just without content.
    return <TabScene isHidden={shown !== tab}>{screens && <screens.TabStack tab={tab} />}</TabScene>
  }
  return <Tabs.Screen key={tab} component={Tab} name={tab} />
}

/**
 * Made once, outside rendering: a new component type on each render would remount the tabs and
 * lose their state.
 */
const tabs = phoneTabs.map(makeTab)

export const AppTabs = () => {
  const screens = useScreens()
  // As an initializer, getLastTab is called on mounting and its result kept.
  const [initialTab] = useState(getLastTab)
  return (
    <>
      <Tabs.Navigator
        backBehavior="none"
        initialRouteName={initialTab}
        screenOptions={{headerShown: false}}
        tabBar={props => <TabBar {...props} />}
      >
        {tabs}
      </Tabs.Navigator>
      {screens && <screens.ConnectionNotice />}
    </>
  )
}
