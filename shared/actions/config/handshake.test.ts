/*
 * Runs the whole client against a simulated service on fake timers and checks how a start, a
 * reconnect and a login reach a usable state. Each test bends the service through `service.rules`,
 * `service.world` or `service.drop`, lets time pass with `wait`, and then compares the store with
 * the order of the actions in `seen`. The times follow from the handshake code: a second between
 * tries, and a second plus a frame before the unhurried loads.
 */
import {startClient, wait} from '@/app/testing'
import {createDaemonHandshakeWait, createStartHandshake} from '@/constants/actions/config'
import logger from '@/engine/logger'
import {listenAction} from '@/util/listener'

const bootstrapStatus = 'zarnith.1.config.getBootstrapStatus'

beforeEach(() => {
  jest.useFakeTimers()
})

/** Starts the client and notes what areas are told about the start. */
const setUp = (options?: Parameters<typeof startClient>[0]) => {
  const client = startClient(options)
  const seen: Array<string> = []
  listenAction('config:daemonHandshakeDone', () => {
    seen.push('done')
  })
  listenAction('config:loadOnStart', (_state, {payload}) => {
    seen.push(payload.phase)
  })
  listenAction('config:loggedIn', (_state, {payload}) => {
    seen.push(payload.causedByStartup ? 'loggedIn at start' : 'loggedIn')
  })
  return {...client, config: () => client.store.getState().config, seen}
}

test('a logged-in start, and a connection that drops and returns', async () => {
  const {callsOf, config, seen, service} = setUp()
  await wait(999)
  expect(config()).toMatchObject({httpSrvAddress: 'localhost:8080', username: 'alice'})
  expect(seen).toEqual(['done', 'connectedToDaemonForFirstTime', 'loggedIn at start'])
  expect(config().following.size).toBe(0)
  await wait(100)
  expect(seen.splice(0)).toContain('startupOrReloginButNotInARush')
  expect(config().following).toContain('bob')
  // The handshake has just read both.
  expect(callsOf('zarnith.1.config.getBootstrapStatus')).toHaveLength(1)
  expect(callsOf('zarnith.1.login.getConfiguredAccounts')).toHaveLength(1)

  service.drop()
  await wait()
  expect(config().daemonError?.message).toBe('Disconnected')
  await wait(3000)
  expect(config().daemonError).toBeUndefined()
  // The first connection and the login at start are announced once per client, so a second
  // handshake brings only these two.
  expect(seen).toEqual(['done', 'startupOrReloginButNotInARush'])
})

test('a logged-out start, and a login whose status can only be read the second time', async () => {
  const {config, seen, service, store} = setUp({world: 'signed-out'})
  await wait(2000)
  expect(seen.splice(0)).toEqual(['done', 'connectedToDaemonForFirstTime', 'startupOrReloginButNotInARush'])
  expect(config().configuredAccounts.map(({username}) => username)).toContain('alice')

  // The last argument is how often the call fails. The first read after the login fails,
  // readStatusAgain waits 1000 ms, and the second read succeeds.
  service.rules.fail(bootstrapStatus, 'scapinetworkerror', 'offline', 1)
  service.world.username = 'alice'
  service.world.push('zarnith.1.NotifySession.loggedIn', {signedUp: false})
  await wait()
  expect(seen).toEqual(['loggedIn', 'reloggedIn'])
  // The login already counts, but the name is unknown until the status has been read.
  expect(config()).toMatchObject({loggedIn: true, username: ''})
  await wait(1000)
  expect(config().username).toBe('alice')
  // readStatusAgain catches and logs its failures, so no banner appears for a read that succeeds
  // later.
  expect(store.getState().config.globalError).toBeUndefined()
  await wait(100)
  expect(config().following).toContain('bob')
})

test('a login whose status cannot be read ends in a new handshake', async () => {
  const {config, service} = setUp({world: 'signed-out'})
  await wait(2000)
  // Four failures use up the tries of readStatusAgain, at a second each. The handshake started
  // after that makes the fifth read, and the loads follow a second later, so about five of the six
  // seconds are needed.
  service.rules.fail(bootstrapStatus, 'scapinetworkerror', 'offline', 4)
  service.world.username = 'alice'
  service.world.push('zarnith.1.NotifySession.loggedIn', {signedUp: false})
  await wait(6000)
  expect(config().username).toBe('alice')
  expect(config().following).toContain('bob')
})

test('"Reload" tries the connection at once, and the notice stays until that is there', async () => {
  const {config, service, store} = setUp()
  await wait(2000)
  service.drop()
  await wait()
  // While the daemon error is set, this action only asks the engine to connect now. The handshake
  // itself starts when the connection is there.
  store.dispatch(createStartHandshake())
  expect(config().daemonError?.message).toBe('Disconnected')
  await wait()
  expect(config()).toMatchObject({daemonError: undefined, daemonHandshakeState: 'done'})
})

