/*
 * Drives the crypto actions against a simulated service, then checks the store, the stack of
 * modals and the calls that the service received. Every test opens its own signed-in app with
 * openLogin and sends actions through go. Where an answer is held back, wait lets the time pass,
 * so that other actions can fall between question and answer.
 */
import {openLogin} from '@/actions/login/testing'
import {createResetStore} from '@/constants/actions/common'
import {createResetOperation, createRunTextOperation, createSetInput} from '@/constants/actions/crypto'
import {createNavigateUp} from '@/constants/actions/route-tree'
import {createFinishedTeamBuilding} from '@/constants/actions/team-building'
import type {Operation} from '@/constants/crypto/operations'
import {TarnwrapOperationType} from '@/constants/protocol/zarnith1'
import {type ServiceId, selfToUser} from '@/constants/team-building'
import logger from '@/engine/logger'
import {getModalStack} from '@/router-v2/navigation'
import {HiddenString} from '@/util/hidden-string'
import {wrap} from '../../../service/crypto/envelope'

beforeEach(() => {
  // With a faked clock the held answers of 500 ms cost no real time.
  jest.useFakeTimers()
})

const signing = 'zarnith.1.tarnwrap.tarnwrapSignString'
const type = (operation: Operation, text: string) =>
  createSetInput({operation, value: new HiddenString(text)})
const run = (operation: Operation) => createRunTextOperation({operation})
const modals = () => getModalStack().map(({name}) => name)
/**
 * Stands in for the end of the people picker. A pick is a name and the service it belongs to; the
 * other fields of the user are filled in by selfToUser.
 */
const pick = (...picks: ReadonlyArray<readonly [string, ServiceId]>) =>
  createFinishedTeamBuilding({
    namespace: 'crypto',
    users: picks.map(([name, serviceId]) => ({...selfToUser(name), serviceId})),
  })

/**
 * Encrypted by bob for carol, so alice, who is signed in here, has no key for it.
 */
const forCarol = wrap({kind: 'ENCRYPTED', plaintext: 'psst', recipients: ['carol'], signer: 'bob'})
const signed = wrap({kind: 'SIGNED', plaintext: 'I owe you 5', recipients: [], signer: 'bob'})

// Input of the wrong kind is told apart from broken input: a signed text given to decrypt points
// to verify, and the other way round. Changing one letter of the signed text makes the
// verification fail, while 'hello' is not taken for a message at all.
test.each<[Operation, string, string]>([
  ['decrypt', "This message was encrypted for someone else or for a key you don't have.", forCarol],
  ['decrypt', 'This Tarnwrap format is unexpected. Did you mean to verify it?', signed],
  ['verify', 'This Tarnwrap format is unexpected. Did you mean to decrypt it?', forCarol],
  ['verify', 'Failed to verify text.', signed.replace('eyJ', 'eyK')],
  [
    'verify',
    'This signed message is not in a valid Tarnwrap format. Please enter a Tarnwrap signed message.',
    'hello',
  ],
])('%s refuses: %s', async (operation, message, text) => {
  const {go, state} = await openLogin('signed-in')
  await go(type(operation, text), run(operation))
  expect(state().crypto[operation].errorMessage.stringValue()).toBe(message)
  // A refusal stays on the input screen, so no output modal may open.
  expect(modals()).toEqual([])
})

test('picks become recipients; one without an account is warned of, and the user is not counted twice', async () => {
  const {callsOf, go, state} = await openLogin('signed-in')
  await go(pick(['alice', 'zarnith'], ['ann@x.org', 'email'], ['+442079460999', 'phone']), run('encrypt'))
  expect(state().crypto.encrypt.warningMessage.stringValue()).toMatch(
    /^Note: Encrypted for "\[ann@x.org]@email"/
  )
  await go(createResetOperation({operation: 'encrypt'}), pick(['alice', 'zarnith']), run('encrypt'))
  // The first call shows how picks are written: the address gets brackets, and '+442079460999'
  // becomes '442079460999@phone'. In the second, alice has picked herself and nobody from
  // elsewhere, so includeSelf is false and her name counts once.
  expect(callsOf('zarnith.1.tarnwrap.tarnwrapEncryptString')).toMatchObject([
    {opts: {includeSelf: true, recipients: ['alice', '[ann@x.org]@email', '442079460999@phone']}},
    {opts: {includeSelf: false, recipients: ['alice']}},
  ])
})

