/*
 * Checks the selectors of this folder, along with chat helpers for the inbox search, quotes and
 * picture sizes. Each test builds a state with stateWith, or a plain record, and compares what
 * comes out of it with values worked out by hand. Conversation 'ab' is the one that the fixtures
 * fill, and other keys mostly serve for the case where something isn't there. The team fixtures
 * further down are shared by the tests on people and bots.
 */
import type {FeaturedBot} from '@/constants/protocol/calls/chat-records'
import {initialMemberInfo} from '@/constants/teams/members'
import {makeRetentionPolicy} from '@/constants/teams/retention'
import type {TeamRoleType} from '@/constants/teams/roles'
import {BigMap} from '@/util/big-map'
import {HiddenString} from '@/util/hidden-string'
import {clampImageSize, zoomImage} from '../image-size'
import {getInboxSearchSelected} from '../inbox-search'
import {type ConversationMeta, makeConversationMeta} from '../metas/meta'
import {noParticipantInfo} from '../participants'
import {formatTextForQuoting} from '../quoting'
import {makeMessageText} from '../records/text'
import {makeInboxSearchInfo} from '../search'
import {stateWith} from '../testing'
import {getConversationExplodingMode} from './conversation'
import {getClientPrev} from './extras'
import {
  getBotRestrictBlockMap,
  getBotsAndParticipants,
  getParticipantSuggestions,
  messageAuthorIsBot,
} from './people'
import {getReplyToMessageID, getThreadSearchInfo} from './thread'

const metaMap = (fields: Partial<ConversationMeta>) =>
  new BigMap([['ab', {...makeConversationMeta(), ...fields}]])

// The columns are the title, the lock, the chosen mode, the team's or conversation's policy and
// the expected result, all in seconds. A lock wins even when it is 0, which is why undefined and
// not 0 stands for an absent one. Without a lock the shorter of choice and policy counts.
test.each([
  ['the policy alone', undefined, undefined, 86_400, 86_400],
  ['a shorter choice', undefined, 3600, 86_400, 3600],
  ['a longer choice', undefined, 604_800, 86_400, 86_400],
  ['a lock that says never', 0, 3600, undefined, 0],
  ['nothing', undefined, undefined, undefined, 0],
])('the exploding mode with %s', (_, lock, mode, policy, expected) => {
  const retentionPolicy = makeRetentionPolicy(policy ? {seconds: policy, type: 'explode'} : undefined)
  const state = stateWith({
    chat2: {
      explodingModeLocks: new Map(lock === undefined ? [] : [['ab', lock]]),
      explodingModes: new Map(mode === undefined ? [] : [['ab', mode]]),
      metaMap: metaMap({retentionPolicy}),
    },
  })
  expect(getConversationExplodingMode(state, 'ab')).toBe(expected)
})

// The message at 5.001 gets no id here, so the search from the newest has to pass over it and
// reach id 5. Conversation 'cd' has no messages and gives 0.
test('the newest message with an id is the one before the next', () => {
  const messages = [makeMessageText({id: 5, ordinal: 5}), makeMessageText({ordinal: 5.001})]
  const state = stateWith({
    chat2: {
      messageMap: new Map([['ab', new BigMap(messages.map(message => [message.ordinal, message]))]]),
      messageOrdinals: new Map([['ab', [5, 5.001]]]),
      replyToMap: new Map([
        ['ab', 5],
        ['cd', 7],
      ]),
    },
  })
  expect([getClientPrev(state, 'ab'), getClientPrev(state, 'cd')]).toEqual([5, 0])
  // The three keys cover a loaded message, an ordinal whose message isn't loaded, and no reply at
  // all. The last two must stay apart as undefined and null.
  const replies = ['ab', 'cd', 'ef'].map(key => getReplyToMessageID(state, key))
  expect(replies).toEqual([5, undefined, null])
})

// toBe compares identity, so equal but newly made records would fail here, even though the states
// and keys differ.
test('a thread that nobody searches gives the same record each time', () => {
  expect(getThreadSearchInfo(stateWith(), 'ab')).toBe(getThreadSearchInfo(stateWith(), 'cd'))
})

const roles: Record<string, TeamRoleType> = {
  alice: 'writer',
  bob: 'owner',
  carol: 'reader',
  robot: 'restrictedbot',
}
const members = new Map(
  Object.entries(roles).map(([username, type]) => [username, {...initialMemberInfo, type, username}] as const)
)
/**
 * Alice is a member but no participant, which lets a test tell the whole team from the channel's
 * own people. Only bob has a full name.
 */
const inTeam = (channelname: string, teamType: ConversationMeta['teamType'] = 'big') =>
  stateWith({
    chat2: {
      metaMap: metaMap({channelname, teamID: 't', teamname: 'cooks', teamType}),
      participantMap: new BigMap([
        ['ab', {...noParticipantInfo, all: ['carol', 'bob', 'robot'], name: ['bob']}],
      ]),
    },
    teams: {teamIDToMembers: new Map([['t', members]])},
    users: {infoMap: new Map([['bob', {fullname: 'Bob Baker'}]])},
  })

