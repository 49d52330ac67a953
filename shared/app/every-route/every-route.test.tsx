import 'react-native-gesture-handler/jestSetup'
import {format} from 'node:util'
import {CommonActions, StackActions} from '@react-navigation/native'
import {act, render, screen} from '@testing-library/react-native'
import {AppRegistry, Dimensions} from 'react-native'
import {enableFreeze} from 'react-native-screens'
import {Provider} from 'react-redux'
import type {ReactTestRendererNode} from 'react-test-renderer'
import {createGlobalError, createLogout} from '@/constants/actions/config'
import {createClearModals, createPopStack} from '@/constants/actions/route-tree'
import {getVisibleScreen, navigationRef_} from '@/router-v2/navigation'
import {loggedOutRoutes, modalRoutes, routes} from '@/router-v2/routes'
import {createService} from '../../../service/service'
import type {start} from '../start'
import {wait} from '../testing'
import {samples} from '.'
import {loadLayout, phone} from './layout'
import {findLayoutFaults} from './layout-faults'
import {findSeeded} from './samples'

// The phone's half of the client, from its entry file down to its socket. Journeys run only the browser's.

jest.mock('expo-camera', () => ({
  Camera: {requestCameraPermissionsAsync: async () => ({status: 'granted'})},
  CameraView: 'CameraView',
}))
jest.mock('expo-notifications/build/NotificationChannelManager', () => ({
  setNotificationChannelAsync: async () => null,
}))
jest.mock('react-native-webview', () => ({WebView: 'WebView'}))

const service = createService()

class Socket {
  onclose = () => {}
  onmessage = (_event: {data: string}) => {}
  onopen = () => {}
  readonly #pipe: ReturnType<typeof service.connect>

  constructor() {
    Promise.resolve().then(() => this.onopen())
    this.#pipe = service.connect({
      address: 'localhost:8080',
      closed: () => this.onclose(),
      receive: data => this.onmessage({data}),
    })
  }

  send(data: string) {
    this.#pipe.send(data)
  }

  close() {
    this.#pipe.close()
    this.onclose()
  }
}

const startPhone = async (): Promise<ReturnType<typeof start>> => {
  Object.assign(globalThis, {WebSocket: Socket, Zn: undefined})
  Dimensions.set({screen: phone, window: phone})
  const register = jest.spyOn(AppRegistry, 'registerComponent')
  require('../../index.native')
  // React would try a frozen tab again and again.
  enableFreeze(false)
  const App = register.mock.lastCall?.[1]()
  if (!App) throw new Error('The entry file has registered nothing.')
  render(<App />)
  await wait(3000)
  return screen.UNSAFE_getByType(Provider).props.store
}

/** A phone crashes on a string whose parent is no text. */
const strayStrings = (node: ReactTestRendererNode, parent = ''): ReadonlyArray<string> => {
  if (typeof node !== 'string') return node.children?.flatMap(child => strayStrings(child, node.type)) ?? []
  return /Text/.test(parent) ? [] : [`"${node}" stands in a ${parent}.`]
}

/** They show a menu or a picture alone, or wait for what only a real visit brings. */
const untitled = new Set([
  'barePreview',
  'chatAttachmentFullscreen',
  'chatAttachmentGetTitles',
  'chatChooseEmoji',
  'chatMessagePopup',
  'profileConfirmOrPending',
  'profilePostProof',
  'profileProveEnterUsername',
  'teamInviteLinkJoin',
])

test('every route opens on a phone', async () => {
  const layOut = await loadLayout()
  jest.useFakeTimers()
  const faults: Array<string> = []
  let place = 'start'
  const note = (...said: ReadonlyArray<unknown>) => faults.push(`${place}: ${format(...said).slice(0, 600)}`)
  jest.spyOn(console, 'error').mockImplementation(note)
  jest.spyOn(console, 'warn').mockImplementation(() => {})
  const store = await startPhone()
  const paramsOf = new Map(Object.entries(samples(findSeeded(service.world))))

  const go = async (step: () => unknown) => {
    act(() => void step())
    await wait(1500)
  }
  const visit = async (name: string) => {
    place = name
    await go(() => navigationRef_.dispatch(StackActions.push(name, paramsOf.get(name))))
    const onView = getVisibleScreen()?.name
    if (onView !== name) note(`${onView} is on view instead.`)
    if (!untitled.has(name) && !screen.queryAllByRole('heading').length) note('It has no heading.')
    for (const root of [screen.toJSON() ?? []].flat())
      for (const fault of [...strayStrings(root), ...findLayoutFaults(layOut(root))]) note(fault)
    const {globalError} = store.getState().config
    if (globalError) note(globalError)
    await go(() => [createGlobalError({}), createClearModals(), createPopStack()].map(store.dispatch))
  }

  await go(() => navigationRef_.dispatch(CommonActions.navigate('tabs.chatTab')))
  for (const name of [...Object.keys(routes), ...Object.keys(modalRoutes)]) await visit(name)
  await go(() => store.dispatch(createLogout()))
  for (const name of Object.keys(loggedOutRoutes)) await visit(name)
  expect(faults).toEqual([])
}, 600_000)
