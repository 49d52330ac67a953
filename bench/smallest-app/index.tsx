import {createBottomTabNavigator} from '@react-navigation/bottom-tabs'
import {NavigationContainer} from '@react-navigation/native'
import {createNativeStackNavigator} from '@react-navigation/native-stack'
import {registerRootComponent} from 'expo'
import {Text, TextInput} from 'react-native'

const Tabs = createBottomTabNavigator()
const Stack = createNativeStackNavigator()

const Screen = () => (
  <>
    <Text>Screen</Text>
    <TextInput multiline />
  </>
)

const TabStack = () => (
  <Stack.Navigator>
    <Stack.Screen component={Screen} name="Screen" />
  </Stack.Navigator>
)

/** What the kits alone take to show five tabs. */
const App = () => (
  <NavigationContainer>
    <Tabs.Navigator screenOptions={{headerShown: false}}>
      {['People', 'Chat', 'Files', 'Teams', 'More'].map(name => (
        <Tabs.Screen key={name} component={TabStack} name={name} />
      ))}
    </Tabs.Navigator>
  </NavigationContainer>
)

registerRootComponent(App)
