/*
 * Drives the chat client against a service that the tests control, and checks how settings of
 * conversations and of the inbox are stored, applied and undone. A test opens a client, dispatches
 * actions with go, and then compares the calls that the service received, the records in the store
 * and the failure told in the thread. Rules on the service make calls slow, held or failing, to
 * bring about an order of events that matters. Time runs on fake timers, so what falls due later
 * happens in wait.
 */
import {openChat, openTalk, wait} from '@/actions/chat/testing'
import {startClient} from '@/app/testing'
import {createPushState} from '@/constants/actions/brenik'
import {
  createBlockConversation,
  createHideConversation,
  createMessageSend,
  createMetaRequestTrusted,
  createMuteConversation,
  createSetConvExplodingMode,
  createSetConvRetentionPolicy,
  createSetInboxNumSmallRows,
  createSetMinWriterRole,
  createUnhideConversation,
  createUpdateNotificationSettings,
} from '@/constants/actions/chat'
import {getSelectedConversation} from '@/constants/chat'
import {keyToConversationID} from '@/constants/chat/ids'
import {ConversationStatus} from '@/constants/protocol/chat1'
import {TeamRole} from '@/constants/protocol/zarnith1'
import {retentionPolicies} from '@/constants/teams/retention'
import {HiddenString} from '@/util/hidden-string'
import {channelOf} from '../../../service/chat/conversations'
import {teamNamed} from '../../../service/teams/state'

beforeEach(() => {
  // Has to come before a client starts, since timers set earlier would run on the real clock and
  // the 30 seconds below would have to be sat out.
  jest.useFakeTimers()
})

test('the exploding time holds for the next message, and falls back if it could not be kept', async () => {
  const {callsOf, chat, conversationIDKey, error, fail, go, last, send} = await openTalk('bob')
  const choose = (seconds: number) => createSetConvExplodingMode({conversationIDKey, seconds})
  const mode = () => chat().explodingModes.get(conversationIDKey)
  const category = `exploding:${conversationIDKey}`
  const update = 'zarnith.1.brenik.updateCategory'
  // Both are dispatched before anything is waited for, so the message must take the 30 seconds
  // from a choice that has only just been made.
  await go(choose(30), createMessageSend({conversationIDKey, text: new HiddenString('Burn this')}))
  expect(callsOf('chat.1.local.postTextNonblock')).toMatchObject([{ephemeralLifetime: 30}])
  // The time is stored as decimal text under a category that ends in the conversation's key, which
  // is the form that a push is read back from.
  expect(callsOf(update)).toEqual([{body: '30', category, dtime: {offset: 0, time: 0}}])
  const {ordinal} = last('text')
  // After the 30 seconds the message keeps its place in the thread, with the same ordinal, but its
  // text is gone.
  await wait(30_000)
  expect(last('text')).toMatchObject({exploded: true, ordinal})
  expect(last('text').text.stringValue()).toBe('')

  // Holds for one call only. The choice of 300 was never stored, so the mode goes back to the 30
  // kept before, not to none.
  fail(update)
  await go(choose(300))
  expect(mode()).toBe(30)
  expect(error()).toBe('Failed to change the exploding time. You are offline.')

  // Zero turns exploding off: the category is dismissed instead of being stored as '0', and the
  // next post has no lifetime at all. Index 1 is that post, as 'Burn this' was the first.
  await go(choose(0))
  expect(callsOf('zarnith.1.brenik.dismissCategory')).toEqual([{category}])
  await send('Keep this')
  expect(callsOf('chat.1.local.postTextNonblock')[1]).not.toHaveProperty('ephemeralLifetime')
})

