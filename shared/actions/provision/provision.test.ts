/*
 * Plays provisioning through the app's own actions against a simulated service, and checks pages,
 * state and waiting keys. Each test opens a client of its own, dispatches what a user would do and
 * moves the fake clock with `wait` where the other device or a slow call needs time. The waiting
 * keys are compared along with the pages, because a key left behind would block a page that
 * otherwise looks right.
 */
import {openLogin} from '@/actions/login/testing'
import {
  createAddNewDevice,
  createBackToDeviceList,
  createForgotUsername,
  createStartProvision,
  createSubmitDeviceName,
  createSubmitDeviceSelect,
  createSubmitGPGMethod,
  createSubmitGPGSignOK,
  createSubmitPassword,
  createSubmitTextCode,
  createSubmitUsername,
} from '@/constants/actions/provision'
import {createStartRecoverPassword} from '@/constants/actions/recover-password'
import {createNavigateUp} from '@/constants/actions/route-tree'
import {getModalStack} from '@/router-v2/navigation'
import {HiddenString} from '@/util/hidden-string'
import {otherPhrase} from '../../../service/login/exchange'

const login = 'zarnith.1.login.login'
const code = (phrase: string) => createSubmitTextCode({phrase: new HiddenString(phrase)})

// Delays of up to ten seconds are played without real time passing, and the tests below decide
// exactly when they are over.
beforeEach(() => {
  jest.useFakeTimers()
})

/**
 * Signs in as far as the code page. The device matters: the tests with 'work laptop' rely on it
 * reading the phrase by itself after a while, those with 'spare phone' on nothing happening until
 * the user acts.
 */
const openCodePage = async (device: string) => {
  const client = await openLogin()
  await client.go(
    createStartProvision(),
    createSubmitUsername({username: 'dave'}),
    createSubmitDeviceSelect({id: client.deviceID('dave', device)}),
    createSubmitDeviceName({name: 'new phone'})
  )
  expect(client.pages()).toEqual(['codePage'])
  return client
}

test('a phrase may be typed again, with any marks between its words, and is not kept', async () => {
  const {go, state, waiting} = await openCodePage('spare phone')
  await go(code('?!'))
  expect(state().provision.error.stringValue()).toBe('That is not the code of the other device.')
  // For a phrase 'a b' this types ' a,' and 'b.' on two lines, which must count as the same words.
  await go(code(` ${otherPhrase.replaceAll(' ', ',\n')}.`))
  expect(state().config).toMatchObject({deviceName: 'new phone', username: 'dave'})
  // The typed code is a secret, so it must be gone from the store after success.
  expect(state().provision.codePageIncomingTextCode.stringValue()).toBe('')
  expect(waiting()).toEqual([])
})

test('the page waits once the other device has read the phrase, and a failure after that is shown', async () => {
  const {pages, service, state, wait, waiting} = await openCodePage('work laptop')
  // The first wait has to end within this delay of 1000 ms: 8500 ms is enough for the phrase to be
  // read but too short for the failure, which has come by 9500 ms.
  service.rules.delays.set('zarnith.1.remote.addDevice', 1000)
  service.rules.fail('zarnith.1.remote.addDevice', 'scgeneric', 'kex canceled by caller', 1)
  expect(waiting()).toEqual([])
  await wait(8500)
  expect(waiting()).toEqual(['provision:waiting'])
  await wait(1000)
  expect(pages()).toEqual(['error'])
  expect(state().provision.finalError?.desc).toBe('kex canceled by caller')
  expect(waiting()).toEqual([])
})

test('a name that is asked for after the exchange can be given', async () => {
  const {deviceID, go, pages, service, state, wait, waiting} = await openLogin()
  // Makes the service ask for the name after the exchange, when the page is already waiting.
  service.world.devices.namesLast = true
  await go(
    createStartProvision(),
    createSubmitUsername({username: 'dave'}),
    createSubmitDeviceSelect({id: deviceID('dave', 'work laptop')})
  )
  await wait(8500)
  // The empty list is the point: the question for the name has to end the waiting state that the
  // exchange began.
  expect([pages(), waiting()]).toEqual([['setPublicName'], []])
  await go(createSubmitDeviceName({name: 'new phone'}))
  expect(state().config.username).toBe('dave')
})

const importKey = createSubmitGPGMethod({exportKey: true})

