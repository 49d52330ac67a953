/*
 * Checks the stubs from two sides: that each is named after its wire method, and that chosen ones
 * hand their arguments to the engine and settle as it tells them. The tests of the second group
 * depend on their order. The first needs that neither engine nor listener is set, the next sets
 * the engine and the last sets the listener, and nothing resets them.
 */
import {initEngine, initEngineListener} from '@/engine/accessors'
import {RPCError} from '@/engine/errors'
import type {ListenerApi} from '@/util/listener'
import {anywhere} from '@/util/place'
import * as Chat1 from './chat1'
import * as Stellar1 from './stellar1'
import * as Zarnith1 from './zarnith1'

/**
 * The default covers a wire method with fewer than four parts, where the split leaves the method
 * undefined; the name check then fails with a readable difference.
 */
const capitalize = (text = '') => text.charAt(0).toUpperCase() + text.slice(1)

/** The stubs of a module as [name, wire method]. */
const stubs = (module: object) =>
  Object.entries(module).flatMap(
    ([name, value]): Array<[string, string]> =>
      typeof value === 'function' && 'method' in value ? [[name, value.method]] : []
  )

// The counts catch a stub that a protocol's module fails to export, which the name check can't
// notice. They change with each stub added or removed.
test.each([
  ['zarnith', Zarnith1, {long: 11, oneShot: 206}],
  ['chat', Chat1, {long: 4, oneShot: 93}],
  ['stellar', Stellar1, {long: 0, oneShot: 55}],
])('every stub of the %s protocol is named after what it calls', (protocol, module, counts) => {
  const found = {long: 0, oneShot: 0}
  for (const [name, wireMethod] of stubs(module)) {
    const long = name.endsWith('RpcListener')
    found[long ? 'long' : 'oneShot']++
    const [ownProtocol, version, ownInterface, method] = wireMethod.split('.')
    expect([ownProtocol, version]).toEqual([protocol, '1'])
    // For example 'chat.1.local.loadGallery' has to be localLoadGalleryRpcListener. A method that
    // starts with a capital, such as 'CancelPost', passes through capitalize unchanged.
    expect(name).toBe(`${ownInterface}${capitalize(method)}${long ? 'RpcListener' : 'RpcPromise'}`)
  }
  expect(found).toEqual(counts)
})

describe('a stub', () => {
  const outboxID = Uint8Array.of(10, 11)
  const outgoing = jest.fn()
  const listener = jest.fn()
  const api: ListenerApi = {
    delay: jest.fn(),
    dispatch: jest.fn(),
    fork: jest.fn(),
    isLive: jest.fn(),
    onEnd: jest.fn(),
    getState: jest.fn(),
    place: anywhere(),
    take: jest.fn(),
  }

  test('fails before there is an engine', async () => {
    // A one-shot stub looks for the engine inside its promise, so the failure is a rejection. The
    // long stub throws before it returns, hence the wrapping function in the next check.
    await expect(Chat1.localCancelPostRpcPromise({outboxID})).rejects.toThrow('engine')
    expect(() => Chat1.localSearchInboxRpcListener({}, api)).toThrow('engine')
  })

  test('hands a one-shot call to the engine and settles with its outcome', async () => {
    initEngine({
      _dispatch: jest.fn(),
      _rpcOutgoing: outgoing,
      abandonCalls: jest.fn(),
      canSend: jest.fn(),
      connectNow: jest.fn(),
      createSession: jest.fn(),
      listenersAreReady: jest.fn(),
      sendHeldCalls: jest.fn(),
      registerCustomResponse: jest.fn(),
    })
    const call = () => Chat1.localCancelPostRpcPromise({outboxID}, 'key')
    const error = new RPCError('no', 1)

    outgoing.mockImplementationOnce(({callback}) => callback(undefined, 7))
    await expect(call()).resolves.toBe(7)
    expect(outgoing).toHaveBeenLastCalledWith({
      callback: expect.any(Function),
      method: 'chat.1.local.CancelPost',
      params: {outboxID},
      waitingKey: 'key',
    })
    outgoing.mockImplementationOnce(({callback}) => callback(undefined))
    await expect(call()).resolves.toBeUndefined()
    // An error wins over a result that comes with it, so the 7 is dropped.
    outgoing.mockImplementationOnce(({callback}) => callback(error, 7))
    await expect(call()).rejects.toBe(error)
    // A throw inside the promise's executor becomes a rejection, so callers have one way to fail
    // to deal with.
    outgoing.mockImplementationOnce(() => {
      throw error
    })
    await expect(call()).rejects.toBe(error)
  })

  test('hands on the known fields of a long call, and nothing else', () => {
    initEngineListener(listener)
    const params = {convID: outboxID, num: 50, typ: Chat1.GalleryItemTyp.media}
    // Kept in a variable because an object literal passed directly would be refused for its
    // unknown field.
    const call = {incomingCallMap: {}, misspelt: {}, params, waitingKey: ['key']}
    Chat1.localLoadGalleryRpcListener(call, api)
    // toEqual passes over undefined fields, so the customResponseIncomingCallMap that the stub
    // hands on as undefined needs no mention.
    expect(listener.mock.lastCall).toEqual([
      {
        incomingCallMap: call.incomingCallMap,
        method: 'chat.1.local.loadGallery',
        params: call.params,
        waitingKey: call.waitingKey,
      },
      api,
    ])
    expect(listener.mock.lastCall[0]).not.toHaveProperty('misspelt')
  })
})
