/*
 * Draws a Reloadable inside of a real store and a real navigator, and checks when its children
 * give way to the error page and when it loads again. Errors get into the store by the same
 * waiting actions that calls use, and onReload is a mock, so nothing is loaded unless a test says
 * so.
 */
import {createNavigationContainerRef, NavigationContainer} from '@react-navigation/native'
import {createNativeStackNavigator} from '@react-navigation/native-stack'
import {act, fireEvent, render, screen} from '@testing-library/react-native'
import type {ComponentProps} from 'react'
import {Provider} from 'react-redux'
import {makeStore} from '@/app/store'
import {createDecrementWaiting, createIncrementWaiting} from '@/constants/actions/waiting'
import {StatusCode} from '@/constants/protocol/zarnith1/status-code'
import {RPCError} from '@/engine/errors'
import {Text} from '../text/text'
import {Reloadable} from './reloadable'

const Stack = createNativeStackNavigator()

/**
 * Props given here come last, so a test can replace the keys or the handler.
 */
const draw = (props: Partial<ComponentProps<typeof Reloadable>> = {}) => {
  const {store} = makeStore()
  const navigation = createNavigationContainerRef<{devices: undefined; other: undefined}>()
  const onReload = jest.fn()
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator>
          <Stack.Screen name="devices">
            {() => (
              <Reloadable waitingKeys={['first', 'second']} onReload={onReload} {...props}>
                <Text type="Body">the devices</Text>
              </Reloadable>
            )}
          </Stack.Screen>
          <Stack.Screen name="other">{() => null}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>
  )
  const begin = (key: string) => act(() => store.dispatch(createIncrementWaiting({key})))
  // A call has to begin before it can end, so the count of waiting calls goes up first and down
  // again with the error.
  const fail = (key: string, code: number) => {
    begin(key)
    act(() => store.dispatch(createDecrementWaiting({error: new RPCError('no route to host', code), key})))
  }
  return {begin, fail, navigation, onReload}
}

const content = () => screen.queryByText('the devices')

test('a network error, of whichever call, stands in for the screen until the next try', () => {
  const {begin, fail, onReload} = draw()
  // A generic error isn't one of the network, so the screen stays. It also remains under the first
  // key, which shows that the search goes on to the second.
  fail('first', StatusCode.scgeneric)
  expect(content()).toBeOnTheScreen()
  fail('second', StatusCode.sctimeout)
  expect(content()).toBeNull()

  expect(screen.queryByText(/no route/)).toBeNull()
  fireEvent.press(screen.getByText('Show details'))
  expect(screen.getByText(/no route/)).toBeOnTheScreen()

  expect(onReload).not.toHaveBeenCalled()
  fireEvent.press(screen.getByText('Retry'))
  expect(onReload).toHaveBeenCalledTimes(1)
  // The mock has loaded nothing, so the error page is still there. It is the start of a call under
  // the same key that clears the error, before any result is known.
  begin('second')
  expect(content()).toBeOnTheScreen()
})

test('a screen can deal with some errors by itself', () => {
  const {fail} = draw({errorFilter: ({code}) => code !== StatusCode.sctimeout})
  fail('first', StatusCode.sctimeout)
  expect(content()).toBeOnTheScreen()
})

test('coming back to the screen loads it again', () => {
  const {navigation, onReload} = draw({reloadOnMount: true})
  expect(onReload).toHaveBeenCalledTimes(1)
  // The first screen stays mounted beneath the other one, so the second load comes from the return
  // to it and not from a new mount.
  act(() => navigation.navigate('other'))
  act(() => navigation.goBack())
  expect(onReload).toHaveBeenCalledTimes(2)
})
