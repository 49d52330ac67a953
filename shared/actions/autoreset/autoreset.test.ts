/*
 * Runs the account reset through the client against the test service, from the login page to the
 * final question. openLastStep brings dave to that question, and the tests then vary his answer or
 * make the service fail. Another test covers the cancelling of a pending reset by a signed-in
 * user.
 */
import {openLogin} from '@/actions/login/testing'
import {createCancelReset, createResetAccount, createStartAccountReset} from '@/constants/actions/autoreset'
import {createSubmitResetPrompt} from '@/constants/actions/recover-password'
import {createNavigateUp} from '@/constants/actions/route-tree'
import {ResetPromptResponse} from '@/constants/protocol/zarnith1'
import {HiddenString} from '@/util/hidden-string'

const withPassword = () => createResetAccount({password: new HiddenString('zarnith-dev')})
const answer = (name: 'cancelReset' | 'confirmReset' | 'nothing') =>
  createSubmitResetPrompt({action: ResetPromptResponse[name]})

// The timers must be fake before the client is opened, as the tests skip waiting times of seconds
// with wait.
beforeEach(() => {
  jest.useFakeTimers()
})

const openLastStep = async () => {
  const client = await openLogin()
  const {go, pages, service, state, wait} = client
  await go(createStartAccountReset({skipPassword: false, username: 'dave'}), withPassword())
  // A precision of -3.1 allows a difference of 10^3.1 / 2, about 629 ms, around 10,500.
  expect(state().autoreset.endTime - Date.now()).toBeCloseTo(10_500, -3.1)
  await wait(11_000)
  // The first password only started the waiting time. Sent again after it, the same password leads
  // to the final question.
  await go(withPassword())
  expect(pages()).toEqual(['resetConfirm'])
  const {byUser, resets} = service.world.devices
  return {
    ...client,
    // A function, so that each test reads the account after its action and not as it was here.
    account: () => ({isPending: resets.has('dave'), isReset: !!byUser.get('dave')?.[0]?.revoked}),
  }
}

// Cancelling and closing both leave the account as it was, but only cancelling removes the pending
// reset.
test.each([
  ['confirms', answer('confirmReset'), ['username'], {isPending: false, isReset: true}],
  ['cancels', answer('cancelReset'), [], {isPending: false, isReset: false}],
  ['closes', answer('nothing'), [], {isPending: true, isReset: false}],
  ['goes back', createNavigateUp(), [], {isPending: true, isReset: false}],
])('a user who %s at the last step', async (_what, action, shown, expected) => {
  const {account, go, pages, waiting} = await openLastStep()
  await go(action)
  expect([pages(), account(), waiting()]).toEqual([shown, expected, []])
})

test('a last step that fails is no success, and can be taken again', async () => {
  const {go, pages, service, state, wait, waiting} = await openLastStep()
  // The delay keeps the call open long enough to see its waiting key.
  service.rules.delays.set('zarnith.1.remote.finishReset', 500)
  service.rules.fail('zarnith.1.remote.finishReset', 'scgeneric', 'Not now', 1)
  await go(answer('confirmReset'))
  expect(waiting()).toContain('autoreset:ActuallyResetWaitingKey')
  await wait(500)
  expect([pages(), state().autoreset.error, waiting()]).toEqual([['resetConfirm'], 'Not now.', []])
  // The failure ended the flow, so the first answer only brings back the password page. The
  // password then raises the question anew, and the second answer settles it.
  await go(answer('confirmReset'), withPassword(), answer('confirmReset'))
  await wait(500)
  expect(pages()).toEqual(['username'])
})

// Having no session is passed over silently and the reset stays active, whereas scnotfound counts
// as cancelled.
test.each([
  ['scgeneric', {active: true, error: 'No.'}],
  ['scnosession', {active: true, error: ''}],
  ['scnotfound', {active: false, error: ''}],
] as const)('the cancelling of a pending reset is answered with %s', async (status, expected) => {
  const {go, service, state, wait} = await openLogin('signed-in')
  await service.act('alice', 'zarnith.1.account.enterResetPipeline', {
    passphrase: 'zarnith-dev',
    usernameOrEmail: 'alice',
  })
  await wait()
  service.rules.fail('zarnith.1.account.cancelReset', status, 'No', 1)
  await go(createCancelReset())
  expect(state().autoreset).toMatchObject(expected)
})
