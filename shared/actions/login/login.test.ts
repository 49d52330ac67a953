/*
 * Runs logins, account switches and sign-outs against a test service and looks at the state, pages
 * and calls that they leave behind. `openLogin` starts with the login screen, or with `alice`
 * signed in when given `signed-in`. Faults are set through `service.rules` or by dropping the
 * connection. Several tests also check that nothing is left waiting, since an unfinished switch
 * would otherwise go unnoticed.
 */
import {openLogin} from '@/actions/login/testing'
import {createLogout, createLogoutAndTryToLogInAs, createSetUserSwitching} from '@/constants/actions/config'
import {createLogin} from '@/constants/actions/login'
import {createStartProvision} from '@/constants/actions/provision'
import {createRequestAutoInvite} from '@/constants/actions/signup'
import {PassphraseType, Reachable} from '@/constants/protocol/zarnith1'
import {HiddenString} from '@/util/hidden-string'
import {handlers} from '../../../service/areas'

/**
 * Without a password the login relies on the secret stored for the account.
 */
const login = (username: string, password = '') =>
  createLogin({password: new HiddenString(password), username})

beforeEach(() => {
  jest.useFakeTimers()
})

test('a wrong password and a missing network are told, and the right password signs in', async () => {
  const {go, service, state, wait} = await openLogin()
  await go(login('alice', 'wrong'))
  expect(state().login.error?.desc).toBe('Incorrect password.')
  // Fails a single call, so the same login can succeed right after it.
  service.rules.fail('zarnith.1.login.login', 'scapinetworkerror', 'dial tcp', 1)
  await go(login('alice', 'zarnith-dev'))
  expect(state().login.error?.desc).toBe('You are offline.')
  await go(login('alice', 'zarnith-dev'))
  await wait(2000)
  expect(state().config).toMatchObject({loggedIn: true, username: 'alice'})
  expect(state().login.error).toBeUndefined()
})

// The last column is the part of `config` that must hold afterwards. For `nobody` the switch
// fails, so `alice` stays signed in and the error is a global one.
test.each([
  ['has a stored secret', 'bob', {loggedIn: true, username: 'bob'}],
  ['has lost its secret', 'carol', {defaultUsername: 'carol', loggedIn: false}],
  ['does not know this phone', 'dave', {loggedIn: false}],
  ['is gone', 'nobody', {globalError: expect.any(Error), username: 'alice'}],
])('a switch to an account that %s comes to an end', async (_what, username, config) => {
  const {go, state, waiting} = await openLogin('signed-in')
  await go(createSetUserSwitching({userSwitching: true}), login(username))
  expect(state().config).toMatchObject({...config, userSwitching: false})
  expect(waiting()).toEqual([])
})

test('a stored secret that is of no use is asked for, whether the service refuses it or complains of it', async () => {
  const {go, service, state} = await openLogin()
  // The first way: the call itself is refused with the text that `callLogin` knows, and no
  // question is asked.
  service.rules.fail('zarnith.1.login.login', 'scgeneric', 'passphrase cannot be empty', 1)
  await go(login('bob'))
  expect(state().login).toEqual({withoutSecret: 'bob'})

  const answer = jest.fn()
  const refused = jest.spyOn(handlers, 'zarnith.1.login.login')
  refused.mockImplementation(async (_params, _world, {ask}) => {
    const texts = {cancelLabel: '', prompt: '', submitLabel: '', windowTitle: ''}
    // The second way: the very first question carries a complaint, though the user has typed
    // nothing yet. That complaint must not be shown as a wrong password.
    const pinentry = {...texts, retryLabel: 'The stored one is wrong.', type: PassphraseType.passPhrase}
    answer((await ask('zarnith.1.secretUi.getPassphrase', {pinentry})).passphrase)
  })
  await go(login('alice'))
  expect(state().login).toEqual({withoutSecret: 'alice'})
  await go(login('alice', 'zarnith-dev'))
  refused.mockRestore()
  // One answer from two logins: the first was refused for want of a password, so `ask` threw
  // before `answer` was reached. The second gave the typed password in spite of the complaint.
  expect(answer.mock.calls).toEqual([['zarnith-dev']])
})

