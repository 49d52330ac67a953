/*
 * Checks that what one user has begun does not reach the user who signs in next, be it an answer,
 * an error, a waiting key, a typed text, a prompt or a call that waits for the connection. A
 * typical test opens a client as alice, starts some work, has the simulated service hold or refuse
 * a call, and signs bob in before the held time is over. Then it looks at the store, at the input
 * texts beside it and at the calls that have reached the service. The clock is fake, so the waits
 * alone decide what happens first.
 */
import {openTeams} from '@/actions/teams/testing'
import {createLoadAttachmentView, createMessageSend, createUnsentTextChanged} from '@/constants/actions/chat'
import {createInstallerRan} from '@/constants/actions/config'
import {createOnSubmit} from '@/constants/actions/pinentry'
import {
  createAddUserToTeams,
  createClearNavBadges,
  createDeleteMultiChannelsConfirmed,
  createLoadTeam,
} from '@/constants/actions/teams'
import {waitingKeyInboxSyncStarted} from '@/constants/chat'
import {inputTextByConversation} from '@/constants/chat/input-texts'
import {GalleryItemTyp} from '@/constants/protocol/chat1'
import {
  loginAccountDeleteRpcPromise,
  PassphraseType,
  teamsTeamCreateRpcPromise,
  userCanLogoutRpcPromise,
} from '@/constants/protocol/zarnith1'
import type {TeamID} from '@/constants/teams/ids'
import {anyErrors, anyWaiting} from '@/constants/waiting'
import {HiddenString} from '@/util/hidden-string'
import {listenAction} from '@/util/listener'
import {raiseWaiting} from './raise-waiting'

beforeEach(() => {
  jest.useFakeTimers()
})

/**
 * The switch takes 2000 ms on the fake clock. A call that is held for 5000 ms is therefore still
 * open when bob is signed in, and the tests then wait long enough to let its answer come.
 */
const openAsAlice = async () => {
  const client = await openTeams()
  const switchToBob = async () => {
    client.service.world.accounts.set('bob', {hasStoredSecret: true})
    // The login takes place at the service and not through an action of this client, so the client
    // has to find out from the service that its user has changed.
    await client.service.act('bob', 'zarnith.1.login.login', {username: 'bob'})
    await client.wait(2000)
    // Without this check a switch that fails would let the tests pass, since alice's work would
    // then have met no other user.
    expect(client.state().config.username).toBe('bob')
  }
  return {...client, switchToBob}
}

test('what alice has asked for does not reach bob, as an answer or through a callback', async () => {
  const {chat, go, idOf, service, switchToBob, talkWith, teams, wait} = await openAsAlice()
  const teamID = idOf('lantern')
  const conversationIDKey = talkWith('bob').id
  service.rules.hold('zarnith.1.teams.getAnnotatedTeam', 5000, 1)
  service.rules.hold('chat.1.local.loadGallery', 5000, 1)
  await go(
    createLoadTeam({teamID}),
    createLoadAttachmentView({conversationIDKey, viewType: GalleryItemTyp.link})
  )
  await switchToBob()
  await wait(5000)
  // Both answers are due about 3000 ms after the switch, within the 5000 ms that have just passed.
  // An empty store here means that they were dropped, not that they are still on their way.
  expect(teams().teamDetails.has(teamID)).toBe(false)
  expect(chat().attachmentViewMap.size).toBe(0)
})

