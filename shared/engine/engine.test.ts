/*
 * Runs the real store and engine against a service that each test plays by hand. What the client
 * sends piles up in lists, while the test answers, makes calls of its own or drops the connection.
 * Nothing goes out before listenersAreReady, and after a loss the calls that were held need time
 * for the connection and then sendHeldCalls. The clock is faked, so it moves only where a test
 * advances it.
 */
import {makeStore} from '@/app/store'
import {createInstallerRan} from '@/constants/actions/config'
import {createBatchChangeWaiting, createIncrementWaiting} from '@/constants/actions/waiting'
import {localSearchInboxRpcListener} from '@/constants/protocol/chat1'
import {
  configGuiGetValueRpcPromise,
  gitCreatePersonalRepoRpcPromise,
  homeHomeSkipTodoTypeRpcPromise,
  loginLoginRpcListener,
  StatusCode,
  userCanLogoutRpcPromise,
} from '@/constants/protocol/zarnith1'
import {anyWaiting} from '@/constants/waiting'
import type {Action} from '@/util/action'
import {type ListenerApi, listenAction} from '@/util/listener'
import {makeEngine} from '.'
import {isEOFError, isLost, RPCError} from './errors'
import {type AnswerFrame, type CallFrame, decodeFrame, encodeFrame, type Frame} from './frames'
import {inProcess} from './in-process'
import logger from './logger'
import {getStats} from './rpc-stats'
import type {TransportEvents} from './transport'
import type {RpcResponse} from './types'

const key = 'test:key'

/** The real store and engine, with a service that does only what the test has it do. */
const setUp = () => {
  const {store} = makeStore()
  const actions: Array<Action> = []
  let api: ListenerApi | undefined
  listenAction('config:installerRan', (_state, _action, given) => {
    api = given
  })
  // Goes to the store itself, so actions doesn't record it; the listener hands over the API that
  // long calls need.
  store.dispatch(createInstallerRan())
  if (!api) throw new Error('No listener ran')

  // The functions send, drop and receive look this up when called, so they reach the latest peer.
  let peer = {closed: () => {}, receive: (_text: string) => {}}
  const calls: Array<CallFrame> = []
  const answers: Array<AnswerFrame> = []
  let lastID = 0
  const dispatch = (action: Action) => {
    actions.push(action)
    store.dispatch(action)
  }
  const engine = makeEngine(
    dispatch,
    inProcess(newPeer => {
      peer = newPeer
      return {
        send: text => {
          const frame = decodeFrame(text)
          if (frame.kind === 'call') calls.push(frame)
          else answers.push(frame)
        },
      }
    })
  )
  const send = (frame: Frame) => peer.receive(encodeFrame(frame))
  return {
    actions,
    answers,
    api: {...api, dispatch},
    calls,
    engine,
    /** The service answers a call of the client, the last one unless told otherwise. */
    answer: (answer: Partial<AnswerFrame>, call = calls.at(-1)) =>
      send({...answer, id: call?.id ?? 0, kind: 'answer'}),
    /** The service calls the client; with a session, on behalf of a call of the client. */
    call: (method: string, params: object = {}, session?: number) => {
      // The service counts its own calls, apart from the client's, and from 1, as decodeFrame
      // refuses an id of 0.
      send({id: ++lastID, kind: 'call', method, params, session})
      return lastID
    },
    connect: async () => {
      engine.listenersAreReady()
      await jest.advanceTimersByTimeAsync(0)
    },
    drop: () => peer.closed(),
    isWaiting: () => store.getState().waiting.counts.has(key),
    receive: (text: string) => peer.receive(text),
    store,
    types: () => actions.map(({type}) => type),
  }
}

let logged: Record<'error' | 'warn', jest.SpyInstance>
beforeEach(() => {
  jest.useFakeTimers()
  logged = {
    error: jest.spyOn(logger, 'error').mockImplementation(),
    warn: jest.spyOn(logger, 'warn').mockImplementation(),
  }
})

test('calls made early wait for the connection, which comes once the listeners are ready', async () => {
  const {answer, calls, connect, types} = setUp()
  const early = configGuiGetValueRpcPromise({path: 'ui.routeState2'})
  // A minute before the first connection neither sends nor fails the call. After a loss, the wait
  // ends within ten seconds, as a later test shows.
  await jest.advanceTimersByTimeAsync(60_000)
  expect([calls, types()]).toEqual([[], []])
  await connect()
  expect(types()).toEqual(['engine-gen:connected'])
  expect(calls).toMatchObject([{method: 'zarnith.1.config.guiGetValue', params: {path: 'ui.routeState2'}}])
  answer({result: {s: 'people'}})
  await expect(early).resolves.toEqual({s: 'people'})
})

