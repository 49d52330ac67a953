/*
 * Checks `useNavigate` against a real native stack of four empty screens. Each screen leaves its
 * hook's result in a map, so the test can press on a screen that is covered or already gone.
 */
import {NavigationContainer} from '@react-navigation/native'
import {createNativeStackNavigator} from '@react-navigation/native-stack'
import {act, render} from '@testing-library/react-native'
import {Provider} from 'react-redux'
import {startClient, wait} from '@/app/testing'
import {useNavigate} from '@/util/use-navigate'
import {getRootState, navigationRef_} from './navigation'

const Stack = createNativeStackNavigator()
const names = ['peopleRoot', 'gitRoot', 'feedback', 'accountSwitcher'] as const

test('a screen navigates only while it is on view, and still in the tap that closes it', async () => {
  jest.useFakeTimers()
  const hooks = new Map<string, ReturnType<typeof useNavigate>>()
  const Screen = ({route}: {route: {name: string}}) => {
    hooks.set(route.name, useNavigate())
    return null
  }
  render(
    <Provider store={startClient({hasScreens: true}).store}>
      <NavigationContainer ref={navigationRef_}>
        <Stack.Navigator>
          {names.map(name => (
            <Stack.Screen key={name} component={Screen} name={name} />
          ))}
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>
  )
  // Gives the route names after the press has settled, lowest first.
  const tap = async (on: string, press: (navigate: ReturnType<typeof useNavigate>) => void) => {
    const navigate = hooks.get(on)
    if (!navigate) throw new Error(`${on} was never drawn`)
    act(() => press(navigate))
    await wait()
    return getRootState()?.routes.map(({name}) => name)
  }
  await tap('peopleRoot', ({open}) => open('gitRoot'))
  // peopleRoot is covered by gitRoot by now, so its press must leave the stack as it was.
  expect(await tap('peopleRoot', ({open}) => open('feedback'))).toEqual(['peopleRoot', 'gitRoot'])

  await tap('gitRoot', ({open}) => open('feedback'))
  // Closing comes first, yet the opening in the same press must still count: accountSwitcher takes
  // the place of feedback.
  const asMenu = await tap('feedback', ({close, open}) => {
    close()
    open('accountSwitcher')
  })
  expect(asMenu).toEqual(['peopleRoot', 'gitRoot', 'accountSwitcher'])

  await tap('accountSwitcher', ({close}) => close())
  // The map still holds the hook of the removed screen. If its second close worked, gitRoot would
  // go as well.
  expect(await tap('accountSwitcher', ({close}) => close())).toEqual(['peopleRoot', 'gitRoot'])
})
