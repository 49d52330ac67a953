import {act, fireEvent, render, screen} from '@testing-library/react-native'
import {Provider} from 'react-redux'
import {startClient, wait, watchActions} from '@/app/testing'
import {
  createClearModals,
  createNavigateAppend,
  createNavigateUp,
  createNavUpToScreen,
  createPopStack,
  createSetParams,
  createSwitchTab,
  type RoutePathItem,
} from '@/constants/actions/route-tree'
import {MemoryZn} from '@/engine/zn/memory-zn'
import {getInitialLink} from '@/platform/app-events'
import {DarkModeContext} from '@/styles'
import type {Action} from '@/util/action'
import {listenAction} from '@/util/listener'
import {between} from '../../service/chat/conversations'
import {createService} from '../../service/service'
import {navToThread} from './nav-to-thread'
import {getModalStack, getTab, getVisiblePath, getVisibleScreen} from './navigation'
import {RNApp} from './rn-app'

jest.mock('@/platform/app-events')

beforeEach(() => {
  jest.useFakeTimers()
})

const open = async (route: object = {routeName: 'tabs.peopleTab'}) => {
  const {store, ...client} = startClient({hasScreens: true})
  client.service.world.gui.set('ui.routeState2', {s: JSON.stringify(route)})
  const inColours = (dark: boolean) => (
    <Provider store={store}>
      <DarkModeContext value={dark}>
        <RNApp />
      </DarkModeContext>
    </Provider>
  )
  const openWindow = () => render(inColours(false))
  const window = openWindow()
  await wait(100)
  /** All at once, as a listener's actions are. */
  const go = async (...actions: ReadonlyArray<Action>) => {
    act(() => {
      for (const action of actions) store.dispatch(action)
    })
    await wait()
  }
  return {...client, go, inColours, openWindow, store, window}
}

/** What the user sees, without the root itself. */
const path = () =>
  getVisiblePath()
    .slice(1)
    .map(({name}) => name)
    .join(' ')

const append = (item: RoutePathItem, replace = false) => createNavigateAppend({path: [item], replace})
const team = (teamID: string) => append({props: {teamID}, selected: 'team'})
const people = 'tabs.peopleTab peopleRoot'
const teams = 'tabs.teamsTab teamsRoot'
const toTeams = createSwitchTab({tab: 'tabs.teamsTab'})

test.each<[string, ReadonlyArray<Action>, string]>([
  ['nothing', [], people],
  [
    'the last step of a path, on the tab in view',
    [createNavigateAppend({path: ['tabs.settingsTab', 'devicesRoot']})],
    `${people} devicesRoot`,
  ],
  // @ts-expect-error: a path ends in a route.
  ['no step', [createNavigateAppend({path: []})], people],
  ['the same screen twice', [team('a'), team('a'), team('b')], `${people} team team`],
  [
    'the same screen with other parameters in its place',
    [team('a'), append({props: {teamID: 'b'}, selected: 'team'}, true)],
    `${people} team`,
  ],
  ['another screen in its place', [team('a'), append('devicesRoot', true)], `${people} devicesRoot`],
  [
    'for a screen that is no longer on view',
    [createNavigateAppend({fromKey: 'x', path: ['gitRoot']})],
    people,
  ],
  ['a screen of a tab that was never on view', [toTeams, team('a')], `${teams} team`],
  // @ts-expect-error: only the tabs of the bar can be switched to.
  ['a tab that this phone lacks', [createSwitchTab({tab: 'tabs.walletsTab'})], people],
  [
    'a screen below a modal',
    [append('settingsPushPrompt'), append('devicesRoot')],
    `${people} devicesRoot settingsPushPrompt`,
  ],
  ['a first modal in place of nothing', [append('devicePaperKey', true)], `${people} devicePaperKey`],
  [
    'one modal in place of another',
    [append('deviceAdd'), append('devicePaperKey', true)],
    `${people} devicePaperKey`,
  ],
  [
    'three modals, and no more',
    [append('deviceAdd'), append('devicePaperKey'), append('error'), createClearModals()],
    people,
  ],
  ['up', [team('a'), team('b'), createNavigateUp()], `${people} team`],
  ['to the top of the stack', [team('a'), team('b'), createPopStack()], people],
  [
    'up to a screen with its parameters',
    [team('a'), team('b'), team('c'), createNavUpToScreen({name: 'team', params: {teamID: 'b'}})],
    `${people} team team`,
  ],
  ['up to the tab', [team('a'), createNavUpToScreen({name: 'tabs.peopleTab'})], people],
  [
    'up to a screen that a modal covers',
    [team('a'), append('error'), createNavUpToScreen({name: 'peopleRoot'})],
    `${people} team error`,
  ],
  [
    'up to a modal',
    [append('deviceAdd'), append('error'), createNavUpToScreen({name: 'deviceAdd'})],
    `${people} deviceAdd`,
  ],
])('navigates: %s', async (_what, actions, expected) => {
  const {go} = await open()
  await go(...actions)
  expect(path()).toBe(expected)
})

