/*
 * Runs the phone's module against mocked Expo modules. Loading register creates the one PhoneZn,
 * whose constructor hands its callbacks to the mocks; the tests take them from there and call them
 * as the system would. Events are heard through React Native's emitter. That one phone serves the
 * whole file, and its last tap, badge and initial share carry over from test to test, as do the
 * answers given to mocks.
 */
import {getIsoCountryCodeAsync} from 'expo-cellular'
import * as Notifications from 'expo-notifications'
import {getResolvedSharedPayloadsAsync, getSharedPayloads, shareAsync} from 'expo-sharing'
import {DeviceEventEmitter, Linking} from 'react-native'
import {getE164} from '@/constants/settings/contacts'
import {getInitialLink, listenToAppEvents} from '@/platform/app-events'

jest.mock('expo-application', () => ({nativeBuildVersion: '62'}))
jest.mock('expo-cellular', () => ({getIsoCountryCodeAsync: jest.fn()}))
jest.mock('expo-localization', () => ({getCalendars: () => [{uses24hourClock: true}]}))
// The version comes from the real app.json, as it does in the app.
jest.mock('expo-constants', () => ({
  __esModule: true,
  default: {expoConfig: require('../../../app.json').expo},
}))
jest.mock('expo-notifications', () => ({
  AndroidImportance: {},
  addNotificationResponseReceivedListener: jest.fn(),
  clearLastNotificationResponse: jest.fn(),
  dismissNotificationAsync: jest.fn(),
  getLastNotificationResponse: jest.fn(),
  getPermissionsAsync: jest.fn(),
  getPresentedNotificationsAsync: jest.fn(),
  requestPermissionsAsync: jest.fn(async () => ({granted: true})),
  scheduleNotificationAsync: jest.fn(),
  setBadgeCountAsync: jest.fn(),
  setNotificationChannelAsync: jest.fn(),
  setNotificationHandler: jest.fn(),
}))
jest.mock('expo-sharing', () => ({
  getResolvedSharedPayloadsAsync: jest.fn(),
  getSharedPayloads: jest.fn(),
  shareAsync: jest.fn(),
}))
// This File has no textSync, so reading the settings throws, and the phone starts with empty ones.
// One address alone counts as an existing file.
jest.mock('expo-file-system', () => ({
  File: class {
    exists: boolean
    constructor(uri: unknown) {
      this.exists = uri === 'file:///cache/a%20b.png'
    }
  },
  Paths: {cache: {uri: 'file:///cache'}, document: {uri: 'file:///documents'}},
}))

// register keeps a Zn that is already there, and would then create no PhoneZn. An import would run
// before this line, hence the require below it.
globalThis.Zn = undefined
require('./register')
const phone = () => globalThis.Zn
/**
 * The last call's arguments, so onTap[0] is the callback that PhoneZn has registered.
 */
const onTap: jest.Mock['mock']['lastCall'] = jest.mocked(
  Notifications.addNotificationResponseReceivedListener
).mock.lastCall
const onLink = jest.mocked(Linking.addEventListener).mock.lastCall?.[1]
const [handler] = jest.mocked(Notifications.setNotificationHandler).mock.lastCall ?? []
const url = 'zarnith://expo-sharing'

/**
 * The answer stays until another is given, also in later tests. The check satisfies the types as
 * well; what is no mock is passed over.
 */
const answer = (method: unknown, value: unknown) =>
  jest.isMockFunction(method) && method.mockReturnValue(value)

/**
 * Announces itself to the module first, as the program does. Without that PhoneZn would hold back
 * every tap on a notification.
 */
const heard = (event: string) => {
  const listener = jest.fn()
  phone()?.addListener(event)
  DeviceEventEmitter.addListener(event, listener)
  return listener
}

test('the clock and the version are those of the phone, not of its language', () => {
  expect(phone()?.getConstants()).toMatchObject({appVersionCode: '62', uses24HourClock: true})
})

test.each([
  ['the SIM tells the country', 'in', '+917012345678'],
  ['without a SIM it stays unread', null, undefined],
])('a number as it is written at home: %s', async (_what, country, expected) => {
  // PhoneZn puts "in" into capitals, and turns null into an empty text, with which the number
  // can't be completed.
  answer(getIsoCountryCodeAsync, Promise.resolve(country))
  expect(getE164('70123 45678', await phone()?.getDefaultCountryCode())).toBe(expected)
})

// The fourth column is the address of the copy that Expo makes. Where it is empty, no copy may be
// asked for. The last row names the same provider as the one before it, once %2E is read as a dot
// and the part before the @ is set aside.
test.each([
  ['a text', 'text', 'Look', '', {text: 'Look'}],
  ['a web address, which is not fetched', 'url', 'https://example.com', '', {text: 'https://example.com'}],
  [
    'a file, as its copy',
    'image',
    'content://media/1',
    'file:/cache/a%20b.png',
    {localPath: '/cache/a b.png'},
  ],
  ['a file that could not be copied', 'image', 'content://media/1', 'file:/cache/gone.png', {}],
  ['a file of our own', 'file', 'file:///documents/zn.json', '', {}],
  ['one by our own provider', 'file', 'content://app.zarnith.client.FileSystemFileProvider/zn.json', '', {}],
  ['the same in disguise', 'file', 'content://0@app%2Ezarnith.client.FileSystemFileProvider/a', '', {}],
])('another app shares %s', async (_what, shareType, value, contentUri, expected) => {
  // Calls are counted for each row, so those of the row before must go.
  jest.mocked(getResolvedSharedPayloadsAsync).mockClear()
  answer(getSharedPayloads, [{shareType, value}])
  answer(getResolvedSharedPayloadsAsync, [{contentUri, value}])
  const listener = heard('onShareData')
  // The callback reads the share before it fires the event, so the event is certain only after
  // this wait.
  await onLink?.({url})
  expect(listener.mock.calls).toEqual([[expected]])
  expect(getResolvedSharedPayloadsAsync).toHaveBeenCalledTimes(contentUri ? 1 : 0)
})

