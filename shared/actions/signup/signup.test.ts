import {openLogin} from '@/actions/login/testing'
import {createCheckDevicename, createCheckUsername, createRequestAutoInvite} from '@/constants/actions/signup'
import {noEmail} from '@/constants/signup'

beforeEach(() => {
  jest.useFakeTimers()
})

test('no failure on the way keeps a user from signing up', async () => {
  const {go, pages, service, state, wait} = await openLogin('first-start')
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

test('a newcomer is welcomed also when the answer to the sign-up was lost', async () => {
  const {go, service, state, wait} = await openLogin('first-start')
  await go(createRequestAutoInvite(), createCheckUsername({username: 'newcomer'}))
  service.rules.hold('zarnith.1.signup.signup', 60_000, 1)
  await go(createCheckDevicename({devicename: 'Phone 1'}))
  service.drop()
  await wait(5000)
  expect(state().signup.justSignedUpEmail).toBe(noEmail)
})
