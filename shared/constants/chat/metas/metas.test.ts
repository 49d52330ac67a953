/*
 * Follows a meta from its conversion out of either kind of inbox item, through its replacement by
 * another one, to the queries that read it. The fixtures describe one team conversation, and each
 * test overrides just the fields it is about; the overrides are spread last, so they win. Most
 * expectations match part of a meta, while `toBe` marks the places where the very same object has
 * to survive.
 */
import type {
  InboxUIItem,
  RetentionPolicy,
  UnverifiedInboxUIItem,
} from '@/constants/protocol/calls/chat-records'
import {
  ConversationCommandGroupsTyp,
  ConversationMemberStatus,
  ConversationMembersType,
  ConversationStatus,
  MessageUnboxedState,
  RetentionPolicyType,
  SnippetDecoration,
  TeamType,
  TopicType,
} from '@/constants/protocol/chat1/enums'
import {DeviceType, TeamRole, TLFVisibility} from '@/constants/protocol/zarnith1/enums'
import logger from '@/engine/logger'
import {BigMap} from '@/util/big-map'
import {stateWith} from '../testing'
import {inboxUIItemToConversationMeta, unverifiedInboxUIItemToConversationMeta} from './convert'
import {type ConversationMeta, makeConversationMeta} from './meta'
import {updateMetaWithNotificationSettings} from './notifications'
import {
  getConversationIDKeyMetasToLoad,
  getConversationLabel,
  getEffectiveRetentionPolicy,
  getRowParticipants,
} from './queries'
import {updateMeta} from './update'

/**
 * What both kinds of items have in common. Version 5, local version 2 and last visible message 8
 * are the numbers that the later test of an unverified meta counts from.
 */
const common = {
  commands: {typ: ConversationCommandGroupsTyp.none},
  convID: 'ab',
  localVersion: 2,
  maxMsgID: 9,
  maxVisibleMsgID: 8,
  memberStatus: ConversationMemberStatus.active,
  membersType: ConversationMembersType.team,
  name: 'cooks',
  readMsgID: 7,
  status: ConversationStatus.muted,
  teamType: TeamType.complex,
  time: 1000,
  tlfID: 'team1',
  version: 5,
  visibility: TLFVisibility.private,
}

const verified = (fields: Partial<InboxUIItem> = {}): InboxUIItem => ({
  ...common,
  botAliases: {},
  botCommands: {typ: ConversationCommandGroupsTyp.none},
  channel: 'general',
  headline: 'Soup',
  headlineDecorated: '*Soup*',
  isEmpty: false,
  snippet: 'hi',
  snippetDecorated: '*hi*',
  snippetDecoration: SnippetDecoration.none,
  ...fields,
})
const unverified = (fields: Partial<UnverifiedInboxUIItem> = {}): UnverifiedInboxUIItem => ({
  ...common,
  ...fields,
})

const trusted = (fields: Partial<InboxUIItem> = {}, state = stateWith()) =>
  inboxUIItemToConversationMeta(state, verified(fields))

/**
 * Overrides that make the team a conversation of two people, whose fallback policy is 'retain'
 * where a team's is 'inherit'.
 */
const adhoc = {membersType: ConversationMembersType.impteamnative, name: 'alice,bob', teamType: TeamType.none}

test('the two stages of a conversation', () => {
  const team = {
    channelname: 'general',
    conversationIDKey: 'ab',
    inboxVersion: 5,
    isMuted: true,
    teamID: 'team1',
    teamname: 'cooks',
    teamType: 'big',
  }
  expect(trusted()).toMatchObject({...team, description: 'Soup', snippet: 'hi', trustedState: 'trusted'})
  const localMetadata = {channelName: 'general', snippet: 'old', snippetDecoration: SnippetDecoration.none}
  const meta = unverifiedInboxUIItemToConversationMeta(unverified({localMetadata}))
  expect(meta).toMatchObject({...team, snippet: 'old', trustedState: 'untrusted'})
  // Both stages must have the same keys, even for values that are undefined. `pinnedMsg` is added
  // by hand because `makeConversationMeta` leaves this optional field out, whereas the conversion
  // writes it each time.
  expect(Object.keys(meta ?? {}).sort()).toEqual(
    Object.keys({...makeConversationMeta(), pinnedMsg: 0}).sort()
  )
})

test('what chat does not show gives nothing', () => {
  expect(trusted({visibility: TLFVisibility.public})).toBeNull()
  // The visibility is still private here, so it is the '#' alone that rules the conversation out.
  expect(trusted({name: 'alice#bob'})).toBeNull()
  expect(unverifiedInboxUIItemToConversationMeta(unverified({convID: ''}))).toBeNull()
})