test("a call counts under its waiting key and fails with the service's error", async () => {
  const {answer, calls, connect, isWaiting, store, types} = setUp()
  await connect()
  const good = userCanLogoutRpcPromise(undefined, key)
  expect(isWaiting()).toBe(true)
  expect(calls[0]?.params).toBeUndefined()
  answer({result: {canLogout: true}})
  await expect(good).resolves.toEqual({canLogout: true})
  expect(isWaiting()).toBe(false)

  // A call can count under several keys, and its failure is then kept under each.
  const bad = userCanLogoutRpcPromise(undefined, [key, 'other'])
  const fields = [{key: 'usernames', value: 'bob'}]
  answer({error: {code: StatusCode.scnotfound, desc: 'no such user', fields, name: 'NOT_FOUND'}})
  const error = await bad.catch((thrown: unknown) => thrown)
  expect(error).toBeInstanceOf(RPCError)
  expect(error).toMatchObject({
    code: StatusCode.scnotfound,
    desc: 'no such user',
    fields,
    method: 'zarnith.1.user.canLogout',
    name: 'NOT_FOUND',
  })
  expect([...store.getState().waiting.errors]).toEqual([
    [key, error],
    ['other', error],
  ])

  // Without a key countCall dispatches nothing.
  const before = types().length
  userCanLogoutRpcPromise()
  expect(types()).toHaveLength(before)
})

test("each long call gets the service's calls that belong to it; the rest become actions", async () => {
  const {actions, answer, answers, api, call, calls, connect, engine} = setUp()
  // Registered, so its action carries a response and the answer is left to a listener. The engine
  // answers the others itself.
  engine.registerCustomResponse('zarnith.1.secretUi.getPassphrase')
  await connect()
  actions.length = 0
  const given = {passphrase: 'zarnith-dev', storeSecret: false}
  listenAction('engine-gen:zarnith1SecretUiGetPassphrase', (_state, {payload}) =>
    payload.response?.result(given)
  )
  // In such a list false and null are skipped; the rest is dispatched in order.
  const incomingCallMap = (name: string) => ({
    'chat.1.chatUi.chatSearchInboxStart': () => [
      false as const,
      createIncrementWaiting({key: `${name} 1`}),
      null,
      createIncrementWaiting({key: `${name} 2`}),
    ],
  })
  const first = localSearchInboxRpcListener({incomingCallMap: incomingCallMap('first')}, api)
  const second = localSearchInboxRpcListener({incomingCallMap: incomingCallMap('second')}, api)
  const [{id: firstID} = {id: 0}, {id: secondID} = {id: 0}] = calls

  const start = 'chat.1.chatUi.chatSearchInboxStart'
  // The second call gets its notice first, so the order of the actions shows that the session
  // picks the handler.
  const notice = call(start, {}, secondID)
  call(start, {}, firstID)
  expect(actions.map(({payload}) => payload)).toEqual(
    ['second 1', 'second 2', 'first 1', 'first 2'].map(name => ({key: name}))
  )
  expect(answers[0]).toEqual({id: notice, kind: 'answer'})
  // No other test here uses these methods, so nothing else adds to the counts.
  expect([getStats().in[start], getStats().out['chat.1.local.searchInbox']]).toEqual([{count: 2}, {count: 2}])

  answer({result: {done: 1}}, calls[0])
  await expect(first).resolves.toEqual({done: 1})
  actions.length = 0
  // None of these three finds a handler: the first call has ended and its session with it, and the
  // second call has none for the other two methods.
  call(start, {a: 1}, firstID)
  call('chat.1.chatUi.chatSearchInboxDone', {}, secondID)
  call('zarnith.1.secretUi.getPassphrase', {pinentry: {}}, secondID)
  expect(actions).toEqual([
    {payload: {params: {a: 1}}, type: 'engine-gen:chat1ChatUiChatSearchInboxStart'},
    {payload: {params: {}}, type: 'engine-gen:chat1ChatUiChatSearchInboxDone'},
    {
      payload: {params: {pinentry: {}}, response: expect.anything()},
      type: 'engine-gen:zarnith1SecretUiGetPassphrase',
    },
  ])
  // The last one has its answer from the listener alone.
  expect(answers.slice(3).map(({result}) => result)).toEqual([undefined, given])
  answer({error: {code: StatusCode.sccanceled, desc: 'stopped'}})
  await expect(second).rejects.toThrow('stopped')
})

