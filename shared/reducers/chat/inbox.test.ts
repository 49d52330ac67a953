/*
 * Checks how the chat reducer keeps the inbox current from metas, errors, whole layouts, badges
 * and typing updates. Several expectations use toBe rather than toEqual, because an update that
 * says nothing new must keep the same objects, not just equal ones. States are built up step by
 * step, so later expectations in a test rest on the actions before them.
 */
import {
  createBadgesUpdated,
  createMetaReceivedError,
  createMetaRequestingTrusted,
  createMetasReceived,
  createUpdateConvRetentionPolicy,
} from '@/constants/actions/chat'
import {engineGenAction} from '@/constants/actions/engine-gen'
import {keyToConversationID} from '@/constants/chat/ids'
import type {ConversationErrorLocal} from '@/constants/protocol/calls/chat-inbox'
import type {UIInboxSmallTeamRow, UnverifiedInboxUIItem} from '@/constants/protocol/calls/chat-records'
import {
  ConversationErrorType,
  ConversationMemberStatus,
  ConversationMembersType,
  ConversationStatus,
  SnippetDecoration,
  TeamType,
  UIInboxBigTeamRowTyp,
} from '@/constants/protocol/chat1/enums'
import {TLFVisibility} from '@/constants/protocol/zarnith1/enums'
import {conversationIDKey, meta, reduce} from './testing'

const received = (...metas: ReturnType<typeof meta>[]) => createMetasReceived({metas})

test('the newest meta of a conversation wins, and leaves the others alone', () => {
  const other = meta({conversationIDKey: 'beef'})
  const state = reduce(undefined, received(meta({inboxVersion: 2, snippet: 'new'}), other))
  // Version 1 comes after version 2, so its snippet is refused and the map stays the same object.
  // Its draft and mute are taken all the same, since they have maps of their own.
  const late = reduce(state, received(meta({draft: 'Hi', inboxVersion: 1, isMuted: true, snippet: 'old'})))
  expect(late.metaMap).toBe(state.metaMap)
  expect([late.draftMap.get(conversationIDKey), late.mutedMap.get(conversationIDKey)]).toEqual(['Hi', true])

  // Versions 4 and 3 of one conversation share a batch with the newer one first, so simply taking
  // the last would be wrong. That conversation is also among the removals, next to beef, which is
  // held, and none, which isn't.
  const newer = createMetasReceived({
    metas: [meta({inboxVersion: 4}), meta({inboxVersion: 3}), meta({conversationIDKey: 'cafe'})],
    removals: [conversationIDKey, 'beef', 'none'],
  })
  const after = reduce(late, newer)
  // Being received outweighs being removed within one action, so only beef goes.
  expect([...after.metaMap.keys()].sort()).toEqual([conversationIDKey, 'cafe'])
  expect(after.metaMap.get(conversationIDKey)?.inboxVersion).toBe(4)
  // The accepted metas bring no draft and no mute, which clears what the late one had set.
  expect([after.draftMap.size, after.mutedMap.size]).toEqual([0, 0])
  // The meta of beef is gone by now, and a new retention policy must not bring it back.
  expect(reduce(after, createUpdateConvRetentionPolicy({meta: other}))).toBe(after)
})

const conversation: UnverifiedInboxUIItem = {
  commands: {typ: 2},
  convID: conversationIDKey,
  localVersion: 1,
  maxMsgID: 3,
  maxVisibleMsgID: 3,
  membersType: ConversationMembersType.impteamnative,
  memberStatus: ConversationMemberStatus.active,
  name: 'alice,bob',
  readMsgID: 1,
  status: ConversationStatus.unfiled,
  teamType: TeamType.none,
  time: 1,
  tlfID: 'f01d',
  version: 1,
  visibility: TLFVisibility.private,
}