// Ages are in seconds: 604,800 is 7 × 24 × 60 × 60, hence '7 days'. The broken policies name a
// type but lack its age, and must end exactly where a missing policy does, which differs between a
// team and an adhoc conversation.
test.each<[RetentionPolicy | undefined, Partial<InboxUIItem>, object]>([
  [undefined, {}, {type: 'inherit'}],
  [undefined, adhoc, {type: 'retain'}],
  [{expire: {age: 604_800}, typ: RetentionPolicyType.expire}, {}, {title: '7 days', type: 'expire'}],
  [{ephemeral: {age: 45}, typ: RetentionPolicyType.ephemeral}, {}, {title: '45 seconds', type: 'explode'}],
  // Broken ones, which must not cost the conversation.
  [{typ: RetentionPolicyType.expire}, {}, {type: 'inherit'}],
  [{typ: RetentionPolicyType.ephemeral}, adhoc, {type: 'retain'}],
])('the policy %j', (convRetention, fields, expected) => {
  expect(trusted({...fields, convRetention})).toMatchObject({retentionPolicy: expected})
})

test('a conversation without its own policy follows its team', () => {
  const teamRetention = {expire: {age: 300}, typ: RetentionPolicyType.expire}
  // No `convRetention` is given, so the team's conversation gets 'inherit' and the query moves on
  // to the 300 seconds of the team. Should the conversion give null, the default meta stands in
  // and fails the expectation below.
  const meta = trusted({teamRetention}) ?? makeConversationMeta()
  expect(getEffectiveRetentionPolicy(meta)).toEqual({seconds: 300, title: '5 minutes', type: 'expire'})
})

test('who may write, what is pinned, and what was there before', () => {
  // 171 is ab in hexadecimal, so these bytes make the key '01ab'. One link below carries them as
  // base64 and the other as they are, to cover both forms.
  const id = Uint8Array.of(1, 171)
  const linked = {finalizeInfo: {resetUser: 'bob'}, idTriple: {topicType: TopicType.chat}}
  const pinned = {placeholder: {hidden: false, messageID: 3}, state: MessageUnboxedState.placeholder}
  const fields: Partial<InboxUIItem> = {
    convSettings: {minWriterRoleInfo: {cannotWrite: true, role: TeamRole.admin}},
    pinnedMsg: {message: pinned, pinnerUsername: 'bob'},
    supersededBy: [{...linked, conversationID: btoa(String.fromCharCode(...id))}],
    supersedes: [{...linked, conversationID: id}],
  }
  expect(trusted(fields)).toMatchObject({
    cannotWrite: true,
    minWriterRole: 'admin',
    pinnedMsg: {message: {id: 3}, pinnerUsername: 'bob'},
    supersededBy: '01ab',
    supersedes: '01ab',
  })
  const none = {minWriterRoleInfo: {cannotWrite: false, role: TeamRole.none}}
  expect(trusted({convSettings: none})).toMatchObject({minWriterRole: 'reader', supersedes: 'EMPTY'})
})

test('an item that lacks fields is skipped and logged', () => {
  // Set up only now, so the errors that the broken policies above have logged don't count.
  const error = jest.spyOn(logger, 'error')
  // Parsing JSON gets an incomplete item past the type checker. It passes the test of its
  // visibility, then throws when the missing `name` is searched for a '#', which `orSkip` logs
  // once.
  expect(
    inboxUIItemToConversationMeta(undefined, JSON.parse(`{"visibility":${TLFVisibility.private}}`))
  ).toBeNull()
  expect(error).toHaveBeenCalledTimes(1)
})

// With both kinds on, the broader one wins. With only the second on, mentions alone notify, and
// without either nothing does.
test.each([
  [{0: true, 1: true}, 'onAnyActivity'],
  [{0: false, 1: true}, 'onWhenAtMentioned'],
  [{}, 'never'],
])('notifications %j', (kinds, expected) => {
  // Only the phone has settings, so the desktop has to come out as 'never' in each row.
  const settings = {[DeviceType.mobile]: kinds}
  const meta = updateMetaWithNotificationSettings(makeConversationMeta(), {channelWide: true, settings})
  expect(meta).toMatchObject({
    notificationsDesktop: 'never',
    notificationsGlobalIgnoreMentions: true,
    notificationsMobile: expected,
  })
})