describe.each([
  ['is answered', false],
  ['is refused', true],
])('a call of alice that %s after the switch', (_how, isRefused) => {
  // Sets the rules only after the client has opened, so that the calls of its start are not
  // affected. The same hold serves both variants, and a refusal thus comes as late as an answer
  // would.
  const open = async (method: string) => {
    const client = await openAsAlice()
    if (isRefused) client.service.rules.fail(method, 'scgeneric', 'Refused', 1)
    client.service.rules.hold(method, 5000, 1)
    return client
  }

  // The first two actions name two items each, two channels or the same team twice. That leaves a
  // second item whose call could still go out for bob once the held call for the first one is
  // over.
  test.each([
    [
      'chat.1.local.deleteConversationLocal',
      (teamID: TeamID) => createDeleteMultiChannelsConfirmed({channels: ['ab', 'cd'], teamID}),
    ],
    [
      'zarnith.1.teams.teamAddMember',
      () => createAddUserToTeams({role: 'reader', teams: ['lantern', 'lantern'], user: 'dave'}),
    ],
    ['zarnith.1.brenik.dismissCategory', () => createClearNavBadges()],
  ])('leads to no %s for bob', async (method, ask) => {
    const {callsOf, go, idOf, switchToBob, wait} = await open(method)
    await go(ask(idOf('lantern')))
    await switchToBob()
    const before = callsOf(method)
    await wait(5000)
    // If the action had made no call at all, the comparison below would hold without proving
    // anything.
    expect(before).not.toEqual([])
    expect(callsOf(method)).toEqual(before)
  })

  test('does not return to its screen, and leaves bob neither a spinner nor an error', async () => {
    const {state, switchToBob, wait} = await open('zarnith.1.user.canLogout')
    const goOn = jest.fn()
    // The same function is given for success and for failure, so the check below covers both. The
    // promise has to stay unsettled for good, since either outcome would let alice's screen go on
    // under bob.
    userCanLogoutRpcPromise(undefined, 'work').then(goOn, goOn)
    await wait()
    await switchToBob()
    // Checked while the call is still held. The spinner has to end with the switch itself and not
    // with the late answer.
    expect(anyWaiting(state(), 'work')).toBe(false)
    await wait(5000)
    expect(goOn).not.toHaveBeenCalled()
    expect(anyErrors(state(), 'work')).toBeUndefined()
  })
})

test('what has failed for alice is not shown to bob', async () => {
  const {service, state, switchToBob, wait} = await openAsAlice()
  service.rules.fail('zarnith.1.user.canLogout', 'scgeneric', 'Refused', 1)
  // The failure is read from the store below. The empty handler merely keeps the rejected promise
  // from counting as unhandled.
  userCanLogoutRpcPromise(undefined, 'work').catch(() => {})
  await wait()
  expect(anyErrors(state(), 'work')).toBeDefined()
  await switchToBob()
  expect(anyErrors(state(), 'work')).toBeUndefined()
})

test('a text of alice that is refused late does not come back into the input of bob', async () => {
  const {go, service, switchToBob, talkWith, wait} = await openAsAlice()
  service.rules.fail('chat.1.local.postTextNonblock', 'scgeneric', 'Refused', 1)
  service.rules.hold('chat.1.local.postTextNonblock', 5000, 1)
  await go(createMessageSend({conversationIDKey: talkWith('bob').id, text: new HiddenString('Mine')}))
  await switchToBob()
  await wait(5000)
  // These texts are kept in a map outside the store, so a reset of the store alone would not empty
  // it. The whole map is compared, which also finds a text under another conversation.
  expect([...inputTextByConversation]).toEqual([])
})

test('a draft of alice that is saved late leaves the draft of bob alone', async () => {
  const {callsOf, go, service, switchToBob, talkWith, wait} = await openAsAlice()
  const saveDraft = 'chat.1.local.updateUnsentText'
  service.rules.hold(saveDraft, 5000, 0)
  const conversationIDKey = talkWith('bob').id
  inputTextByConversation.set(conversationIDKey, 'Mine')
  await go(createUnsentTextChanged({conversationIDKey}))
  await switchToBob()
  await wait(5000)
  // For an array, toMatchObject also compares the length. A second call, whatever its text, would
  // therefore fail this just as a wrong first one would.
  expect(callsOf(saveDraft)).toMatchObject([{text: 'Mine'}])
})

// The service holds its answer about who is signed in for 1000 ms. With 0 the message is sent
// right after the connection was dropped; with 500 it falls into the time in which the client may
// be connected again but cannot yet know its user.
describe.each([
  ['without it', 0],
  ['before the service has said whose it is', 500],
])('when the connection comes back, what alice did %s', (_when, ms) => {
  test.each([
    ['alice', 1],
    ['bob', 0],
  ])('is sent for %s %i times', async (username, times) => {
    const {callsOf, go, service, state, talkWith, wait} = await openAsAlice()
    const mine = {conversationIDKey: talkWith('bob').id, text: new HiddenString('Mine')}
    const saveDraft = 'chat.1.local.updateUnsentText'
    service.rules.hold(saveDraft, 5000, 1)
    inputTextByConversation.set(mine.conversationIDKey, 'And')
    await go(createUnsentTextChanged(mine))
    service.rules.hold('zarnith.1.config.getBootstrapStatus', 1000, 1)
    service.drop()
    service.world.accounts.set(username, {hasStoredSecret: true})
    // Bob signs in while the client is cut off, so it can't see the change happen and learns of it
    // only after it has connected again. For alice nothing changes, and her work has to go on.
    if (username === 'bob') await service.act(username, 'zarnith.1.login.login', {username})
    await wait(ms)
    await go(createMessageSend(mine))
    await wait(15_000)
    expect(state().config.username).toBe(username)
    expect(callsOf('chat.1.local.postTextNonblock')).toHaveLength(times)
    // The first call for the draft was made before the drop. For alice there has to be a further
    // one, which makes at least two, while for bob the count must not go beyond that first one.
    expect(callsOf(saveDraft).length > 1).toBe(times > 0)
  })
})

