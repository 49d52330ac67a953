import {createBottomTabNavigator} from '@react-navigation/bottom-tabs'
import {useState} from 'react'
import {type PhoneTab, phoneTabs, tabRoots} from '@/constants/tabs'
import {ConnectionNotice} from './connection-notice'
import {getLastTab} from './nav-changes'
import {routes} from './routes'
import {makeNavScreens, Stack} from './stack'
import {StackHeader} from './stack-header'
import {TabBar} from './tab-bar'

const Tabs = createBottomTabNavigator()

/** Every tab can show every screen, so that links and search results open where the user is. */
const screens = makeNavScreens(routes)

const makeTabStack = (tab: PhoneTab) => {
  const TabStack = () => (
    <Stack.Navigator
      initialRouteName={tabRoots[tab]}
      screenOptions={{
        animation: 'simple_push',
        animationDuration: 250,
        header: props => <StackHeader {...props} />,
      }}
    >
      {screens}
    </Stack.Navigator>
  )
  return TabStack
}

const tabs = phoneTabs.map(tab => <Tabs.Screen key={tab} component={makeTabStack(tab)} name={tab} />)

export const AppTabs = () => {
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
      <ConnectionNotice />
    </>
  )
}
