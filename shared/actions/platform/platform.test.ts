import {Alert} from 'react-native'
import {openClient, startClient, wait} from '@/app/testing'
import {
  createFilePickerError,
  createLogout,
  createMobileAppState,
  createOsNetworkStatusChanged,
  createShowShareActionSheet,
} from '@/constants/actions/config'
import {createTabLongPress} from '@/constants/actions/route-tree'
import {type ConfigState, initialState} from '@/constants/config'
import {IncomingShareType} from '@/constants/protocol/zarnith1'
import {MemoryZn} from '@/engine/zn/memory-zn'
import {getInitialLink} from '@/platform/app-events'
import {readNetworkType} from '@/platform/network'
import {listenAction} from '@/util/listener'

jest.mock('@/platform/app-events')
jest.mock('@/platform/network')

beforeEach(() => {
  jest.useFakeTimers()
  jest.mocked(readNetworkType).mockResolvedValue('wifi')
})

interface Opened {
  file?: string
  link?: string
  notice?: object
  route?: string
}

const route = (selectedConversationIDKey?: string, routeName = 'tabs.chatTab') =>
  JSON.stringify({param: {selectedConversationIDKey}, routeName})
const invitation = 'zarnith://team-invite-link/id/key'
const message = {convID: 'ab', m: 'sealed', type: 'chat.newmessage'}

test.each<[string, Opened, Partial<ConfigState>]>([
  ['where it was left', {route: route('cd')}, {startupConversation: 'cd', startupTab: 'tabs.chatTab'}],
  ['on a tab', {route: route(undefined, 'tabs.fsTab')}, {startupTab: 'tabs.fsTab'}],
  ['after no screen at all', {route: route(undefined, 'blank')}, {}],
  ['after a route that makes no sense', {route: '{"param'}, {}],
  ['by a link', {link: invitation, route: route('cd')}, {startupLink: invitation}],
  [
    'with a file',
    {file: '/a.png', route: route('cd')},
    {androidShare: {type: IncomingShareType.file, url: '/a.png'}},
  ],
  [
    'by a message',
    {link: invitation, notice: message, route: route('cd')},
    {startupConversation: 'ab', startupPushPayload: 'sealed', startupWasFromPush: true},
  ],
  [
    'by a new follower',
    {notice: {type: 'follow', username: 'bob'}},
    {startupFollowUser: 'bob', startupWasFromPush: true},
  ],
])('the app is opened %s', async (_how, opened, expected) => {
  const {Zn: phone} = globalThis
  if (!(phone instanceof MemoryZn)) throw new Error('The phone is a real one.')
  phone.initialNotification = opened.notice ?? null
  phone.initialShareFileUrl = opened.file ?? ''
  jest.mocked(getInitialLink).mockResolvedValue(opened.link ?? '')

  const {service, store} = startClient()
  service.world.gui.set('ui.routeState2', {s: opened.route})
  await wait(100)
  const {config} = store.getState()
  const {androidShare, startupConversation, startupFollowUser, startupLink, startupTab} = initialState
  expect(config).toEqual({
    ...config,
    androidShare,
    daemonHandshakeState: 'done',
    startupConversation,
    startupFollowUser,
    startupLink,
    startupPushPayload: undefined,
    startupTab,
    startupWasFromPush: false,
    ...expected,
  })
  // A second start must not end up where the first one may have broken down.
  expect(service.world.gui.get('ui.routeState2')?.s).toBe('')
})

test('the service learns each new kind of network, also when it has to be told twice', async () => {
  const method = 'zarnith.1.appState.updateMobileNetState'
  const {callsOf, service, store} = await openClient()
  const change = async (type: string) => {
    store.dispatch(createOsNetworkStatusChanged({online: type !== 'none', type}))
    await wait()
  }
  expect(callsOf(method)).toEqual([{state: 'wifi'}])
  await change('wifi')
  expect(callsOf(method)).toHaveLength(1)

  service.rules.fail(method, 'scgeneric', 'busy', 1)
  await change('cellular')
  await change('cellular')
  await change('cellular')
  expect(callsOf(method).slice(1)).toEqual([{state: 'cellular'}, {state: 'cellular'}])

  service.drop()
  await wait(1000)
  expect(callsOf(method).at(-1)).toEqual({state: 'wifi'})

  await change('none')
  store.dispatch(createMobileAppState({nextAppState: 'active'}))
  await wait(1000)
  expect(callsOf(method).slice(-2)).toEqual([{state: 'none'}, {state: 'wifi'}])
})

test('a text goes to another app, and a picker that fails says so', async () => {
  const {store} = await openClient()
  store.dispatch(createShowShareActionSheet({message: 'Look', mimeType: 'text/plain'}))
  expect(globalThis.Zn).toMatchObject({shared: [{text: 'Look'}]})
  const alert = jest.spyOn(Alert, 'alert').mockImplementation()
  store.dispatch(createFilePickerError({error: new Error('No camera')}))
  expect(alert).toHaveBeenCalledWith('Error', 'No camera', expect.anything(), {})
})

test('a file that no app takes is told of', async () => {
  const {store} = await openClient()
  jest.spyOn(MemoryZn.prototype, 'androidShare').mockRejectedValueOnce(new Error('No activity'))
  store.dispatch(createShowShareActionSheet({filePath: 'file:///a.pdf', mimeType: 'application/pdf'}))
  await wait()
  expect(store.getState().config.globalError?.message).toBe('No app has taken the file.')
})

test('holding the People tab signs in as the next account that has its password here', async () => {
  const {store} = await openClient()
  const users: Array<string> = []
  listenAction('login:login', (_state, {payload}) => {
    users.push(payload.username)
  })
  store.dispatch(createTabLongPress({tab: 'tabs.chatTab'}))
  expect(users).toEqual([])
  store.dispatch(createTabLongPress({tab: 'tabs.peopleTab'}))
  expect(users).toEqual(['bob'])
})

test('signing out ends the notifications to this phone, and goes on where that fails', async () => {
  const {callsOf, service, store} = await openClient()
  const {deviceID} = store.getState().config
  service.rules.fail('zarnith.1.apiserver.delete', 'scgeneric', 'away', 1)
  store.dispatch(createLogout())
  await wait(100)
  expect(callsOf('zarnith.1.apiserver.delete')).toMatchObject([
    {args: [{key: 'device_id', value: deviceID}, {}], endpoint: 'device/push_token'},
  ])
  expect(store.getState().config.loggedIn).toBe(false)
})