// PhoneZn reads the initial share once and keeps the promise, so no later test could give it
// another.
test('the share that opens the app is no link', async () => {
  answer(Linking.getInitialURL, Promise.resolve(url))
  answer(getSharedPayloads, [{shareType: 'text', value: 'Look'}])
  expect(await getInitialLink()).toBeNull()
  expect(await phone()?.androidGetInitialShareText()).toBe('Look')
})

test('the tap that opens the app counts once, and a later one is told', async () => {
  // Both taps have the same identifier; PhoneZn tells them apart by the date, as "a 1" and "a 2".
  const tap = (date: number) => ({notification: {date, request: {content: {data: {date}}, identifier: 'a'}}})
  answer(Notifications.getLastNotificationResponse, tap(1))
  // Nobody listens yet, so PhoneZn neither tells of this tap nor marks it as taken. The question
  // for the initial notification then finds it.
  onTap[0](tap(1))
  const listener = heard('initialIntentFromNotification')
  expect(await phone()?.androidGetInitialBundleFromNotification()).toEqual({date: 1, userInteraction: true})
  // Already taken as the one that opened the app, so it fires nothing. The next has a new date and
  // is told.
  onTap[0](tap(1))
  onTap[0](tap(2))
  expect(listener.mock.calls).toEqual([[{date: 2, userInteraction: true}]])
})

test('what opens another window of the running client is told as a link', async () => {
  answer(Linking.getInitialURL, Promise.resolve(url))
  const listener = heard('url')
  const appState = jest.fn()
  // The counts are totals: nothing is told after the first round, and one event of each kind after
  // the second.
  for (const times of [0, 1]) {
    listenToAppEvents({appState, colorScheme: jest.fn(), url: jest.fn()})
    // Gives callbacks that wait on a promise their turn before the counts are compared.
    await Linking.getInitialURL()
    expect(listener).toHaveBeenCalledTimes(times)
    expect(appState).toHaveBeenCalledTimes(times)
  }
})

// A notification that the app schedules itself has no trigger, and is shown. One that was pushed
// stays hidden, as the app in front shows the news itself.
test.each([
  ['a download', null, true],
  ['a message', {type: 'push'}, false],
])('in front, the notification of %s', async (_what, trigger, shouldShowList) => {
  const handle: jest.Mock = jest.fn(handler?.handleNotification)
  expect(await handle({request: {trigger}})).toMatchObject({shouldShowList})
})

// The two numbers count the requests for permission and the visits to the settings, in that order.
test.each([
  ['only asked while the system shows its question', true, [1, 0]],
  ['only sent to the settings once it shows none', false, [0, 1]],
])('whoever wants notifications is %s', async (_what, canAskAgain, expected) => {
  const openSettings = jest.spyOn(Linking, 'openSettings').mockReset()
  const request = jest.mocked(Notifications.requestPermissionsAsync).mockClear()
  answer(Notifications.getPermissionsAsync, Promise.resolve({canAskAgain, granted: false}))
  await phone()?.androidRequestPushPermissions()
  expect([request, openSettings].map(({mock}) => mock.calls.length)).toEqual(expected)
})

test('once nothing is unread, messages are swept away, but no other news', async () => {
  const show = jest.mocked(Notifications.scheduleNotificationAsync)
  const download = {description: '', mime: '', path: '', showNotification: true, title: 'cat.png'}
  await phone()?.androidAddCompleteDownload(download)
  // The last one carries the very content that PhoneZn has just scheduled, so the test would
  // notice if a download lost its type.
  const shown = [
    {request: {content: {data: {type: 'chat.newmessage'}}, identifier: 'message'}},
    {request: {content: {data: {type: 'follow'}}, identifier: 'follow'}},
    {request: {content: {data: null}, identifier: 'unknown'}},
    {request: {...show.mock.lastCall?.[0], identifier: 'download'}},
  ]
  answer(Notifications.getPresentedNotificationsAsync, Promise.resolve(shown))
  // The 2 sets the badge, the first 0 sweeps, and the second 0 changes nothing, so PhoneZn returns
  // at once. A second sweep would dismiss both again.
  for (const count of [2, 0, 0]) phone()?.androidSetApplicationIconBadgeNumber(count)
  // The sweep waits once, for the list of notifications, and dismisses without waiting, so one
  // turn is enough.
  await Promise.resolve()
  expect(jest.mocked(Notifications.setBadgeCountAsync).mock.calls).toEqual([[2]])
  const dismissed = jest.mocked(Notifications.dismissNotificationAsync).mock.calls
  expect(dismissed).toEqual([['message'], ['unknown']])
})

test('a file is shared whatever its name', async () => {
  // Unescaped, the # would begin a fragment and the ? a query, and the % would be taken for an
  // escape. They must arrive as %23, %3F and %25.
  await phone()?.androidShare('/cache/#1 at 50%?.png', 'image/png')
  expect(shareAsync).toHaveBeenCalledWith('file:///cache/%231%20at%2050%25%3F.png', {mimeType: 'image/png'})
})