test.each([
  ['the screen is left', createResetOperation({operation: 'sign'})],
  ['the user signs out', createResetStore()],
])('a result is dropped when meanwhile %s', async (_when, action) => {
  const {go, service, state, wait} = await openLogin('signed-in')
  // The answer is held for 500 ms, so the reset falls between question and answer. The wait of
  // 1000 ms below outlasts it; a shorter one would pass even if the late result were shown.
  service.rules.hold(signing, 500, 1)
  await go(type('sign', 'mine'), run('sign'), action)
  await wait(1000)
  expect(state().crypto.sign.output.stringValue()).toBe('')
  expect(modals()).toEqual([])
})

test('the result for an older text is shown as such, and makes room for the next', async () => {
  const {go, service, state, wait} = await openLogin('signed-in')
  service.rules.hold(signing, 500, 1)
  // The text changes while 'old' is still being signed. The result opens its screen all the same,
  // but is marked as not valid for what is now typed.
  await go(type('sign', 'old'), run('sign'), type('sign', 'new'))
  await wait(1000)
  expect(modals()).toEqual(['signOutput'])
  expect(state().crypto.sign.outputValid).toBe(false)
  await go(createNavigateUp(), run('sign'))
  expect(state().crypto.sign.outputValid).toBe(true)
  // Verifying the output gives back the text that was signed, which proves that the second run
  // took 'new' and not the older input.
  await go(type('verify', state().crypto.sign.output.stringValue()), run('verify'))
  expect(state().crypto.verify.output.stringValue()).toBe('new')
})

test('a refusal is told also if the user has typed on, and goes with the next letter', async () => {
  const {go, service, state, wait} = await openLogin('signed-in')
  service.rules.delays.set('zarnith.1.tarnwrap.tarnwrapDecryptString', 500)
  // Here the late answer is a refusal. It must show although the input has changed since, and stay
  // until the next change.
  await go(type('decrypt', forCarol), run('decrypt'), type('decrypt', 'new'))
  await wait(1000)
  const told = () => state().crypto.decrypt.errorMessage.stringValue()
  expect(told()).toMatch(/someone else/)
  await go(type('decrypt', 'newer'))
  expect(told()).toBe('')
})

test('a failure ends the progress, and does not cost the next result', async () => {
  const {go, service, state, wait} = await openLogin('signed-in')
  // The first result's screen is closed again, so the single modal expected at the end can only
  // come from the last run.
  await go(type('sign', 'mine'), run('sign'), createNavigateUp())
  // A notice pushed by hand while no call is running: 1 of 4 bytes done. It leaves the operation
  // in progress, which the failure below has to clear.
  const report = {bytesComplete: 1, bytesTotal: 4, filename: '', opType: TarnwrapOperationType.sign}
  service.world.push('zarnith.1.NotifyTarnwrap.tarnwrapOperationProgress', report)
  await wait(1000)
  expect(state().crypto.sign).toMatchObject({bytesTotal: 4, inProgress: true})
  service.rules.fail(signing, 'scapinetworkerror', 'No network', 1)
  await go(run('sign'))
  expect(state().crypto.sign).toMatchObject({bytesTotal: 0, inProgress: false, outputStatus: 'error'})
  await go(run('sign'))
  expect(state().crypto.sign.output.stringValue()).toMatch(/^BEGIN TARNWRAP SIGNED/)
  expect(modals()).toEqual(['signOutput'])
})

test('a failure that quotes the text does not bring it into the log', async () => {
  const {go, service} = await openLogin('signed-in')
  // Five levels of the logger are watched, so the text is found whichever of them it slips into.
  const levels = (['action', 'debug', 'error', 'info', 'warn'] as const).map(level =>
    jest.spyOn(logger, level)
  )
  service.rules.fail(signing, 'scgeneric', 'Cannot sign "psst"', 1)
  await go(type('sign', 'psst'), run('sign'))
  const logged = JSON.stringify(levels.map(({mock}) => mock.calls))
  // The name of the method shows that the spies did see the failed call; without this line the
  // next one would pass on an empty log too.
  expect(logged).toContain(signing)
  expect(logged).not.toContain('psst')
})