test('the general channel has the whole team, another its participants; who leads comes first', () => {
  const bots = ['robot']
  expect(getBotsAndParticipants(inTeam('general'), 'ab', true)).toEqual({
    bots,
    participants: ['bob', 'alice', 'carol'],
  })
  // Without sorting, the participants keep their own order, so carol stays ahead of bob, the
  // owner.
  expect(getBotsAndParticipants(inTeam('random'), 'ab')).toEqual({bots, participants: ['carol', 'bob']})
  // This state has no meta and no members for 'ab', so robot can count as a bot only through the
  // adhoc rule, by missing from the name list.
  const adhoc = stateWith({
    chat2: {
      participantMap: new BigMap([['ab', {...noParticipantInfo, all: ['bob', 'robot'], name: ['bob']}]]),
    },
  })
  expect(getBotsAndParticipants(adhoc, 'ab')).toEqual({bots, participants: ['bob']})
})

test('a text may mention members, and everyone in a team', () => {
  const suggestions = getParticipantSuggestions(inTeam('general', 'small'), 'ab')
  // Sorted by name, the members are alice, bob, carol and robot, so bob is at 1 and the entries
  // for everyone begin at 4.
  expect(suggestions[1]).toEqual({fullName: 'Bob Baker', username: 'bob'})
  expect(suggestions.slice(4)).toEqual([
    {fullName: 'Everyone in this team', username: 'channel'},
    {fullName: 'Everyone in this team', username: 'here'},
  ])
})

test('who is a bot, and where it is kept out', () => {
  const meta = {...makeConversationMeta(), teamID: 't', teamname: 'cooks'}
  // The participants' name list is just bob. It has no say in a team, where carol is missing from
  // it and still is no bot, but it decides in the adhoc case below.
  const isBot = (author: string, where = meta) =>
    messageAuthorIsBot(inTeam('general'), where, makeMessageText({author}), {
      ...noParticipantInfo,
      name: ['bob'],
    })
  expect([isBot('robot'), isBot('carol')]).toEqual([true, false])
  const adhoc = makeConversationMeta()
  expect([isBot('stranger', adhoc), isBot('bob', adhoc)]).toEqual([true, false])
  const settings = new Map([
    ['free', {cmds: true, mentions: true}],
    ['mute', {cmds: false, mentions: true}],
    ['elsewhere', {cmds: true, convs: ['cd'], mentions: true}],
  ])
  // In turn: allowed everywhere, commands switched off, limited to another conversation, and no
  // settings at all.
  const blocked = getBotRestrictBlockMap(settings, 'ab', ['free', 'mute', 'elsewhere', 'unknown'])
  expect([...blocked.values()]).toEqual([false, true, true, false])
})

test('the selected row of the inbox search opens a name or a text', () => {
  const bot: FeaturedBot = {
    botAlias: '',
    botUsername: 'robot',
    description: '',
    extendedDescription: '',
    extendedDescriptionRaw: '',
    isPromoted: false,
    rank: 0,
  }
  // The rows count through all results in one run: two names take 0 and 1, the open team and the
  // three bots take 2 to 5, and the four texts take 6 to 9.
  const info = {
    ...makeInboxSearchInfo(),
    botsResults: [bot, bot, bot],
    nameResults: ['a1', 'a2'].map(conversationIDKey => ({
      conversationIDKey,
      name: '',
      teamType: 'small' as const,
    })),
    openTeamsResults: [{description: '', inTeam: false, memberCount: 1, name: 'cooks', publicAdmins: []}],
    textResults: ['b1', 'b2', 'b3', 'b4'].map(conversationIDKey => ({
      conversationIDKey,
      name: '',
      numHits: 1,
      query: 'soup',
      teamType: 'small' as const,
      time: 1,
    })),
  }
  const selected = (selectedIndex: number) => getInboxSearchSelected({...info, selectedIndex})
  // Rows 2 and 5 belong to results that open no conversation, and 10 lies just past the end.
  expect([1, 2, 5, 10].map(selected)).toEqual([{conversationIDKey: 'a2'}, null, null, null])
  expect(selected(6)).toEqual({conversationIDKey: 'b1', query: new HiddenString('soup')})
})

test('every line of a quote is marked', () => {
  // Even an empty text yields one marked line, and the quote ends with a line break.
  expect(formatTextForQuoting('')).toBe('> \n')
  expect(formatTextForQuoting('a\nb')).toBe('> a\n> b\n')
})

test('pictures fit into a box or fill a square', () => {
  expect(clampImageSize(400, 100, 200, 200)).toEqual({height: 50, width: 200})
  // The height decides here: 100 * 200 / 401 is about 49.9, which must come out as the whole
  // number 50.
  expect(clampImageSize(100, 401, 200, 200)).toEqual({height: 200, width: 50})
  // A picture smaller than the box is not enlarged.
  expect(clampImageSize(20, 10, 200, 200)).toEqual({height: 10, width: 20})
  // The shorter side is brought to 50, which makes the picture 100 wide. The 50 that stick out are
  // split into margins of -25 on the left and right.
  expect(zoomImage(200, 100, 50)).toEqual({
    dims: {height: 50, width: 100},
    margins: {marginBottom: 0, marginLeft: -25, marginRight: -25, marginTop: 0},
  })
})
