import * as Notifications from 'expo-notifications'
import {getResolvedSharedPayloadsAsync, getSharedPayloads} from 'expo-sharing'
import {DeviceEventEmitter, Linking} from 'react-native'
import {getInitialLink} from '@/platform/app-events'

jest.mock('expo-notifications', () => ({
  addNotificationResponseReceivedListener: jest.fn(),
  clearLastNotificationResponse: jest.fn(),
  getLastNotificationResponse: jest.fn(),
}))
jest.mock('expo-sharing', () => ({getResolvedSharedPayloadsAsync: jest.fn(), getSharedPayloads: jest.fn()}))
jest.mock('expo-file-system', () => ({
  File: class {
    exists: boolean
    constructor(uri: unknown) {
      this.exists = uri === 'file:///cache/a%20b.png'
    }
  },
  Paths: {cache: {uri: 'file:///cache'}, document: {uri: 'file:///documents'}},
}))

globalThis.Zn = undefined
require('./register')
const phone = () => globalThis.Zn
const onTap: jest.Mock['mock']['lastCall'] = jest.mocked(
  Notifications.addNotificationResponseReceivedListener
).mock.lastCall
const onLink = jest.mocked(Linking.addEventListener).mock.lastCall?.[1]
const url = 'zarnith://expo-sharing'

const answer = (method: unknown, value: unknown) =>
  jest.isMockFunction(method) && method.mockReturnValue(value)

const heard = (event: string) => {
  const listener = jest.fn()
  phone()?.addListener(event)
  DeviceEventEmitter.addListener(event, listener)
  return listener
}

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
])('another app shares %s', async (_what, shareType, value, contentUri, expected) => {
  jest.mocked(getResolvedSharedPayloadsAsync).mockClear()
  answer(getSharedPayloads, [{shareType, value}])
  answer(getResolvedSharedPayloadsAsync, [{contentUri}])
  const listener = heard('onShareData')
  await onLink?.({url})
  expect(listener.mock.calls).toEqual([[expected]])
  expect(getResolvedSharedPayloadsAsync).toHaveBeenCalledTimes(contentUri ? 1 : 0)
})

test('the share that opens the app is no link', async () => {
  answer(Linking.getInitialURL, Promise.resolve(url))
  answer(getSharedPayloads, [{shareType: 'text', value: 'Look'}])
  expect(await getInitialLink()).toBeNull()
  expect(await phone()?.androidGetInitialShareText()).toBe('Look')
})

test('the tap that opens the app counts once, and a later one is told', async () => {
  const tap = (date: number) => ({notification: {date, request: {content: {data: {date}}, identifier: 'a'}}})
  answer(Notifications.getLastNotificationResponse, tap(1))
  onTap[0](tap(1))
  const listener = heard('initialIntentFromNotification')
  expect(await phone()?.androidGetInitialBundleFromNotification()).toEqual({date: 1, userInteraction: true})
  onTap[0](tap(1))
  onTap[0](tap(2))
  expect(listener.mock.calls).toEqual([[{date: 2, userInteraction: true}]])
})
