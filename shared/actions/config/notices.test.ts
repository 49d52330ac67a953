/*
 * Starts the client against a simulated service and checks how the store follows what the service
 * reports: the theme, lost connections, reachability, release notes and versions that are too old.
 * Most tests shape the service's answers before time moves, then send one action or let time pass,
 * and compare the store or the number of calls.
 */
import {startClient, wait} from '@/app/testing'
import {createPushState, createUpdateReachable} from '@/constants/actions/brenik'
import {createGlobalError, createSetDarkModePreference} from '@/constants/actions/config'
import {Reachable, UpdateInfoStatus2} from '@/constants/protocol/zarnith1'
import {convertToRPCError} from '@/engine/errors'
import {getStats} from '@/engine/rpc-stats'
import {errors} from '@/engine/transport'
import {isDarkMode} from '@/styles'

beforeEach(() => {
  jest.useFakeTimers()
})

const started = async (prepare?: (client: ReturnType<typeof startClient>) => void) => {
  const client = startClient()
  // Runs before any fake time has passed, so rules and saved values are there for the handshake.
  // The two seconds after it also cover the unhurried loads.
  prepare?.(client)
  await wait(2000)
  return {...client, config: () => client.store.getState().config}
}

test('the theme comes from the service and goes back there', async () => {
  const {config, service, store} = await started(({service: {world}}) => {
    world.gui.set('ui.darkMode', {s: 'alwaysDark'})
  })
  expect(config().darkModePreference).toBe('alwaysDark')
  expect(isDarkMode()).toBe(true)
  store.dispatch(createSetDarkModePreference({preference: 'alwaysLight'}))
  // The theme changes with the dispatch itself; only saving it at the service needs the wait
  // below.
  expect(isDarkMode()).toBe(false)
  await wait()
  expect(service.world.gui.get('ui.darkMode')).toMatchObject({s: 'alwaysLight'})
})

test('a lost connection that something has failed on is counted', async () => {
  const {store} = await started()
  // Compared with the count before, as the test relies on the difference and not on a fresh
  // counter.
  const {eof} = getStats()
  const lost = convertToRPCError({code: errors.EOF, desc: errors.msg[errors.EOF] ?? ''}, '')
  store.dispatch(createGlobalError({globalError: lost}))
  expect(getStats().eof).toBe(eof + 1)
})

test('the status is read again once the servers are back', async () => {
  const {callsOf, store} = await started()
  const reads = () => callsOf('zarnith.1.config.getBootstrapStatus').length
  const before = reads()
  const report = async (reachable: Reachable) => {
    store.dispatch(createUpdateReachable({reachable}))
    await wait()
  }
  // The servers were already reachable, so this is no return and nothing is read. Only the step
  // from no to yes counts, and the second yes adds nothing: one read in all.
  await report(Reachable.yes)
  expect(reads()).toBe(before)
  await report(Reachable.no)
  await report(Reachable.yes)
  await report(Reachable.yes)
  expect(reads()).toBe(before + 1)
})

test('whom the user follows is asked again once the servers are back, if they were away at the start', async () => {
  const {config, store} = await started(({service: {rules}}) => {
    rules.answers.set('zarnith.1.reachability.startReachability', {reachable: Reachable.no})
    // Fails once, so the first request leaves the list empty and the one after the return fills
    // it.
    rules.fail('zarnith.1.config.requestFollowingAndUnverifiedFollowers', 'scapinetworkerror', 'away', 1)
  })
  expect(config().following.size).toBe(0)
  store.dispatch(createUpdateReachable({reachable: Reachable.yes}))
  await wait()
  expect(config().following.size).toBeGreaterThan(0)
})

// An item without text and a missing item both end at the lowest version.
test.each([
  ['6.1.0', '6.1.0'],
  ['', '0.0.0'],
  [undefined, '0.0.0'],
])('release notes seen: %p', async (text, version) => {
  const {config, store} = await started()
  const item = {body: new TextEncoder().encode(text), category: 'whatsNewLastSeenVersion'}
  store.dispatch(createPushState({reason: '', state: text === undefined ? [] : [{item, md: {msgID: 'a'}}]}))
  expect(config().whatsNewLastSeenVersion).toBe(version)
})

test('a version that may no longer be used is found out after a minute', async () => {
  const {config} = await started(({service: {rules}}) => {
    rules.answers.set('zarnith.1.config.getUpdateInfo2', {
      critical: {message: 'Too old'},
      status: UpdateInfoStatus2.critical,
    })
  })
  // Two seconds after the start the answer is still open; the minute that follows brings it.
  expect(config().appOutOfDateStatus).toBe('checking')
  await wait(60_000)
  expect(config()).toMatchObject({appOutOfDateMessage: 'Too old', appOutOfDateStatus: 'critical'})
})
