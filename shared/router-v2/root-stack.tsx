import {useState} from 'react'
import {HeaderLeftCancel2} from '@/common-adapters'
import {useSelector} from '@/util/container'
import {AppTabs} from './app-tabs'
import {loggedOutRoutes, modalRoutes} from './routes'
import {makeNavScreens, Stack} from './stack'
import {StackHeader} from './stack-header'

const modals = makeNavScreens(modalRoutes)
const loggedOutScreens = makeNavScreens(loggedOutRoutes)

const LoggedOut = () => (
  <Stack.Navigator
    initialRouteName="login"
    screenOptions={{header: props => <StackHeader {...props} />, headerShown: false}}
  >
    {loggedOutScreens}
  </Stack.Navigator>
)

/** Another one when somebody else is signed in, whose screens then begin anew. */
const useUserKey = (loggedIn: boolean) => {
  const username = useSelector(({config}) => config.username)
  const [last, setLast] = useState({changes: 0, username})
  // Right after a login the name is still to come.
  const user = loggedIn ? username || last.username : ''
  if (user !== last.username)
    setLast({changes: last.changes + (user && last.username ? 1 : 0), username: user})
  return `user ${last.changes}`
}

export const RootStack = () => {
  const loggedIn = useSelector(({config}) => config.loggedIn)
  const userKey = useUserKey(loggedIn)
  return (
    <Stack.Navigator screenOptions={{headerShown: false}}>
      {loggedIn ? (
        <Stack.Group navigationKey={userKey}>
          <Stack.Screen component={AppTabs} name="loggedIn" />
          <Stack.Group
            screenOptions={{
              header: props => <StackHeader {...props} />,
              headerLeft: props => <HeaderLeftCancel2 {...props} />,
              title: '',
            }}
          >
            {modals}
          </Stack.Group>
        </Stack.Group>
      ) : (
        <Stack.Screen component={LoggedOut} name="loggedOut" />
      )}
    </Stack.Navigator>
  )
}
