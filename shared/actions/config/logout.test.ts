/*
 * Signs a user out in a running client and checks what the service is asked and what the store
 * keeps. A plain logout asks whether it is allowed, opens a handshake for the areas and calls the
 * service when the last waiter has left; switching accounts takes a shorter way without that
 * handshake. The other tests cut the connection or make a call fail, and expect the user to stay
 * signed in and to see an error.
 */
import {openClient, wait, watchActions} from '@/app/testing'
import {
  createLogout,
  createLogoutAndTryToLogInAs,
  createLogoutHandshakeWait,
  createMobileAppState,
} from '@/constants/actions/config'
import {listenAction} from '@/util/listener'

const logout = 'zarnith.1.login.logout'

beforeEach(() => {
  jest.useFakeTimers()
})

const signedIn = async () => {
  const client = await openClient()
  return {...client, config: () => client.store.getState().config}
}

test('signing out waits for the areas, calls the service once and forgets the user', async () => {
  const {callsOf, config, store} = await signedIn()
  const deleteToken = (increment: boolean, version: number) =>
    createLogoutHandshakeWait({increment, name: 'push:deleteToken', version})
  // Joins both handshakes, so each version has a waiter that only this test releases.
  listenAction('config:logoutHandshake', (_state, {payload}) => deleteToken(true, payload.version))

  // The second tap opens a second handshake, which is the one that counts.
  store.dispatch(createLogout())
  store.dispatch(createLogout())
  await wait(1000)
  const version = config().logoutHandshakeVersion
  // Belongs to the first tap, so it is ignored and the service is not called yet.
  store.dispatch(deleteToken(false, version - 1))
  expect(callsOf(logout)).toEqual([])
  store.dispatch(deleteToken(false, version))
  await wait()
  expect(callsOf(logout)).toEqual([{force: false, keepSecrets: false}])
  // The reset after the logout forgets the server's address. That it is here shows that the status
  // was read again.
  expect(config()).toMatchObject({
    defaultUsername: 'alice',
    following: new Set(),
    httpSrvAddress: 'localhost:8080',
    loggedIn: false,
    username: '',
  })

  // Whoever signs in next stays signed in.
  store.dispatch(deleteToken(false, version - 1))
  // Joining and leaving again empties the waiters of the same version a second time. The service
  // has already been called for that version, so it isn't called again.
  store.dispatch(deleteToken(true, version))
  store.dispatch(deleteToken(false, version))
  await wait()
  expect(callsOf(logout)).toHaveLength(1)
})

test('nobody is signed out once the connection is back, after it was lost while the areas finished', async () => {
  const {callsOf, config, service, store} = await signedIn()
  service.rules.hold('zarnith.1.apiserver.delete', 60_000)
  // Keeps the handshake of the new connection open for 15 seconds, longer than the ten after which
  // a silent push server no longer holds up the logout.
  service.rules.hold('zarnith.1.config.getBootstrapStatus', 15_000)
  store.dispatch(createLogout())
  await wait(100)
  service.drop()
  await wait(30_000)
  expect(config().globalError?.message).toMatch(/^The connection to the service was lost/)
  expect(callsOf(logout)).toEqual([])
  expect(config().username).toBe('alice')
})

test.each([
  ['ten seconds later', undefined, 10_100],
  ['at once while the app is put away, where no timer runs', 0, 0],
])('although the push server is silent, the user is out %s', async (_when, putAwayAfter, ms) => {
  const {config, service, store} = await signedIn()
  service.rules.hold('zarnith.1.apiserver.delete')
  store.dispatch(createLogout())
  await wait(putAwayAfter)
  // Compared with undefined because 0 is a valid time here and would count as false.
  if (putAwayAfter !== undefined) store.dispatch(createMobileAppState({nextAppState: 'background'}))
  await wait(ms)
  expect(config().loggedIn).toBe(false)
})

test('who would lose access by signing out is sent to the password settings', async () => {
  const {callsOf, service, store} = await signedIn()
  service.rules.answers.set('zarnith.1.user.canLogout', {canLogout: false})
  const seen = watchActions('config:logoutHandshake', 'route-tree:navigateAppend')
  store.dispatch(createLogout())
  await wait(100)
  // The password settings open instead of a logout handshake, so no area begins to clean up for a
  // user who stays.
  expect(seen).toEqual(['route-tree:navigateAppend'])
  expect(callsOf(logout)).toEqual([])
})

test.each([
  ['zarnith.1.user.canLogout', createLogout()],
  [logout, createLogout()],
  [logout, createLogoutAndTryToLogInAs({username: 'bob'})],
])('when %s fails the user learns of it', async (method, action) => {
  const {config, service, store} = await signedIn()
  service.rules.fail(method, 'scgeneric', 'broken', 1)
  store.dispatch(action)
  await wait(100)
  // The other name is offered only after a successful sign-out, so bob doesn't replace alice here.
  expect(config()).toMatchObject({defaultUsername: 'alice', loggedIn: true})
  expect(config().globalError?.message).toBe('broken')
})

test('a wish that is cut off with the connection does not fail in silence', async () => {
  const {config, service, store} = await signedIn()
  // Keeps the call unanswered, so the connection drops in the middle of it.
  service.rules.delays.set(logout, 5000)
  store.dispatch(createLogoutAndTryToLogInAs({username: 'bob'}))
  await wait(100)
  service.drop()
  await wait(1000)
  expect(config().globalError?.message).toMatch('The connection was lost')
})

test('switching accounts keeps the secrets and offers the other account', async () => {
  const {callsOf, config, store} = await signedIn()
  store.dispatch(createLogoutAndTryToLogInAs({username: 'bob'}))
  await wait(100)
  expect(callsOf(logout)).toEqual([{force: false, keepSecrets: true}])
  // The default name is set once signing out has succeeded.
  expect(config()).toMatchObject({defaultUsername: 'bob', loggedIn: false, username: ''})
})
