/*
 * Tests the event bridge and the main window with a store from startClient and a mocked source of
 * phone events. The first two tests catch the handlers that the bridge registers and call them as
 * a phone would. The last two mount the whole window and wait between steps for what the store and
 * the service bring about.
 */
import {act, fireEvent, render, screen} from '@testing-library/react-native'
import {use} from 'react'
import {Text} from 'react-native'
import {Provider} from 'react-redux'
import {
  createAndroidShare,
  createSetDarkModePreference,
  createToggleRuntimeStats,
} from '@/constants/actions/config'
import {isSystemDark, listenToAppEvents} from '@/platform/app-events'
import type {AppEvents} from '@/platform/types'
import {DarkModeContext} from '@/styles'
import {day} from '@/util/time-units'
import {getToday, TodayContext} from '@/util/today'
import {Main} from './main'
import {RootEventBridge} from './root-event-bridge'
import {startClient, wait, watchActions} from './testing'

jest.mock('@/platform/app-events')

beforeEach(() => {
  jest.useFakeTimers()
})

test('what happens on the phone reaches the store and the theme', async () => {
  const events: Array<AppEvents> = []
  const stop = jest.fn()
  jest.mocked(listenToAppEvents).mockImplementation(given => {
    events.push(given)
    return stop
  })
  const {store} = startClient()
  const seen = watchActions('config:mobileAppState', 'config:setSystemDarkMode', 'deeplinks:link')
  const themes: Array<boolean> = []
  const Theme = () => {
    themes.push(use(DarkModeContext))
    return null
  }
  const {unmount} = render(
    <Provider store={store}>
      <RootEventBridge>
        <Theme />
      </RootEventBridge>
    </Provider>
  )
  const [phone] = events
  // The state 'unknown' is remembered but not sent on. As it is not 'active', the change of scheme
  // after it is held back as well, so neither call leaves an action.
  act(() => {
    jest.mocked(isSystemDark).mockReturnValue(true)
    phone?.appState('unknown')
    phone?.colorScheme()
  })
  expect(seen).toEqual([])
  act(() => {
    phone?.appState('active')
    phone?.url('zarnith://profile/bob')
  })
  // One 'active' gives two actions, the state and then the scheme, because the bridge reports the
  // scheme after each state that it passes on.
  expect(seen).toEqual(['config:mobileAppState', 'config:setSystemDarkMode', 'deeplinks:link'])
  act(() => {
    store.dispatch(createSetDarkModePreference({preference: 'alwaysLight'}))
  })
  // Light at the start, dark by the system's scheme, light again by the preference. Theme renders
  // anew only when the context's value changes, so a needless change would show as a further
  // entry.
  expect(themes).toEqual([false, true, false])
  unmount()
  expect(stop).toHaveBeenCalledTimes(1)
})

test('a phone that has slept through midnight knows what day it is when the app is back', () => {
  let phone: AppEvents | undefined
  jest.mocked(listenToAppEvents).mockImplementation(given => {
    phone = given
    return jest.fn()
  })
  const {store} = startClient()
  const Day = () => <Text>{use(TodayContext)}</Text>
  render(
    <Provider store={store}>
      <RootEventBridge>
        <Day />
      </RootEventBridge>
    </Provider>
  )
  screen.getByText(`${getToday()}`)
  // Setting the clock fires no timers, so the bridge's interval can't bring the new day here; only
  // the return to 'active' can.
  jest.setSystemTime(Date.now() + day)
  act(() => phone?.appState('active'))
  screen.getByText(`${getToday()}`)
})

test('the statistics lie above the screens while they are on', async () => {
  const {service, store} = startClient({hasScreens: true})
  render(
    <Provider store={store}>
      <Main />
    </Provider>
  )
  await wait(100)
  screen.getByRole('tab', {name: 'People', selected: true})

  store.dispatch(createToggleRuntimeStats())
  await wait()
  screen.getByText(/^C:\d/)
  service.world.push('zarnith.1.NotifyRuntimeStats.runtimeStatsUpdate', {
    stats: {
      convLoaderActive: true,
      perfEvents: [{message: 'GET /a'}, {message: 'GET /a'}],
      selectiveSyncActive: false,
    },
  })
  // The digest takes in queued events every 2000 ms, so a wait of that length meets one tick
  // wherever the interval stands.
  await wait(2000)
  screen.getByText('2 <w:/a')
  fireEvent.press(screen.getByText('2 <w:/a'))
  expect(screen.queryByText('2 <w:/a')).toBeNull()

  store.dispatch(createToggleRuntimeStats())
  await wait()
  expect(screen.queryByText(/^C:/)).toBeNull()
})

test('the share that has opened one window is not offered in the next', async () => {
  const {store} = startClient({hasScreens: true})
  store.dispatch(createAndroidShare({text: 'Look'}))
  // Both rounds share one store and mount the window anew: one offer in the first, none in the
  // second.
  for (const offers of [1, 0]) {
    const {unmount} = render(
      <Provider store={store}>
        <Main />
      </Provider>
    )
    await wait(1000)
    expect(screen.queryAllByText('Share to...')).toHaveLength(offers)
    unmount()
  }
})