test.each([
  ['sign-in', 'signed-out', 'before'],
  ['sign-in', 'signed-out', 'after'],
  ['change of user', 'signed-in', 'before'],
  ['change of user', 'signed-in', 'after'],
] as const)(
  'a %s has worked when only its answer is lost (%s, cut off %s the notice)',
  async (_what, world, when) => {
    const {go, line, service, state, wait, waiting} = await openLogin(world)
    // An hour is far beyond the test's waits, so the login's own answer never arrives in time.
    service.rules.hold('zarnith.1.login.login', 3_600_000, 1)
    // In the `before` rows the line hears nothing while the login takes effect, so the notice is
    // missed too and the app has to find out after the cut.
    line.isDeaf = when === 'before'
    const password = world === 'signed-out' ? 'zarnith-dev' : ''
    await go(createSetUserSwitching({userSwitching: !password}), login('bob', password))
    await wait(100)
    line.isDeaf = false
    // Cuts the held call off. The error must not reach the user, because the login itself has
    // worked.
    service.drop()
    await wait(3000)
    expect(state().config).toMatchObject({loggedIn: true, username: 'bob', userSwitching: false})
    expect([state().config.globalError, state().login.error]).toEqual([undefined, undefined])
    expect(waiting()).toEqual([])
  }
)

test('a network that comes back meanwhile does not end a change of user', async () => {
  const {go, service, state, wait} = await openLogin('signed-in')
  const tell = (reachable: Reachable) =>
    service.world.push('zarnith.1.reachability.reachabilityChanged', {reachability: {reachable}})
  service.rules.hold('zarnith.1.remote.login', 5000, 1)
  await go(createSetUserSwitching({userSwitching: true}), login('bob'))
  tell(Reachable.no)
  tell(Reachable.yes)
  await wait(1000)
  // One second in, the login is still held and the old user is still there. The network's return
  // must neither finish the switch nor call it off; the next wait passes the 5000 ms.
  expect(state().config).toMatchObject({username: 'alice', userSwitching: true})
  await wait(5000)
  expect(state().config).toMatchObject({username: 'bob', userSwitching: false})
})

test.each([
  login('bob'),
  createLogout(),
  createLogoutAndTryToLogInAs({username: 'bob'}),
  createRequestAutoInvite(),
  createStartProvision(),
])(
  'nobody leaves without a connection, or the next would send what has yet to go out: $type',
  async action => {
    const {callsOf, go, service, state, wait} = await openLogin('signed-in')
    service.drop()
    await wait()
    await go(action)
    expect(state().config.globalError?.message).toMatch(/^The connection to the service was lost/)
    // Long enough for a call that was merely put off until the connection is back to show itself.
    await wait(15_000)
    expect(state().config.username).toBe('alice')
    // The user being unchanged isn't enough: neither a login nor a logout may have been sent at
    // all.
    for (const change of ['login', 'logout']) expect(callsOf(`zarnith.1.login.${change}`)).toEqual([])
  }
)

test('a login on a phone that has to join the account first goes on above the login screen', async () => {
  const {go, pages} = await openLogin()
  await go(login('dave'))
  // The service's question about joining makes `callLogin` return `notProvisioned`, and the
  // listener passes the name on, so the user isn't asked for it again.
  expect(pages()).toEqual(['selectOtherDevice'])
})

test('adding an account signs the user out and asks for the name', async () => {
  const {callsOf, go, pages, state} = await openLogin('signed-in')
  await go(createStartProvision({initUsername: 'dave'}))
  // `keepSecrets` is what lets the account that was left be signed in again without its password.
  expect(callsOf('zarnith.1.login.logout')).toEqual([{force: false, keepSecrets: true}])
  expect(pages()).toEqual(['username'])
  expect(state().provision.initialUsername).toBe('dave')
})