test('alice, who has lost the connection, does not delete the account of bob', async () => {
  const {callsOf, service, switchToBob, wait} = await openAsAlice()
  service.drop()
  await wait()
  const failed = jest.fn()
  // The call is made without a connection. If it were kept until the connection is back, it would
  // delete the account of whoever is signed in by then, so it has to fail instead.
  loginAccountDeleteRpcPromise({}).catch(failed)
  await switchToBob()
  expect(callsOf('zarnith.1.login.accountDelete')).toEqual([])
  expect(failed).toHaveBeenCalled()
})

test('a call that fails while it waits to learn who is signed in is not sent after all', async () => {
  const {callsOf, service, wait} = await openAsAlice()
  service.rules.hold('zarnith.1.config.getBootstrapStatus', 5000, 1)
  service.drop()
  await wait()
  const failed = jest.fn()
  teamsTeamCreateRpcPromise({joinSubteam: false, name: 'harbour'}).catch(failed)
  await wait(1000)
  // The second drop comes 1000 ms into a hold of 5000 ms, while the call still waits to learn the
  // user. Its caller is told of a failure, so sending it later would create a team that the user
  // believes was not made.
  service.drop()
  await wait(15_000)
  expect(failed).toHaveBeenCalled()
  expect(callsOf('zarnith.1.teams.teamCreate')).toEqual([])
})

test('a password prompt that was opened for alice is refused, and bob cannot answer it', async () => {
  const {go, service, state, switchToBob, wait} = await openAsAlice()
  const pinentry = {prompt: 'Your password?', type: PassphraseType.passPhrase}
  const answer = service.client
    .answerTo('zarnith.1.secretUi.getPassphrase', {pinentry})
    .catch(({wire}) => wire)
  await wait()
  await switchToBob()
  expect(state().pinentry.prompt).toBe('')
  await go(createOnSubmit({password: 'of bob'}))
  expect(await answer).toMatchObject({desc: 'Input canceled'})
})

test('a waiting key that was raised by hand is lowered once: when the work ends, or at the logout', async () => {
  const {go, state, switchToBob, wait} = await openAsAlice()
  listenAction('config:installerRan', async (_state, _action, api) => {
    const lower = raiseWaiting(api, 'work')
    await api.delay(10_000)
    lower()
  })
  await go(createInstallerRan())
  expect(anyWaiting(state(), 'work')).toBe(true)
  await switchToBob()
  expect(anyWaiting(state(), 'work')).toBe(false)
  await go(createInstallerRan())
  // The first run began about 2000 ms before the second and would lower the key 10,000 ms after
  // its start. At this point some 11,000 ms have passed since then, so a second lowering by the
  // first run would already have ended the spinner of the second.
  await wait(9000)
  expect(anyWaiting(state(), 'work')).toBe(true)
  await wait(1000)
  expect(anyWaiting(state(), 'work')).toBe(false)
})

test('a sync that has begun for alice does not keep the inbox of bob loading', async () => {
  const {service, state, switchToBob, wait} = await openAsAlice()
  // Only the beginning of the sync is announced. No notice of its end follows, so nothing but the
  // switch can lower the key.
  service.client.answerTo('chat.1.NotifyChat.chatInboxSyncStarted', undefined)
  await wait()
  expect(anyWaiting(state(), waitingKeyInboxSyncStarted)).toBe(true)
  await switchToBob()
  expect(anyWaiting(state(), waitingKeyInboxSyncStarted)).toBe(false)
})