// Each row has the answers given on the PGP page and the pages left on view afterwards. Refusing
// to sign after a failed import ends in the error page, while going back ends the attempt without
// one.
test.each([
  ['signs with it', [createSubmitGPGMethod({exportKey: false})], ['setPublicName']],
  ['signs after a failed import', [importKey, createSubmitGPGSignOK({accepted: true})], ['setPublicName']],
  ['gives up after a failed import', [importKey, createSubmitGPGSignOK({accepted: false})], ['error']],
  ['goes back', [importKey, createNavigateUp()], []],
])('a user with a PGP key %s', async (_what, answers, shown) => {
  const {go, pages, waiting} = await openLogin()
  await go(createStartProvision(), createSubmitUsername({username: 'zoe'}))
  expect(pages()).toEqual(['gpgSign'])
  await go(...answers)
  expect([pages(), waiting()]).toEqual([shown, []])
})

test('leaving the page ends the attempt, although the other device would go on', async () => {
  const {go, pages, state, wait, waiting} = await openCodePage('work laptop')
  await go(createNavigateUp())
  // Longer than the 8500 ms after which this device has read the phrase in the tests above, so an
  // attempt still alive would show itself.
  await wait(10_000)
  expect([pages(), waiting(), state().config.loggedIn]).toEqual([[], [], false])
})

test('"Back to list" begins anew on the same spot', async () => {
  const {deviceID, go, pages} = await openCodePage('spare phone')
  await go(createBackToDeviceList({username: 'dave'}))
  expect(pages()).toEqual(['selectOtherDevice'])
  // The unknown ID must leave the question open, or the second choice would find nothing to
  // answer.
  await go(
    createSubmitDeviceSelect({id: 'unknown'}),
    createSubmitDeviceSelect({id: deviceID('dave', 'garage blue')})
  )
  expect(pages()).toEqual(['paperkey'])
})

test('a slow attempt that the user has left neither opens its page nor holds up the next one', async () => {
  const {go, pages, service, wait, waiting} = await openLogin()
  // Holds back just the first login. The second has its page after 2000 ms, so it doesn't wait for
  // the first; after 12,000 ms in all, the first has been let go and must still change nothing.
  service.rules.hold(login, 10_000, 1)
  await go(createStartProvision(), createSubmitUsername({username: 'dave'}), createNavigateUp())
  expect(waiting()).toEqual([])
  await go(createStartProvision(), createSubmitUsername({username: 'erin'}))
  await wait(2000)
  expect(pages()).toEqual(['password'])
  await wait(10_000)
  expect([pages(), waiting()]).toEqual([['password'], []])
})

test('the password page works after the user has come back from "Forgot password?"', async () => {
  const {go, pages} = await openLogin()
  await go(
    createStartProvision(),
    createSubmitUsername({username: 'erin'}),
    createStartRecoverPassword({abortProvisioning: true, username: 'erin'})
  )
  expect(pages()).toEqual(['password', 'recoverPasswordDeviceSelector'])
  // No call is running any more when the password is submitted. It therefore starts a new one with
  // the stored username and the password given ahead, which is why the next page asks for the name
  // and not for the password again.
  await go(createNavigateUp(), createSubmitPassword({password: new HiddenString('zarnith-dev')}))
  expect(pages()).toEqual(['setPublicName'])
})

test('a device of an unknown kind is left out of the list', async () => {
  const {go, service, state} = await openLogin()
  // If the user had no devices, the change would go to a throwaway object and the expectation
  // below would fail.
  Object.assign(service.world.devices.byUser.get('dave')?.[0] ?? {}, {type: 'server'})
  await go(createStartProvision(), createSubmitUsername({username: 'dave'}))
  expect(state().provision.devices.map(({name}) => name)).toEqual(['garage blue', 'spare phone'])
})

test('a signed-in phone adds a computer', async () => {
  const {go, pages, service} = await openLogin('signed-in')
  await go(createAddNewDevice({otherDeviceType: 'desktop'}))
  expect(getModalStack().map(({name}) => name)).toEqual(['codePage'])
  await go(code(otherPhrase))
  expect(pages().at(-1)).toBe('settingsTabs.devicesTab')
  expect(service.world.devices.byUser.get('alice')?.at(-1)).toMatchObject({
    name: 'computer 5',
    type: 'desktop',
  })
})

// The phone row also checks that the error speaks of a phone number, which the listener has to
// pass on when no email is given.
test.each([
  [{email: 'dave@iyer.example'}, 'success'],
  [{email: 'dave'}, "That doesn't look like a valid email address. Try again?"],
  [{phone: '+12125550199'}, "We couldn't find an account with that phone number. Try again?"],
])('a forgotten username is asked for with %j', async (given, result) => {
  const {go, state} = await openLogin()
  await go(createForgotUsername(given))
  expect(state().provision.forgotUsernameResult).toBe(result)
})