test('a window that closes after the next one has opened leaves that its navigation', async () => {
  const {go, inColours, openWindow, window} = await open()
  openWindow()
  await wait(100)
  window.rerender(inColours(true))
  window.unmount()
  await go(team('a'))
  expect(path()).toBe(`${people} team`)
})

const leftAt = (selectedConversationIDKey?: string) => ({
  param: {selectedConversationIDKey},
  routeName: 'tabs.peopleTab',
})

test('a saved conversation that is gone gives way to the inbox', async () => {
  await open(leftAt('abcd'))
  expect(path()).toBe('tabs.chatTab chatRoot')
})

test('the app opens at the saved conversation, with what else has come up above it', async () => {
  const {world} = createService()
  jest.spyOn(MemoryZn.prototype, 'androidCheckPushPermissions').mockResolvedValueOnce(false)
  await open(leftAt(between(world, ['alice', 'bob'])?.id))
  expect(path()).toBe('tabs.chatTab chatRoot chatConversation settingsPushPrompt')
})

test('the link that the app was opened with is followed once its reader has signed in', async () => {
  jest.mocked(getInitialLink).mockResolvedValueOnce('zarnith://team-invite-link/id/key')
  const {service, store} = startClient({hasScreens: true, world: 'signed-out'})
  const seen = watchActions('deeplinks:link')
  render(
    <Provider store={store}>
      <RNApp />
    </Provider>
  )
  await wait(100)
  expect(path()).toBe('login')
  expect(seen).toEqual([])
  service.world.username = 'alice'
  service.world.push('zarnith.1.NotifySession.loggedIn', {signedUp: false})
  await wait(100)
  expect(seen).toEqual(['deeplinks:link'])
  expect(getTab()).toBeDefined()
})

test('after a start that has failed, the user can try again', async () => {
  const {service, store} = startClient({hasScreens: true})
  service.rules.fail('zarnith.1.config.getBootstrapStatus', 'scgeneric', 'broken', 4)
  render(
    <Provider store={store}>
      <RNApp />
    </Provider>
  )
  await wait(1000)
  screen.getByText("(Can't tell who is signed in)")
  fireEvent.press(screen.getByText('Reload'))
  await wait(100)
  expect(getTab()).toBeDefined()
})

test('parameters can be changed, and everybody hears of each change', async () => {
  const {go} = await open()
  const screens: Array<[string | undefined, string | undefined]> = []
  listenAction('route-tree:onNavChanged', (_state, {payload: {next, prev}}) => {
    screens.push([getVisibleScreen(prev)?.name, getVisibleScreen(next)?.name])
  })
  await go(team('a'))
  const {key = ''} = getVisibleScreen() ?? {}
  await go(append('error'), createSetParams({key, params: {teamID: 'b'}}))
  expect(getVisiblePath().find(route => route.key === key)?.params).toEqual({teamID: 'b'})
  expect(getModalStack().map(({name}) => name)).toEqual(['error'])
  expect(screens).toEqual([
    ['peopleRoot', 'team'],
    ['team', 'error'],
  ])
})

test('a conversation takes the place of everything but the inbox', async () => {
  const {go} = await open()
  const showThread = async (conversationIDKey: string) => {
    act(() => navToThread(conversationIDKey))
    await wait()
  }
  const inThread = 'tabs.chatTab chatRoot chatConversation'
  await go(append('error'))
  await showThread('ab')
  expect(path()).toBe(inThread)
  const thread = getVisibleScreen()
  expect(thread?.params).toEqual({conversationIDKey: 'ab'})

  await go(createSwitchTab({tab: 'tabs.fsTab'}))
  await showThread('ab')
  expect(getVisibleScreen()).toBe(thread)
  await showThread('cd')
  expect(path()).toBe(inThread)
  expect(getVisibleScreen()?.params).toEqual({conversationIDKey: 'cd'})
})

test('screens outlive the connection, but not their user', async () => {
  const {go, service} = await open()
  await go(toTeams, team('a'))
  const opened = getVisibleScreen()
  service.drop()
  await wait(3000)
  expect(getVisibleScreen()).toBe(opened)

  service.world.push('zarnith.1.NotifySession.loggedOut', undefined)
  service.world.username = ''
  await wait(100)
  expect(path()).toBe('login')
  expect(getTab()).toBeUndefined()

  service.world.username = 'bob'
  service.world.push('zarnith.1.NotifySession.loggedIn', {signedUp: false})
  await wait(100)
  expect(path()).toBe(teams)

  // The service comes back with somebody else.
  await go(team('a'))
  service.world.username = 'alice'
  service.drop()
  await wait(3000)
  expect(path()).toBe(teams)
})
