/*
 * Runs a whole client against a phone and a service held in memory, and checks what native events
 * lead to. Each test signs in through `openLogin`, fires events with `fire` or `tap`, and then
 * looks at the screens, the store, the phone and the records of the service. The timers are fake,
 * so delays such as a reconnection pass only through `wait`. Spies and native listeners outlive a
 * test, which is why they are cleared before the next.
 */
import {act} from '@testing-library/react-native'
import {Alert, AppState, DeviceEventEmitter} from 'react-native'
import {wait, watchActions} from '@/app/testing'
import {createLogout, createMobileAppState} from '@/constants/actions/config'
import {createLink} from '@/constants/actions/deeplinks'
import {createRequestPermissions} from '@/constants/actions/push'
import {createNavigateAppend, createTabLongPress} from '@/constants/actions/route-tree'
import logger from '@/engine/logger'
import {MemoryZn} from '@/engine/zn/memory-zn'
import {getModalStack, getVisibleScreen, noteTyped} from '@/router-v2/navigation'
import {listenAction} from '@/util/listener'
import {timeoutPromise} from '@/util/promises'
import {openLogin} from '../login/testing'

const {Zn: phone} = globalThis
// Narrows the type for `fire` and `badgeNumber` below, and stops the file before any test could
// run against another phone.
if (!(phone instanceof MemoryZn)) throw new Error('The phone is a real one.')

beforeEach(() => {
  jest.useFakeTimers()
  // Takes back the spies of earlier tests on the phone, the alerts and the logger, which are
  // shared by the whole file.
  jest.restoreAllMocks()
  // The clients of earlier tests still listen.
  DeviceEventEmitter.removeAllListeners('initialIntentFromNotification')
  DeviceEventEmitter.removeAllListeners('onShareData')
})

const fire = async (event: 'initialIntentFromNotification' | 'onShareData', data: object) => {
  phone.fire(event, data)
  await wait()
}
/**
 * `data` is spread last, so a test can pass `userInteraction: false` for a notification that was
 * not tapped.
 */
const tap = (data: object) => fire('initialIntentFromNotification', {userInteraction: true, ...data})
const modals = () => getModalStack().map(({name}) => name)

test('a tapped message opens its conversation once, however often the client has connected', async () => {
  const {callsOf, service} = await openLogin('signed-in')
  // With a listener added at every connection, two reconnections would make one tap open the
  // conversation three times.
  for (const _ of [1, 2]) {
    service.drop()
    await wait(2000)
  }
  const opened: Array<object> = []
  listenAction('chat2:navigateToThread', (_state, {payload}) => {
    // Navigation reports its own changes with `navChanged`; counting those would hide whether the
    // tap was followed once.
    if (payload.reason !== 'navChanged') opened.push(payload)
  })
  const [convID] = service.world.chat.conversations.keys()
  const message = {convID, m: 'sealed', t: '2', type: 'chat.newmessage'}
  await tap({...message, userInteraction: false})
  expect(opened).toEqual([])
  await tap(message)
  expect(opened).toEqual([{conversationIDKey: convID, pushBody: 'sealed', reason: 'push'}])
  expect(getVisibleScreen()?.params).toEqual({conversationIDKey: convID})

  // An empty payload and a members type of 0 must not reach the service, so the list of calls
  // below still holds just the one from the full message.
  await tap({...message, m: ''})
  await tap({...message, t: '0'})
  expect(callsOf('chat.1.local.unboxMobilePushNotification')).toEqual([
    {convID, membersType: 2, payload: 'sealed', shouldAck: false},
  ])
})

test('a new follower and a contact who has joined lead to people, but not for the next user', async () => {
  const {store} = await openLogin('signed-in')
  await tap({type: 'follow', username: 'bob'})
  expect(getVisibleScreen()).toMatchObject({name: 'profile', params: {username: 'bob'}})
  // This one has no type, only its text, and still has to end at the root of the people tab.
  await tap({message: 'Your contact Bob has joined'})
  expect(getVisibleScreen()?.name).toBe('peopleRoot')

  store.dispatch(createLogout())
  await wait(1000)
  const seen = watchActions('profile:showUserProfile')
  // The tap comes while nobody is signed in. The long press then signs somebody in, and the
  // follower must not show up for them.
  await tap({type: 'follow', username: 'bob'})
  store.dispatch(createTabLongPress({tab: 'tabs.peopleTab'}))
  await wait(2000)
  expect(store.getState().config.loggedIn).toBe(true)
  expect(seen).toEqual([])
})

test('the notification that has opened the app is followed even when the phone is slow to tell', async () => {
  // The phone answers 50 ms late, so the client has to keep its start open for the notification
  // instead of reading it once and going on.
  const late = timeoutPromise(50).then(() => ({type: 'follow', username: 'bob'}))
  jest.spyOn(phone, 'androidGetInitialBundleFromNotification').mockReturnValue(late)
  await openLogin('signed-in')
  expect(getVisibleScreen()).toMatchObject({name: 'profile', params: {username: 'bob'}})
})

test('the servers hold the token, and the icon a number, only while somebody is signed in', async () => {
  // As at a first start without a network.
  jest.spyOn(phone, 'androidGetRegistrationToken').mockRejectedValueOnce(new Error('Not available'))
  // The first request for a token has failed, so the one on the servers must come from the second,
  // made at sign-in because the store still has none.
  const {service, store} = await openLogin('signed-in')
  const {config, notifications} = store.getState()
  expect(service.world.pushTokens).toEqual(new Map([[config.deviceID, 'push-token']]))
  // Rules out that the comparison below passes with two zeros.
  expect(phone.badgeNumber).toBeGreaterThan(0)
  expect(phone.badgeNumber).toBe(notifications.navBadges.get('tabs.chatTab'))
  store.dispatch(createLogout())
  await wait(1000)
  expect(service.world.pushTokens.size).toBe(0)
  expect(phone.badgeNumber).toBe(0)
})

