import {useEffect, useState} from 'react'
import {useEvent, useSelector} from '@/util/container'
import {AppTabs} from './app-tabs'
import {Stack} from './stack'
import {useScreens} from './use-screens'

const LoggedOut = () => {
  const screens = useScreens()
  return screens && <screens.LoggedOutStack />
}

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

interface Props {
  /** Every route can be opened. Called again when somebody signs in or out. */
  onReady: () => void
}

export const RootStack = ({onReady}: Props) => {
  const screens = useScreens()
  const loggedIn = useSelector(({config}) => config.loggedIn)
  const userKey = useUserKey(loggedIn)
  const reportReady = useEvent(onReady)
  // biome-ignore lint/correctness/useExhaustiveDependencies: signing in brings other routes.
  useEffect(() => {
    if (screens) reportReady()
  }, [loggedIn, reportReady, screens])
  return (
    <Stack.Navigator screenOptions={{headerShown: false}}>
      {loggedIn ? (
        <Stack.Group navigationKey={userKey}>
          <Stack.Screen component={AppTabs} name="loggedIn" />
          {screens?.modals}
        </Stack.Group>
      ) : (
        <Stack.Screen component={LoggedOut} name="loggedOut" />
      )}
    </Stack.Navigator>
  )
}
