import {openLogin} from '@/actions/login/testing'
import {createCheckDevicename, createCheckUsername, createRequestAutoInvite} from '@/constants/actions/signup'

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