describe('while the service waits for the user', () => {
  // Starts a login under the key whose prompts stay open: keep stores how to answer each, in
  // order, and the test decides when. The passphrase is registered with the engine too, to show
  // that the session's handler comes first.
  const ask = async () => {
    const client = setUp()
    client.engine.registerCustomResponse('zarnith.1.secretUi.getPassphrase')
    await client.connect()
    const responses: Array<{error: () => void; result: () => void}> = []
    const keep = <Answer>(_params: object, {error, result}: RpcResponse<Answer>) => {
      responses.push({error: () => error(), result: () => result()})
    }
    const login = loginLoginRpcListener(
      {
        customResponseIncomingCallMap: {
          'zarnith.1.provisionUi.DisplayAndPromptSecret': keep,
          'zarnith.1.provisionUi.PromptNewDeviceName': keep,
          'zarnith.1.secretUi.getPassphrase': keep,
        },
        waitingKey: key,
      },
      client.api
    )
    const session = client.calls.at(-1)?.id
    return {
      ...client,
      login,
      prompt: (method: string) => client.call(method, {}, session),
      responses,
    }
  }
  const passphrase = 'zarnith.1.secretUi.getPassphrase'
  const deviceName = 'zarnith.1.provisionUi.PromptNewDeviceName'
  const secret = 'zarnith.1.provisionUi.DisplayAndPromptSecret'

  test('its call does not count, from the first open prompt to the last answer', async () => {
    const {answer, answers, isWaiting, login, prompt, responses, types} = await ask()
    // The count starts at 1 and falls to 0 with the first prompt; the second changes nothing. The
    // first answer leaves one prompt open, so it takes the other answer to raise the count to 1
    // again. The end of the call brings it back to 0.
    const ids = [prompt(passphrase), prompt(deviceName)]
    expect(types()).not.toContain('engine-gen:zarnith1SecretUiGetPassphrase')
    expect(isWaiting()).toBe(false)
    responses[1]?.result()
    expect(isWaiting()).toBe(false)
    responses[0]?.error()
    expect(isWaiting()).toBe(true)
    // A prompt takes one answer, so this one is dropped. The service gets two, in the order the
    // user gave them, and error() without an argument arrives as a canceled input.
    responses[0]?.result()
    expect(answers).toEqual([
      {id: ids[1], kind: 'answer'},
      {error: {code: StatusCode.scinputcanceled, desc: 'Input canceled'}, id: ids[0], kind: 'answer'},
    ])
    answer({})
    await login
    expect(isWaiting()).toBe(false)
  })

  test('a prompt that was settled elsewhere does not keep the next one from its user', async () => {
    const {isWaiting, prompt, responses, store} = await ask()
    prompt(secret)
    // The other device has sent the secret.
    store.dispatch(createBatchChangeWaiting({changes: [{increment: true, key}]}))
    // The secret prompt took the count to 0 and the batch change to 1. A raised key makes
    // countCall forget the old prompt, so the new one lowers to 0 again. If the old one still
    // counted as open, the key would stay raised while the user is asked.
    prompt(deviceName)
    expect(isWaiting()).toBe(false)
    responses[1]?.result()
    expect(isWaiting()).toBe(true)
  })

  test('a call that ends leaves the count of others under its key alone', async () => {
    const {drop, isWaiting, login, prompt, responses, store} = await ask()
    prompt(passphrase)
    store.dispatch(createIncrementWaiting({key}))
    // The other call has raised the count from 0 to 1. With a prompt open, the end raises it to 2
    // and then lowers it to 1 with the error; without that raise it would drop to 0 and end the
    // other's wait.
    drop()
    const error = await login.catch((thrown: unknown) => thrown)
    expect(store.getState().waiting.errors.get(key)).toBe(error)
    // Too late: the end has cleared the open prompts, so this raises nothing.
    responses[0]?.result()
    expect(store.getState().waiting.counts.get(key)).toBe(1)
    expect(isWaiting()).toBe(true)
  })
})