// No login or logout notice is sent here. The change shows only because the status read in the new
// handshake has another uid than the store, which leads to a reset.
test.each(['dave', ''])(
  'a service that comes back as "%s" without a word leaves nothing of alice',
  async name => {
    const {config, service, store} = setUp()
    await wait(2000)
    const hasBookClub = () => store.getState().teams.teamnames.has('bookclub')
    expect(hasBookClub()).toBe(true)
    service.world.username = name
    service.drop()
    // Shorter than the second before the unhurried loads, so the empty values come from the reset
    // and not from a fresh load.
    await wait(300)
    expect(config()).toMatchObject({daemonHandshakeState: 'done', following: new Set(), username: name})
    expect(hasBookClub()).toBe(false)
  }
)

test.each([
  [bootstrapStatus, "Can't tell who is signed in"],
  ['zarnith.1.login.getConfiguredAccounts', "Can't get accounts"],
])('%s fails until the user tries again', async (method, reason) => {
  // Signed out, because a handshake with a logged-in user goes on without the accounts.
  const {callsOf, config, seen, service, store} = setUp({world: 'signed-out'})
  service.rules.fail(method, 'scgeneric', 'broken', 4)
  await wait(5000)
  // The first try and three retries. After the fourth failure no retries are left, and the
  // handshake stays open with its reason.
  expect(callsOf(method)).toHaveLength(4)
  expect(config()).toMatchObject({daemonHandshakeFailedReason: reason, daemonHandshakeRetriesLeft: 0})
  expect(seen).toEqual([])
  store.dispatch(createStartHandshake())
  await wait()
  // Starting by hand brings back all three retries, and as the four failures are used up, this
  // handshake succeeds.
  expect(config()).toMatchObject({daemonHandshakeFailedReason: '', daemonHandshakeRetriesLeft: 3})
  expect(seen).toEqual(['done', 'connectedToDaemonForFirstTime'])
})

test('the app starts without the chat’s settings, and asks for them again with the next connection', async () => {
  const {config, service, store} = setUp()
  service.rules.fail('chat.1.local.getStaticConfig', 'scgeneric', 'broken', 1)
  await wait(2000)
  expect(config()).toMatchObject({daemonHandshakeState: 'done', username: 'alice'})
  expect(store.getState().chat2.staticConfig).toBeUndefined()
  service.drop()
  await wait(2000)
  expect(store.getState().chat2.staticConfig).toBeDefined()
})

// Versions keep handshakes apart: a wait for an old version is dropped before anything else is
// checked, while one for the current version must come while the handshake is still waiting.
test('a waiter holds the handshake, and one that comes late does no harm', async () => {
  const {config, seen, store} = setUp()
  const waiter = (increment: boolean, version: number, failedFatal = false) =>
    createDaemonHandshakeWait({
      failedFatal,
      failedReason: failedFatal ? 'old' : '',
      increment,
      name: 'a',
      version,
    })
  // Joins every handshake and never leaves by itself, so after five seconds still nothing is done.
  listenAction('config:daemonHandshake', (_state, {payload}) => waiter(true, payload.version))
  await wait(5000)
  expect(seen).toEqual([])
  const {daemonHandshakeVersion: version} = config()

  store.dispatch(createStartHandshake())
  await wait()
  // A fatal failure for the first handshake, sent during the second. It must leave no reason
  // behind in the new one.
  store.dispatch(waiter(false, version, true))
  expect(config()).toMatchObject({daemonHandshakeFailedReason: '', daemonHandshakeState: 'waitingForWaiters'})
  // The second handshake has the next version, so this releases its last waiter and the start
  // completes.
  store.dispatch(waiter(false, version + 1))
  expect(seen.splice(0)).toEqual(['done', 'connectedToDaemonForFirstTime', 'loggedIn at start'])

  const log = jest.spyOn(logger, 'error').mockImplementation()
  // The old version is ignored even though the handshake is over, because the version is compared
  // before the state.
  store.dispatch(waiter(false, version))
  expect(log).not.toHaveBeenCalled()
  // The current version passes that comparison and meets a finished handshake, which is an error.
  // The waiters stay empty all the same.
  store.dispatch(waiter(false, version + 1))
  expect(log.mock.calls.join()).toContain("Should only get a wait while we're waiting")
  expect(config()).toMatchObject({daemonHandshakeState: 'done', daemonHandshakeWaiters: new Map()})
  expect(seen).toEqual([])
})

test('a fatal failure is not tried again', async () => {
  const {callsOf, config} = setUp()
  // The waiter joins and fails fatally at once. An ordinary failure would lead to four reads of
  // the status within these five seconds, as in the test above; here there is one, and the
  // handshake stays open with its reason.
  listenAction('config:daemonHandshake', (_state, {payload: {version}}) => [
    createDaemonHandshakeWait({increment: true, name: 'a', version}),
    createDaemonHandshakeWait({
      failedFatal: true,
      failedReason: 'broken',
      increment: false,
      name: 'a',
      version,
    }),
  ])
  await wait(5000)
  expect(callsOf(bootstrapStatus)).toHaveLength(1)
  expect(config()).toMatchObject({
    daemonHandshakeFailedReason: 'broken',
    daemonHandshakeState: 'waitingForWaiters',
  })
})