/**
 * Arguments go in the order in which `updateMeta` weighs them: the inbox version first, the local
 * version next, then the trust.
 */
const version = (
  inboxVersion: number,
  inboxLocalVersion: number,
  trustedState: ConversationMeta['trustedState']
): ConversationMeta => ({...makeConversationMeta(), inboxLocalVersion, inboxVersion, trustedState})

// Version 4 loses to 5 before its local version 9 is looked at, and 6 wins although it is
// unverified and its local version is lower. At equal versions, a verified meta replaces an
// unverified one even with local version 1 against 2, and local version 3 beats 2 whatever the
// trust.
test.each([
  ['older', version(5, 2, 'trusted'), version(4, 9, 'trusted'), false],
  ['newer', version(5, 2, 'trusted'), version(6, 0, 'untrusted'), true],
  ['now verified', version(5, 2, 'untrusted'), version(5, 1, 'trusted'), true],
  ['the same', version(5, 2, 'trusted'), version(5, 2, 'trusted'), false],
  ['changed on this device', version(5, 2, 'trusted'), version(5, 3, 'untrusted'), true],
])('a meta that is %s', (_, old, next, isTaken) => {
  // A meta that isn't taken must leave the old object itself in place. `toEqual` would let a
  // needless copy through, and in the row of two equal metas it couldn't tell which one was kept.
  const updated = updateMeta(old, next)
  if (isTaken) expect(updated).toEqual(next)
  else expect(updated).toBe(old)
})

test.each([
  [8, '*hi*'],
  [9, ''],
])('an unverified meta whose last message is %s shows %j', (maxVisibleMsgID, snippetDecorated) => {
  // Version 6 makes it newer than the verified 5; otherwise the old meta would stay and the test
  // would show nothing. It brings no description, so 'Soup' must come from the old one. The
  // decorated text survives only while the last visible message is still 8, since at 9 it belongs
  // to an earlier message.
  const next = unverifiedInboxUIItemToConversationMeta(unverified({maxVisibleMsgID, version: 6}))
  const updated = updateMeta(trusted() ?? makeConversationMeta(), next ?? makeConversationMeta())
  expect(updated).toMatchObject({description: 'Soup', inboxVersion: 6, snippetDecorated})
})

test('a newer meta keeps the objects that say the same', () => {
  const old = {...version(5, 2, 'trusted'), resetParticipants: new Set(['bob'])}
  // Newer by its version, so it is taken, but its set and its policy are equal copies. The `toBe`
  // checks pass only if the old objects were carried over.
  const next = {
    ...version(6, 2, 'trusted'),
    resetParticipants: new Set(['bob']),
    retentionPolicy: {...old.retentionPolicy},
  }
  const updated = updateMeta(old, next)
  expect(updated.resetParticipants).toBe(old.resetParticipants)
  expect(updated.retentionPolicy).toBe(old.retentionPolicy)
})

test('only conversations that nobody has asked for are loaded', () => {
  const metaMap = new Map([
    ['a1', version(1, 1, 'error')],
    ['a2', version(1, 1, 'requesting')],
    ['a3', version(1, 1, 'trusted')],
  ])
  // 'a4' isn't in the map and so hasn't been asked for, and 'a1' gets another try after its error.
  // The last two keys aren't valid ones.
  expect(getConversationIDKeyMetasToLoad(['a1', 'a2', 'a3', 'a4', '', 'EMPTY'], metaMap)).toEqual([
    'a1',
    'a4',
  ])
})

test('what a conversation is called', () => {
  const info = {all: ['alice', 'bob'], contactName: new Map(), name: ['alice', 'bob']}
  const state = stateWith({chat2: {participantMap: new BigMap([['ab', info]])}})
  const label = (fields: Partial<ConversationMeta>, always = false) =>
    getConversationLabel(state, {...makeConversationMeta(), conversationIDKey: 'ab', ...fields}, always)
  const team = {channelname: 'general', teamname: 'cooks'}
  expect(label({})).toBe('alice,bob')
  expect(label({...team, teamType: 'small'})).toBe('cooks')
  expect(label({...team, teamType: 'small'}, true)).toBe('cooks#general')
  // A team with channels shows the channel without being asked to, while the small team above
  // needs the flag.
  expect(label({...team, teamType: 'big'})).toBe('cooks#general')
  expect(getRowParticipants(info, 'alice')).toEqual(['bob'])
  // In a conversation with oneself the user's own name stays, as the row would otherwise have no
  // name at all.
  expect(getRowParticipants({...info, name: ['alice']}, 'alice')).toEqual(['alice'])
})
