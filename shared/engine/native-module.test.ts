/*
 * Exercises the wrappers around the native module against an in-memory one, then the transport
 * built on them against a real local WebSocket server. The platform is switched within a test to
 * compare what reaches the module with what is answered without it. Loading the wrappers afresh
 * shows what they read at import. The socket test turns the transport's callbacks into events and
 * awaits them one after another, so each wait has to begin before its event can fire.
 */
import {EventEmitter, once} from 'node:events'
import {Platform} from 'react-native'
import {WebSocket, WebSocketServer} from 'ws'
import * as Bridge from './native-module'
import {nativeTransport} from './native-transport'
import {MemoryZn} from './zn/memory-zn'

/** Unlike a browser's socket, the one of `ws` takes an error that nobody listens to for a crash. */
class QuietSocket extends WebSocket {
  constructor(url: string) {
    super(url)
    // A refused connection emits an error and then a close. With the error heard here, the close
    // can still reach the transport.
    this.on('error', () => {})
  }
}

const zn = globalThis.Zn
const on = (system: 'android' | 'ios') => jest.replaceProperty(Platform, 'OS', system)

afterEach(() => {
  // Also puts back the platform that `on` replaced.
  jest.restoreAllMocks()
  globalThis.Zn = zn
})

test("each system's functions ask the phone there, and answer for themselves elsewhere", async () => {
  if (!(zn instanceof MemoryZn)) throw new Error('No stand-in')
  zn.initialNotification = {type: 'chat.newmessage'}
  zn.initialShareText = 'shared'
  // Away from iOS the wrapper answers false, so a true can only have come from the module.
  jest.spyOn(zn, 'iosGetHasShownPushPrompt').mockResolvedValue(true)
  const ask = () =>
    Promise.all([
      Bridge.iosGetHasShownPushPrompt(),
      Bridge.androidGetRegistrationToken(),
      Bridge.androidGetInitialBundleFromNotification(),
      Bridge.androidGetInitialShareText(),
      Bridge.androidSetSecureFlagSetting(true),
      Bridge.androidUnlink('/tmp/a'),
      Bridge.androidSetApplicationIconBadgeNumber(3),
    ])
  on('ios')
  expect(await ask()).toEqual([true, '', null, '', false, undefined, undefined])
  // On iOS the Android calls resolved without touching the module, so its state is as it began.
  expect([zn.secureFlag, zn.unlinked, zn.badgeNumber]).toEqual([false, [], 0])
  on('android')
  expect(await ask()).toEqual([
    false,
    'push-token',
    {type: 'chat.newmessage'},
    'shared',
    true,
    undefined,
    undefined,
  ])
  expect([zn.secureFlag, zn.unlinked, zn.badgeNumber]).toEqual([true, ['/tmp/a'], 3])

  const heard = jest.fn()
  Bridge.getNativeEmitter().addListener('onShareData', heard)
  zn.fire('onShareData', {localPath: '', text: 'hello'})
  expect(heard).toHaveBeenCalledWith({localPath: '', text: 'hello'})
})

test('the constants are those of the module, and without one nothing starts', () => {
  // The module looks for `Zn` while it loads, so a fresh registry is needed for it to see another
  // global.
  const load = () => {
    let loaded: typeof Bridge | undefined
    jest.isolateModules(() => {
      loaded = require('./native-module')
    })
    return loaded
  }
  globalThis.Zn = new MemoryZn({appVersionCode: '7', appVersionName: '1.2', uses24HourClock: true})
  expect(load()).toMatchObject({appVersionCode: '7', appVersionName: '1.2', uses24HourClock: true})
  globalThis.Zn = undefined
  expect(load).toThrow(/^The package '.+' doesn't seem to be linked[\s\S]+- You rebuilt the app/)
})

test('the stand-in opens a socket to the service, and opens it again after a loss', async () => {
  if (!(zn instanceof MemoryZn)) throw new Error('No stand-in')
  // Port 0 lets the system choose a free one, which is read back below for the URL.
  const server = new WebSocketServer({host: '127.0.0.1', port: 0})
  server.on('connection', socket => socket.on('message', data => socket.send(String(data))))
  await once(server, 'listening')
  // Has to precede `prepare`, since the socket's constructor is looked up when a connection is
  // opened.
  Object.assign(globalThis, {WebSocket: QuietSocket})
  const address = server.address()
  zn.serviceURL = `ws://127.0.0.1:${typeof address === 'object' && address?.port}`

  const events = new EventEmitter()
  nativeTransport.prepare?.()
  nativeTransport.start({
    closed: () => events.emit('closed'),
    opened: () => events.emit('opened'),
    received: text => events.emit('received', text),
  })
  await once(events, 'opened')
  nativeTransport.send('héllo')
  expect(await once(events, 'received')).toEqual(['héllo'])

  // The first reset finds an open socket and merely closes it. The second finds none and opens a
  // new one.
  nativeTransport.reset()
  await once(events, 'closed')
  nativeTransport.reset()
  await once(events, 'opened')

  server.close()
  for (const client of server.clients) client.terminate()
  await once(events, 'closed')
  // Nobody listens at the address any more, so this attempt reports `closed` without an `opened`
  // before it.
  nativeTransport.reset()
  await once(events, 'closed')
})
