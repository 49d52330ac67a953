/*
 * Plays whole sign-ups against a simulated service, from the first start of the app to the
 * signed-in state. The service's rules make single calls fail, hang or lose their answer, and fake
 * timers let the long waits pass at once.
 */
import {openLogin} from '@/actions/login/testing'
import {
  createCheckDevicename,
  createCheckUsername,
  createGoBackAndClearErrors,
  createRequestAutoInvite,
} from '@/constants/actions/signup'
import {noEmail, waitingKey} from '@/constants/signup'

beforeEach(() => {
  jest.useFakeTimers()
})

test('no failure on the way keeps a user from signing up', async () => {
  const {go, pages, service, state, wait} = await openLogin('first-start')
  // Only one request fails, so the same action sent again gets its code and leads on to the
  // username page.
  service.rules.fail('zarnith.1.signup.getInvitationCode', 'scapinetworkerror', 'dial tcp', 1)
  await go(createRequestAutoInvite())
  expect(state().signup.inviteCodeError).toBe('You are offline.')
  await go(createRequestAutoInvite(), createCheckUsername({username: 'alice'}))
  expect(state().signup.usernameTaken).toBe('alice')
  expect(pages()).toEqual(['signupEnterUsername'])
  await go(createCheckUsername({username: 'newcomer'}), createCheckDevicename({devicename: 'Phone 1'}))
  await wait(2000)
  expect(state().config).toMatchObject({loggedIn: true, username: 'newcomer'})
  expect(service.world.users.get('newcomer')?.hasRandomPassword).toBe(true)
})

test('a device name is not called invalid because the service could not be asked', async () => {
  const {go, service, state, wait} = await openLogin('first-start')
  await go(createRequestAutoInvite(), createCheckUsername({username: 'newcomer'}))
  // The status is held for 60 seconds and the test waits only 12 after the drop, so the device
  // name is checked while that answer is still out.
  service.rules.hold('zarnith.1.config.getBootstrapStatus', 60_000, 1)
  service.drop()
  await wait(1000)
  await go(createCheckDevicename({devicename: 'Phone 1'}))
  await wait(11_000)
  expect(state().signup.devicenameError).toBe('The connection to the service was lost.')
})

test('a newcomer is welcomed also when the answer to the sign-up was lost', async () => {
  const {go, service, state, wait} = await openLogin('first-start')
  await go(createRequestAutoInvite(), createCheckUsername({username: 'newcomer'}))
  // The answer would take 60 seconds and the test waits 5 after the drop. The sign-up can
  // therefore succeed only by finding out afterwards who is signed in.
  service.rules.hold('zarnith.1.signup.signup', 60_000, 1)
  await go(createCheckDevicename({devicename: 'Phone 1'}))
  service.drop()
  await wait(5000)
  expect(state().signup.justSignedUpEmail).toBe(noEmail)
})

test('whoever leaves a sign-up that never ends can make another', async () => {
  const {go, service, state, wait, waiting} = await openLogin('first-start')
  const method = 'zarnith.1.signup.signup'
  await go(createRequestAutoInvite(), createCheckUsername({username: 'newcomer'}))
  // An hour's delay stands for a call that never ends. Going back has to free the waiting key
  // without any answer from the service.
  service.rules.delays.set(method, 3_600_000)
  await go(createCheckDevicename({devicename: 'Phone 1'}))
  expect(waiting()).toEqual([waitingKey])
  await go(createGoBackAndClearErrors())
  expect(waiting()).toEqual([])
  service.rules.delays.delete(method)
  // Had the abandoned flow still counted as running, this second device name would start no
  // sign-up.
  await go(createCheckUsername({username: 'latecomer'}), createCheckDevicename({devicename: 'Phone 1'}))
  await wait(5000)
  expect(state().config.username).toBe('latecomer')
})