test('an exploding time that is being stored outlasts what is pushed meanwhile', async () => {
  const {callsOf, conversationIDKey, go, send, service} = await openTalk('bob')
  // Keeps the update open while the push comes in and the message is sent.
  service.rules.delays.set('zarnith.1.brenik.updateCategory', 1000)
  await go(createSetConvExplodingMode({conversationIDKey, seconds: 30}))
  // A push replaces the modes known so far, so an empty one would clear the 30 if the pending
  // choice did not count for more.
  await go(createPushState({reason: '', state: []}))
  await send('Burn this')
  expect(callsOf('chat.1.local.postTextNonblock')).toMatchObject([{ephemeralLifetime: 30}])
})

// Both policies last 604,800 seconds, which is 7 × 24 × 60 × 60. Beside a policy that explodes,
// the same time adds nothing and the category is dismissed. Beside one that expires, exploding is
// still something else and has to be stored. The second row takes the month's policy for its type
// and overrides its length.
test.each([
  ['explode', retentionPolicies.policySevenDays, 'dismissCategory'],
  ['expire', {...retentionPolicies.policyMonth, seconds: 604_800}, 'updateCategory'],
] as const)('seven days beside a policy to %s after as long', async (_type, policy, method) => {
  const {callsOf, conversationIDKey, go} = await openTalk('bob')
  await go(createSetConvRetentionPolicy({conversationIDKey, policy}))
  await go(createSetConvExplodingMode({conversationIDKey, seconds: 604_800}))
  expect(callsOf(`zarnith.1.brenik.${method}`)).toHaveLength(1)
})

test.each([
  ['not in a channel sees what they have', 'owner'],
  ['in a channel sees what another admin has since', 'reader'],
] as const)('an admin who is %s changed there', async (who, minWriterRole) => {
  const {chat, go, service} = await openChat()
  const team = teamNamed(service.world, 'lantern')
  const {id: conversationIDKey = '', members} = (team && channelOf(team, 'random')) ?? {}
  // Done before the forced request, so that the record the client gets already has her outside the
  // channel.
  if (who.startsWith('not')) members?.delete('alice')
  await go(
    createMetaRequestTrusted({
      conversationIDKeys: [conversationIDKey],
      force: true,
      reason: 'ensureChannelMeta',
    })
  )
  // Delays the answer to alice, which leaves room for priya's change to come in between.
  service.rules.hold('chat.1.local.setConvMinWriterRoleLocal', 500, 1)
  await go(
    createSetConvRetentionPolicy({conversationIDKey, policy: retentionPolicies.policyMonth}),
    createSetMinWriterRole({conversationIDKey, role: 'owner'})
  )
  // Only a member hears of this. If the client took the role from its own late answer, 'owner'
  // would replace the newer 'reader'.
  if (members?.has('alice'))
    await service.act('priya', 'chat.1.local.setConvMinWriterRoleLocal', {
      convID: keyToConversationID(conversationIDKey),
      role: TeamRole.reader,
    })
  await wait(500)
  // An admin ranks below an owner and above a reader, so alice cannot write in the first case and
  // can in the second. The retention is the same in both, whether it comes from the client's own
  // update or from the service.
  expect(chat().metaMap.get(conversationIDKey)).toMatchObject({
    cannotWrite: minWriterRole === 'owner',
    minWriterRole,
    retentionPolicy: retentionPolicies.policyMonth,
  })
})

test('a conversation is muted, hidden and blocked', async () => {
  const {chat, conversationIDKey, error, fail, go, open} = await openTalk('bob')
  const status = () => chat().metaMap.get(conversationIDKey)?.status
  await go(createMuteConversation({conversationIDKey, muted: true}))
  expect(status()).toBe(ConversationStatus.muted)
  await go(createHideConversation({conversationIDKey}))
  expect(status()).toBe(ConversationStatus.ignored)
  expect(getSelectedConversation()).toBe('EMPTY')
  // The client asks for unfiled here, yet the conversation comes back as muted: hiding has not
  // undone the mute.
  await go(createUnhideConversation({conversationIDKey}))
  expect(status()).toBe(ConversationStatus.muted)

  // Hiding has left the thread, so it is opened again to show that blocking leaves it too.
  await open(conversationIDKey)
  fail('chat.1.local.SetConversationStatusLocal')
  // The inbox is shown before the call is made, so the thread is left even though this first call
  // fails. The same action then succeeds, as the failure was set for one call.
  await go(createBlockConversation({conversationIDKey, reportUser: true}))
  expect(getSelectedConversation()).toBe('EMPTY')
  expect(error()).toBe('Failed to block the conversation. You are offline.')
  await go(createBlockConversation({conversationIDKey, reportUser: true}))
  expect(status()).toBe(ConversationStatus.reported)
})