// Each row gives a name, the fields laid over a permanent error, what the one meta must match, and
// the participants. In the second, alice,bob,alice shrinks to alice,bob and our own user becomes
// the rekeyer. In the third, the blank reader is dropped and bob, both reader and writer, counts
// once. The public conversation stays at requesting, as the error leaves it alone.
test.each<[string, Partial<ConversationErrorLocal>, object | undefined, string[] | undefined]>([
  ['is out of reach', {}, {snippet: 'No luck', trustedState: 'error'}, undefined],
  [
    'needs keys of another device of ours',
    {typ: ConversationErrorType.selfrekeyneeded, unverifiedTLFName: 'alice,bob,alice'},
    {rekeyers: new Set(['alice']), tlfname: 'alice,bob', trustedState: 'error'},
    ['alice', 'bob'],
  ],
  [
    'needs keys of others',
    {
      rekeyInfo: {readerNames: ['', 'bob'], rekeyers: ['bob'], writerNames: ['alice', 'bob']},
      typ: ConversationErrorType.otherrekeyneeded,
    },
    {rekeyers: new Set(['bob']), snippet: 'No luck'},
    ['alice', 'bob'],
  ],
  [
    'is public',
    {
      remoteConv: {...conversation, visibility: TLFVisibility.public},
      typ: ConversationErrorType.otherrekeyneeded,
    },
    {snippet: '', trustedState: 'requesting'},
    undefined,
  ],
])('a conversation that %s', (_what, fields, expected, participants) => {
  const error = {
    message: 'No luck',
    remoteConv: conversation,
    typ: ConversationErrorType.permanent,
    ...fields,
  }
  const state = reduce(
    undefined,
    received(meta()),
    createMetaRequestingTrusted({conversationIDKeys: [conversationIDKey, 'beef']}),
    createMetaReceivedError({conversationIDKey, error, username: 'alice'})
  )
  // Trust was requested for beef too, but it has no meta and must not get one, so the list has a
  // single entry.
  expect([...state.metaMap.values()]).toMatchObject([expected])
  expect(state.participantMap.get(conversationIDKey)?.all).toEqual(participants)
})

const row = (convID: string, fields: Partial<UIInboxSmallTeamRow> = {}): UIInboxSmallTeamRow => ({
  convID,
  isMuted: false,
  isTeam: false,
  name: `alice,${convID}`,
  snippetDecoration: SnippetDecoration.none,
  time: 1,
  ...fields,
})
const layoutText = (smallTeams: UIInboxSmallTeamRow[]) =>
  JSON.stringify({
    bigTeams: [
      {label: {id: 't', name: 'acme'}, state: UIInboxBigTeamRowTyp.label},
      {channel: {convID: 'cafe', draft: 'Hi', isMuted: true}, state: UIInboxBigTeamRowTyp.channel},
    ],
    smallTeams,
  })
const receive = (layout: string) => engineGenAction('chat.1.chatUi.chatInboxLayout', {layout})
const layout = (...smallTeams: UIInboxSmallTeamRow[]) => receive(layoutText(smallTeams))

test('a new layout changes the rows that say something new, and bad ones nothing', () => {
  const first = reduce(undefined, layout(row('a'), row('b', {isMuted: true}), row('c'), row('d')))
  // The first layout also fills mutes and drafts, from small rows and channels alike.
  expect([...first.mutedMap.keys()]).toEqual(['b', 'cafe'])
  expect([...first.draftMap]).toEqual([['cafe', 'Hi']])

  const next = reduce(
    first,
    layout(row('c', {time: 2}), row('a', {isMuted: true}), row('b', {isMuted: true}), row('d'))
  )
  const [a, b, c, d] = first.inboxLayout?.smallTeams ?? []
  // An index of -1 marks a new object: c has a new time and a is newly muted, while b and d are
  // the old rows from places 1 and 3.
  expect(next.inboxLayout?.smallTeams?.map(shown => [a, b, c, d].indexOf(shown))).toEqual([-1, -1, 1, 3])
  expect(next.inboxLayout?.bigTeams).toBe(first.inboxLayout?.bigTeams)
  // Once the inbox has loaded, a layout no longer touches the mutes, although a is muted in this
  // one.
  expect(next.mutedMap).toBe(first.mutedMap)

  // The first text fails to parse; the second parses to null and fails when its rows are read.
  // Both leave the state as it was.
  for (const text of ['{"smallTeams": [', 'null']) expect(reduce(next, receive(text))).toBe(next)
})

test('badges and typing change only what differs', () => {
  const convID = keyToConversationID(conversationIDKey)
  const badges = createBadgesUpdated({
    bigTeamBadgeCount: 0,
    conversations: [{badgeCount: 1, convID, unreadMessages: 3}],
    smallTeamBadgeCount: 1,
  })
  const typing = engineGenAction('chat.1.NotifyChat.chatTypingUpdate', {
    typingUpdates: [{convID, typers: [{username: 'bob'}]}],
  })
  const state = reduce(undefined, badges, typing)
  expect([state.badgeMap, state.unreadMap, state.typingMap]).toEqual([
    new Map([[conversationIDKey, 1]]),
    new Map([[conversationIDKey, 3]]),
    new Map([[conversationIDKey, new Set(['bob'])]]),
  ])
  // The same actions again keep both count maps. Typing is compared by its entry, since an update
  // builds a new outer map but reuses the Set when the names are unchanged.
  const again = reduce(state, badges, typing)
  expect(again.badgeMap).toBe(state.badgeMap)
  expect(again.unreadMap).toBe(state.unreadMap)
  expect(again.typingMap.get(conversationIDKey)).toBe(state.typingMap.get(conversationIDKey))
})