test('shares arrive without a push service; each replaces the last, and an empty one offers nothing', async () => {
  // Rejects every time, unlike the single failure in the test before, so the client never gets a
  // token.
  jest.spyOn(phone, 'androidGetRegistrationToken').mockRejectedValue(new Error('No push service'))
  const alert = jest.spyOn(Alert, 'alert').mockImplementation()
  const {store} = await openLogin('signed-in')
  await fire('onShareData', {localPath: '/a.png'})
  // Puts a picker on top of the first share. The second share has to clear both pages, which
  // leaves one modal and not three.
  await act(() =>
    store.dispatch(createNavigateAppend({path: [{props: {index: 0}, selected: 'destinationPicker'}]}))
  )
  await fire('onShareData', {text: 'Look'})
  expect(modals()).toEqual(['incomingShareNew'])
  expect(store.getState().config.androidShare).toMatchObject({text: 'Look'})

  const seen = watchActions('config:androidShare')
  await fire('onShareData', {})
  // An empty share must not replace the stored one: no action is seen, and the user gets an alert
  // instead.
  expect(seen).toEqual([])
  expect(alert).toHaveBeenCalledWith('Error', 'The shared item could not be read.', expect.anything(), {})
})

test('whether to leave a page is asked once the app is in front, and again if nobody could answer', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation()
  const {store} = await openLogin('signed-in')
  await act(() => store.dispatch(createNavigateAppend({path: ['profileEdit']})))
  // Marks the page as having something typed on it; that is what makes leaving it a question.
  noteTyped('bio')
  AppState.currentState = 'background'
  // Catches the handler that waits for the app to come to the front, so the test can call it by
  // hand below.
  const listen = jest.spyOn(AppState, 'addEventListener').mockReturnValue({remove: jest.fn()})
  await tap({type: 'follow', username: 'bob'})
  expect(alert).not.toHaveBeenCalled()
  AppState.currentState = 'active'
  listen.mock.lastCall?.[1]('active')
  expect(alert).toHaveBeenCalledTimes(1)

  // Another alert takes its place.
  alert.mock.lastCall?.[3]?.onDismiss?.()
  await tap({type: 'follow', username: 'bob'})
  expect(modals()).toEqual(['profileEdit'])
  // Dismissing the alert was no answer, so the page is still there and the second tap asks anew.
  expect(alert).toHaveBeenCalledTimes(2)
})

test('a request for the permission that fails still counts as the answer, and the settings are heeded', async () => {
  // Only the first check says no, and it does so late; later checks get the phone's own answer.
  jest.spyOn(phone, 'androidCheckPushPermissions').mockReturnValueOnce(timeoutPromise(500).then(() => false))
  const {service, store} = await openLogin('signed-in')
  expect(modals()).toEqual(['settingsPushPrompt'])
  jest.spyOn(phone, 'androidRequestPushPermissions').mockRejectedValueOnce(new Error('No activity'))
  store.dispatch(createRequestPermissions())
  // The rejected request skips the check that would follow it, so the store still lacks the
  // permission here. The key is lowered and the flag is written all the same.
  await wait()
  expect(store.getState().waiting.counts.has('push:permissionsRequesting')).toBe(false)
  expect(service.world.gui.get('ui.shownMonsterPushPrompt')?.b).toBe(true)
  // They would be covered by the system's own question.
  expect(phone.settingsOpened).toBe(0)

  // Coming to the front checks again, and this time the phone says yes.
  store.dispatch(createMobileAppState({nextAppState: 'active'}))
  await wait()
  expect(store.getState().push).toMatchObject({hasPermissions: true, showPushPrompt: false})
})

test('no token, shared text, message or key of an invitation is logged', async () => {
  // Every secret in this test contains "hush", so one search through the calls of all five levels
  // finds any that slips out.
  const logs = (['action', 'debug', 'error', 'info', 'warn'] as const).map(level => jest.spyOn(logger, level))
  jest.spyOn(phone, 'androidGetRegistrationToken').mockResolvedValue('hush token')
  const {service, store} = await openLogin('signed-in')
  // Makes the upload after the reconnection fail, because an error path is where a token could
  // easily end up in the log.
  service.rules.fail('zarnith.1.apiserver.post', 'scgeneric', 'away', 1)
  service.drop()
  await wait(2000)
  await fire('onShareData', {text: 'hush text'})
  await tap({convID: 'ab', m: 'hush message', t: '2', type: 'chat.newmessage'})
  const link = 'zarnith://team-invite-link/id/hush-key'
  // The same link comes in twice, once opened on the phone and once sent by the service, as each
  // takes its own way through the client.
  store.dispatch(createLink({link}))
  service.world.push('zarnith.1.NotifyService.handleZarnithLink', {deferred: false, link})
  await wait(100)
  const logged = JSON.stringify(logs.flatMap(({mock}) => mock.calls))
  // Shows that the failing upload did run and that the spies caught it; without this an empty log
  // would pass.
  expect(logged).toContain("Couldn't save a push token")
  expect(logged).not.toContain('hush')
})
