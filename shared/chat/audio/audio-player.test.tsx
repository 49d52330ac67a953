/*
 * Presses the buttons of rendered players and watches what reaches a fake of the native sound. The
 * fake makes no noise and reports nothing by itself: a test plays the phone's part by calling the
 * listener that the component registered. What counts is how often, and in which order, a player
 * is started, paused and released.
 */
import {createNavigationContainerRef, NavigationContainer} from '@react-navigation/native'
import {createNativeStackNavigator} from '@react-navigation/native-stack'
import {act, fireEvent, render, screen} from '@testing-library/react-native'
import {createAudioPlayer} from 'expo-audio'
import {DeviceEventEmitter, View} from 'react-native'
import {AudioPlayer} from './audio-player'

jest.mock('expo-audio', () => ({createAudioPlayer: jest.fn(), setAudioModeAsync: jest.fn()}))

/**
 * Gives the next sound a fresh fake and presses Play. The lookup by label throws if two buttons
 * match; a second player can still be started this way because the button of the running one reads
 * Pause.
 */
const play = () => {
  const player = {
    addListener: jest.fn((_event: string, _listener: (status: object) => void) => ({remove: jest.fn()})),
    pause: jest.fn(),
    play: jest.fn(),
    release: jest.fn(),
    remove: jest.fn(),
  }
  const create: jest.Mock = jest.mocked(createAudioPlayer)
  // Set before the press, since the sound is loaded when it is first played.
  create.mockReturnValue(player)
  fireEvent.press(screen.getByLabelText('Play'))
  return player
}

test('a sound that fails can be tried again, and none keeps its player', () => {
  render(<AudioPlayer big duration={3000} url="http://127.0.0.1/voice" visAmps={[]} />)
  const failing = play()
  // The second argument of addListener is the component's own listener, called here as the phone
  // would.
  act(() => failing.addListener.mock.lastCall?.[1]({error: 'Source error', isLoaded: false}))
  expect(failing.release).toHaveBeenCalledTimes(1)

  // The failure has put the button back to Play, and the press must load a new player rather than
  // reuse the released one.
  const next = play()
  expect(next.play).toHaveBeenCalledTimes(1)
  screen.unmount()
  expect(next.release).toHaveBeenCalledTimes(1)
})

test('a sound pauses when another page covers it, and goes on from there', () => {
  const Stack = createNativeStackNavigator()
  const navigation = createNavigationContainerRef<{other: undefined; thread: undefined}>()
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="thread">
          {() => <AudioPlayer big duration={3000} url="http://127.0.0.1/voice" visAmps={[]} />}
        </Stack.Screen>
        <Stack.Screen name="other">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>
  )
  const player = play()
  // The thread stays mounted beneath the other page, so its player can survive.
  act(() => navigation.navigate('other'))
  expect(player.pause).toHaveBeenCalledTimes(1)
  act(() => navigation.goBack())
  fireEvent.press(screen.getByLabelText('Play'))
  // Both calls went to the same fake: the sound was resumed, not loaded again.
  expect(player.play).toHaveBeenCalledTimes(2)
  expect(player.release).not.toHaveBeenCalled()
})

test('a sound pauses the one before it, and unplugged earphones pause that', () => {
  const players = (...names: ReadonlyArray<string>) => (
    <View>
      {names.map(name => (
        <AudioPlayer key={name} big duration={3000} url={`http://127.0.0.1/${name}`} visAmps={[]} />
      ))}
    </View>
  )
  render(players('first'))
  const first = play()
  // The new player stands before the old one, so its effects run first within a phase. The pause
  // must come earlier all the same. The keys keep the first player mounted through the change.
  screen.rerender(players('second', 'first'))
  const second = play()
  expect(first.pause).toHaveBeenCalledTimes(1)
  // Jest numbers the calls of all mocks in one sequence, so these numbers can be compared across
  // players.
  const [pausedAt = 0] = first.pause.mock.invocationCallOrder
  expect(second.play.mock.invocationCallOrder[0]).toBeGreaterThan(pausedAt)
  expect(second.pause).not.toHaveBeenCalled()
  act(() => DeviceEventEmitter.emit('earphonesUnplugged'))
  expect(second.pause).toHaveBeenCalledTimes(1)
  // As after a call.
  act(() => second.addListener.mock.lastCall?.[1]({currentTime: 1, isLoaded: true, playing: true}))
  // A report of playing while the button says paused must be answered with another pause.
  expect(second.pause).toHaveBeenCalledTimes(2)
})