test('a conversation is hidden though the connection is lost on the way', async () => {
  const {chat, conversationIDKey, error, go, line, service} = await openTalk('bob')
  // The hiding begins on a deaf line and the connection is dropped before the line hears again.
  line.isDeaf = true
  await go(createHideConversation({conversationIDKey}))
  service.drop()
  line.isDeaf = false
  await wait(5000)
  // The cut must neither lose the hiding nor be told as a failure. Comparing both at once shows
  // the error text too if the status is wrong.
  expect([chat().metaMap.get(conversationIDKey)?.status, error()]).toEqual([
    ConversationStatus.ignored,
    undefined,
  ])
})

test('notifications are set for each kind of device', async () => {
  const {callsOf, chat, conversationIDKey, go} = await openTalk('bob')
  // The two devices get different values, so that mixing them up would show.
  const settings = {
    notificationsDesktop: 'onAnyActivity',
    notificationsGlobalIgnoreMentions: false,
    notificationsMobile: 'never',
  } as const
  await go(createUpdateNotificationSettings({...settings, conversationIDKey}))
  expect(callsOf('chat.1.local.setAppNotificationSettingsLocal')).toMatchObject([{channelWide: false}])
  expect(chat().metaMap.get(conversationIDKey)).toMatchObject(settings)
})

test('what the service has stored replaces what was there', async () => {
  const {chat, go} = await openChat()
  // Builds a push from categories and their text. Bodies travel as bytes, and the category doubles
  // as the message's ID because it is unique within a push.
  const push = (items: Record<string, string>) =>
    go(
      createPushState({
        reason: '',
        state: Object.entries(items).map(([category, body]) => ({
          item: {body: new TextEncoder().encode(body), category},
          md: {msgID: category},
        })),
      })
    )
  const stored = () => [[...chat().explodingModes], [...chat().blockButtonsMap]]
  // Of each kind, one item can be read and one cannot. ' 42' gives 42, since parsing skips the
  // leading space, while 'soon' and 'not JSON' are dropped without harm to the others.
  await push({
    'blockButtons.t1': '{"adder": "nils"}',
    'blockButtons.t2': 'not JSON',
    'exploding:ab': ' 42',
    'exploding:cd': 'soon',
  })
  expect(stored()).toEqual([[['ab', 42]], [['t1', {adder: 'nils'}]]])
  // What this push leaves out is gone: the mode of ab and the buttons of t1. An object without an
  // adder still brings buttons, with an empty name.
  await push({'blockButtons.t3': '{}'})
  expect(stored()).toEqual([[], [['t3', {adder: ''}]]])
})

test('the number of rows of small teams is kept by the service', async () => {
  const {service, store} = startClient()
  const {gui} = service.world
  const row = 'ui.inboxSmallRows'
  const rows = () => store.getState().chat2.inboxNumSmallRows
  // Set before the client has started up, because the number is read only once the bootstrap
  // status is loaded.
  gui.set(row, {i: 8})
  await wait(2000)
  expect(rows()).toBe(8)
  // The exact comparison shows that loading did not write the number back, as the client's own
  // write also sends isNull. That is why the check after the change is looser.
  expect(gui.get(row)).toEqual({i: 8})
  store.dispatch(createSetInboxNumSmallRows({rows: 6}))
  await wait()
  expect(gui.get(row)).toMatchObject({i: 6})
})
