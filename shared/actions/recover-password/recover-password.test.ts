/*
 * Plays recoveries through the pages against a service in memory, with users whose accounts lead
 * different ways: alice without a device ends at an account reset, carol at a link. `go` sends
 * actions one after the other, and `pages` tells what is open. The later tests cut the connection
 * or change the service's data mid-call, and check that neither a dead page nor a waiting key
 * remains.
 */
import {openLogin} from '@/actions/login/testing'
import {
  createRestartRecovery,
  createStartRecoverPassword,
  createSubmitDeviceSelect,
  createSubmitPaperKey,
  createSubmitPassword,
  createSubmitResetPassword,
} from '@/constants/actions/recover-password'
import {createNavigateUp} from '@/constants/actions/route-tree'
import {ResetPromptResponse} from '@/constants/protocol/zarnith1'
import {getModalStack, getVisibleScreen} from '@/router-v2/navigation'
import {HiddenString} from '@/util/hidden-string'
import {seededPaperKey} from '../../../service/devices/seed'

const start = (username: string) => createStartRecoverPassword({username})
/**
 * The empty id stands for a user who has none of the listed devices.
 */
const haveNone = createSubmitDeviceSelect({id: ''})
const sendLink = createSubmitResetPassword({action: ResetPromptResponse.confirmReset})

beforeEach(() => {
  jest.useFakeTimers()
})

test('every page of a recovery leads back to a list that works', async () => {
  const {deviceID, go, pages, state} = await openLogin()
  const pick = (name: string) => createSubmitDeviceSelect({id: deviceID('alice', name)})
  // The unknown id must leave the list waiting; if it used up the question, the pick after it
  // would lead nowhere.
  await go(start('alice'), createSubmitDeviceSelect({id: 'unknown'}), pick('work laptop'))
  expect(pages()).toEqual(['recoverPasswordExplainDevice'])
  // The restart has to bring a new list, as the first one was answered by the pick before.
  await go(createRestartRecovery(), pick('garage blue'))
  expect(pages()).toEqual(['recoverPasswordPaperKey'])
  await go(createRestartRecovery(), haveNone)
  expect(pages()).toEqual(['recoverPasswordPromptResetAccount'])
  expect(state().autoreset).toMatchObject({skipPassword: true, username: 'alice'})
  await go(createRestartRecovery())
  expect(pages()).toEqual(['recoverPasswordDeviceSelector'])
})

test('a link is said to be sent only when it is, and its page leaves no dead list behind', async () => {
  const {go, pages, service, state} = await openLogin()
  const outcome = () => [pages(), state().recoverPassword.resetEmailSent]
  await go(start('carol'), haveNone)
  expect(pages()).toEqual(['recoverPasswordPromptResetPassword'])
  // The page is left first, so the submission after it finds no question to answer and no mail may
  // be reported.
  await go(createNavigateUp(), sendLink)
  expect(outcome()).toEqual([[], false])

  // Fails one time only, so the last attempt of this test goes through.
  service.rules.fail('zarnith.1.remote.sendResetLink', 'scgeneric', 'No mail today', 1)
  await go(start('carol'), haveNone, sendLink)
  expect(outcome()).toEqual([['recoverPasswordError'], false])
  await go(createNavigateUp(), start('carol'), haveNone, sendLink)
  expect(outcome()).toEqual([[], true])
})

test('a service that signs the user in before it asks for the new password is answered all the same', async () => {
  const {deviceID, go, service, wait} = await openLogin()
  await go(start('bob'), createSubmitDeviceSelect({id: deviceID('bob', 'garage blue')}))
  // Signs bob in behind the client's back while the paper key page is waiting.
  service.act('bob', 'zarnith.1.login.login', {username: 'bob'})
  await wait()
  await go(createSubmitPaperKey({paperKey: new HiddenString(seededPaperKey)}))
  // The client is signed in by now, so the page must be found among the modals.
  expect(getModalStack().map(({name}) => name)).toEqual(['recoverPasswordSetPassword'])
  await go(createSubmitPassword({password: new HiddenString('a new password')}))
  expect(service.world.users.get('bob')?.password).toBe('a new password')
})

test('a device of an unknown kind ends the recovery, and the user is told', async () => {
  const {go, pages, service, waiting} = await openLogin()
  // Changes the stored device itself, so the list sent to the client holds a kind it can't
  // convert, and the prompt throws.
  Object.assign(service.world.devices.byUser.get('alice')?.[0] ?? {}, {type: 'server'})
  await go(start('alice'))
  expect([pages(), waiting()]).toEqual([['recoverPasswordError'], []])
})

test('a lost connection leaves the page as it is, and sending it again goes on from there', async () => {
  const {deviceID, go, service, state, wait, waiting} = await openLogin()
  const sendKey = (words: string) => go(createSubmitPaperKey({paperKey: new HiddenString(words)}))
  const page = () => getVisibleScreen()?.name
  const cut = async () => {
    service.drop()
    // Leaves time for the client to connect again.
    await wait(2000)
  }
  await go(start('bob'), createSubmitDeviceSelect({id: deviceID('bob', 'garage blue')}))
  await cut()
  expect([page(), waiting()]).toEqual(['recoverPasswordPaperKey', []])
  expect(state().recoverPassword.paperKeyError.stringValue()).toMatch(/connection .* lost.* try again/)
  // This message can only come from the service's check of the key, so the device was chosen again
  // without asking.
  await sendKey('garage green')
  expect(state().recoverPassword.paperKeyError.stringValue()).toMatch(/not this paper key/)
  await sendKey(seededPaperKey)

  await cut()
  expect([page(), waiting()]).toEqual(['recoverPasswordSetPassword', []])
  expect(state().recoverPassword.passwordError.stringValue()).toMatch(/try again/)
  // The new call needs all three answers: the device and the paper key are repeated, and the
  // password is the one just sent.
  await go(createSubmitPassword({password: new HiddenString('a new password')}))
  expect(service.world.users.get('bob')?.password).toBe('a new password')
})

test('a recovery that is left after a lost connection keeps no answer for the next', async () => {
  const {deviceID, go, pages, service, wait} = await openLogin()
  const pick = createSubmitDeviceSelect({id: deviceID('bob', 'garage blue')})
  // Both answers are given before the cut, so there is something that could be carried over.
  await go(start('bob'), pick, createSubmitPaperKey({paperKey: new HiddenString(seededPaperKey)}))
  service.drop()
  await wait(2000)
  await go(createNavigateUp(), start('bob'))
  await wait(2000)
  await go(pick)
  // With a kept paper key the service would already be asking for the new password.
  expect(pages()).toEqual(['recoverPasswordPaperKey'])
})