test('a lost connection ends calls, sessions and prompts, and comes back', async () => {
  const {actions, answers, call, calls, connect, drop, engine, isWaiting, types} = setUp()
  const refresh = 'zarnith.1.rekeyUI.refresh'
  engine.registerCustomResponse('zarnith.1.secretUi.getPassphrase')
  await connect()
  const session = engine.createSession({
    dangling: true,
    incomingCallMap: {[refresh]: () => createIncrementWaiting({key: 'popup'})},
  })
  call(refresh, {}, session.id)
  expect(actions.at(-1)).toEqual(createIncrementWaiting({key: 'popup'}))
  let cancel = () => {}
  listenAction('engine-gen:zarnith1SecretUiGetPassphrase', (_state, {payload}) => {
    cancel = () => payload.response?.error()
  })
  call('zarnith.1.secretUi.getPassphrase')

  const cut = gitCreatePersonalRepoRpcPromise({repoName: 'knots'}, key).catch(isLost)
  drop()
  await expect(cut).resolves.toBe(true)
  expect(isWaiting()).toBe(false)
  expect(types().slice(-2)).toEqual(['waiting:decrementWaiting', 'engine-gen:disconnected'])

  // What the user does meanwhile is done a moment later.
  userCanLogoutRpcPromise()
  expect(calls).toHaveLength(1)
  await jest.advanceTimersByTimeAsync(1000)
  expect(types().at(-1)).toBe('engine-gen:connected')
  // The connection is back, but the held call needs this to go out.
  engine.sendHeldCalls()
  expect(calls).toHaveLength(2)
  // The session ended with the old connection, so its handler is gone and the call becomes an
  // action.
  call(refresh, {}, session.id)
  expect(types().at(-1)).toBe('engine-gen:zarnith1RekeyUIRefresh')
  // The new connection knows nothing of the old prompt.
  cancel()
  // One for each refresh and none for the canceled prompt.
  expect(answers).toHaveLength(2)
})

test('only a call that has gone out may have worked when the connection is lost', async () => {
  const {connect, drop, engine} = setUp()
  await connect()
  const create = () => gitCreatePersonalRepoRpcPromise({repoName: 'knots'}).catch(isEOFError)
  const sent = create()
  drop()
  await jest.advanceTimersByTimeAsync(1000)
  // The user isn't known again yet.
  expect(engine.canSend()).toBe(false)
  const held = create()
  drop()
  // The first went out and may have worked, so its error has another text and is no isEOFError.
  // The second was still held when the connection went, so it surely did nothing.
  expect(await Promise.all([sent, held])).toEqual([false, true])
})

test('what comes to the same when made twice is made once more, but not for the next user', async () => {
  const {answer, calls, connect, drop, engine, isWaiting} = setUp()
  await connect()
  const comeBack = async () => {
    drop()
    await jest.advanceTimersByTimeAsync(1000)
    engine.sendHeldCalls()
  }
  const save = () => homeHomeSkipTodoTypeRpcPromise({t: 1}, key)
  const saved = save()
  await comeBack()
  // The repeat belongs to the same promise, so the caller sees one wait and one result.
  expect(isWaiting()).toBe(true)
  expect(calls).toHaveLength(2)
  expect(calls[1]).toMatchObject({method: 'zarnith.1.home.homeSkipTodoType', params: {t: 1}})
  answer({})
  await expect(saved).resolves.toBeUndefined()

  // Call 3 is repeated as call 4, and the next loss fails it. That is a plain loss, with nothing
  // in doubt, as making it twice does no harm.
  const lost = save().catch(isEOFError)
  await comeBack()
  await comeBack()
  await expect(lost).resolves.toBe(true)
  expect(calls).toHaveLength(4)

  // Calls 5 and 6 are abandoned, one before the loss and one after it. Neither is made again, so
  // the total stays at 6; with repeats it would be 8.
  save()
  engine.abandonCalls()
  await comeBack()
  save()
  drop()
  engine.abandonCalls()
  await comeBack()
  expect(calls).toHaveLength(6)
})

describe('a service that is not there', () => {
  const setUpAbsent = () => {
    const {store} = makeStore()
    const types: Array<string> = []
    const tries: Array<number> = []
    const sent: Array<Frame> = []
    const service = {isThere: false}
    let events: TransportEvents | undefined
    // Each try is settled at once by service.isThere, and its time on the fake clock is kept.
    const reset = () => {
      tries.push(Date.now())
      if (service.isThere) events?.opened()
      else events?.closed()
    }
    const engine = makeEngine(
      action => {
        types.push(action.type)
        store.dispatch(action)
      },
      {
        reset,
        send: text => sent.push(decodeFrame(text)),
        start: given => {
          events = given
          reset()
        },
      }
    )
    return {
      drop: () => events?.closed(),
      engine,
      isWaiting: () => anyWaiting(store.getState(), key),
      sent,
      service,
      tries,
      types,
    }
  }

  test('at the start is reported once, and calls go on waiting for it', async () => {
    const {engine, sent, service, types} = setUpAbsent()
    userCanLogoutRpcPromise()
    engine.listenersAreReady()
    await jest.advanceTimersByTimeAsync(60_000)
    expect(types).toEqual(['engine-gen:disconnected'])
    service.isThere = true
    await jest.advanceTimersByTimeAsync(5000)
    expect(types).toEqual(['engine-gen:disconnected', 'engine-gen:connected'])
    expect(sent).toHaveLength(1)
  })

  test('any more is tried for ever, and calls give up before long', async () => {
    const {drop, engine, isWaiting, service, tries} = setUpAbsent()
    service.isThere = true
    engine.listenersAreReady()
    service.isThere = false
    drop()
    const lost = Date.now()
    const call = userCanLogoutRpcPromise(undefined, key).catch(isEOFError)
    expect(isWaiting()).toBe(true)
    await jest.advanceTimersByTimeAsync(10_000)
    await expect(call).resolves.toBe(true)
    expect(isWaiting()).toBe(false)
    // The pauses double: 250, 500, 1000, 2000 and 4000 ms, which add up to 7750. The slice leaves
    // out the try at the start, made before the loss.
    expect(tries.slice(1).map(time => time - lost)).toEqual([250, 750, 1750, 3750, 7750])
    await jest.advanceTimersByTimeAsync(3_600_000)
    // That is a try every five seconds or so. Had the pauses gone on doubling, there would be
    // fewer than twenty.
    expect(tries.length).toBeGreaterThan(700)
  })
})

test('an answer that makes no sense fails its call', async () => {
  const {calls, connect, isWaiting, receive} = setUp()
  await connect()
  const lost = userCanLogoutRpcPromise(undefined, key)
  // The id is good and the text begins like an answer, but the rest can't be read. So decodeFrame
  // turns it into a failed answer; if it threw, the call would never learn of it.
  receive(`${calls.at(-1)?.id} {"kind":"answer","result":{"id":"~?"}}`)
  await expect(lost).rejects.toThrow("The answer can't be read")
  expect(isWaiting()).toBe(false)
})

test('what the service gets wrong is logged, and only that is lost', async () => {
  const {answer, answers, api, call, calls, connect, receive, types} = setUp()
  await connect()
  const fail = () => {
    throw new Error('handler')
  }
  const login = loginLoginRpcListener(
    {
      customResponseIncomingCallMap: {
        'zarnith.1.loginUi.getEmailOrUsername': async () => fail(),
        'zarnith.1.secretUi.getPassphrase': fail,
      },
      incomingCallMap: {'zarnith.1.loginUi.displayPrimaryPaperKey': fail},
    },
    api
  )
  const session = calls.at(-1)?.id
  receive('{"kind":')
  receive('{"kind":"call"}')
  answer({result: 1}, {id: 99, kind: 'call', method: '', params: {}})
  call('zarnith.1.future.thing')
  // Plain objects inherit this name, so a lookup that took inherited ones would find a function.
  call('constructor')
  call('zarnith.1.loginUi.displayPrimaryPaperKey', {}, session)
  call('zarnith.1.secretUi.getPassphrase', {}, session)
  call('zarnith.1.loginUi.getEmailOrUsername', {}, session)
  // The async handler fails through a promise, which has to settle before the entries are counted:
  // eight messages went wrong, and five errors and three warnings account for them.
  await jest.advanceTimersByTimeAsync(0)
  expect([logged.error.mock.calls.length, logged.warn.mock.calls.length]).toEqual([5, 3])
  // A prompt that nobody can answer any more is refused, so that its call ends.
  const error = {code: StatusCode.scgeneric, desc: 'handler'}
  expect(answers.map(given => given.error)).toEqual([undefined, undefined, undefined, error, error])

  call('zarnith.1.NotifySession.loggedOut')
  expect(types().at(-1)).toBe('engine-gen:zarnith1NotifySessionLoggedOut')
  answer({})
  await login
})
