/*
 * Tests which conversation counts as selected while screens are opened, covered and closed, and
 * what an open team thread learns when the team changes. openThread begins in the thread with bob
 * and notes each later selection as '+name' and each deselection as '-name', so that whole
 * sequences can be compared. In the team tests another member acts through the service, and the
 * client has to follow from what it is told.
 */
import {openChat, wait} from '@/actions/chat/testing'
import {
  createNavigateToThread,
  createPreviewConversation,
  createShowInfoPanel,
} from '@/constants/actions/chat'
import {createNavigateAppend, createNavigateUp, createSwitchTab} from '@/constants/actions/route-tree'
import {createLeftTeam} from '@/constants/actions/teams'
import {getBotsAndParticipants, getMeta, getSelectedConversation} from '@/constants/chat'
import {keyToConversationID} from '@/constants/chat/ids'
import {TeamMemberToRemoveType, TeamRole} from '@/constants/protocol/zarnith1'
import {getVisiblePath} from '@/router-v2/navigation'
import {listenAction} from '@/util/listener'

beforeEach(() => {
  jest.useFakeTimers()
})

/** Alice in the thread with bob, and what is selected and left from then on. */
const openThread = async () => {
  const client = await openChat()
  const bob = client.talkWith('bob').id
  const carol = client.talkWith('carol').id
  await client.open(bob)
  const names = new Map([
    [bob, 'bob'],
    [carol, 'carol'],
  ])
  const changes: Array<string> = []
  // Listening starts only after bob's thread is open, so his first selection is not in the list. A
  // conversation other than these two is noted by its key, as in '+EMPTY'.
  listenAction(['chat2:deselectedConversation', 'chat2:selectedConversation'], (_state, {payload, type}) => {
    const name = names.get(payload.conversationIDKey) ?? payload.conversationIDKey
    changes.push(`${type === 'chat2:selectedConversation' ? '+' : '-'}${name}`)
  })
  return {...client, bob, carol, changes}
}

/**
 * The two outermost levels are cut off, which leaves the screens from chatRoot on.
 */
const screens = () =>
  getVisiblePath()
    .slice(2)
    .map(({name}) => name)

test('one thread after another is selected', async () => {
  const {bob, carol, changes, go, open} = await openThread()
  await open(carol)
  expect(screens()).toEqual(['chatRoot', 'chatConversation', 'chatConversation'])
  await go(createNavigateUp())
  await go(createSwitchTab({tab: 'tabs.peopleTab'}))
  await go(createNavigateToThread({conversationIDKey: bob, reason: 'navChanged'}))
  // Opening carol gives '-bob' and '+carol', going up '-carol' and '+bob', and changing the tab
  // '-bob' and '+EMPTY'. The navigation with the reason 'navChanged' adds nothing.
  expect(changes).toEqual(['-bob', '+carol', '-carol', '+bob', '-bob', '+EMPTY'])
})

test.each(['push', 'inboxSearch'] as const)(
  'a modal leaves its thread selected, and another thread (%s) takes the place of both',
  async reason => {
    const {bob, carol, changes, chat, go} = await openThread()
    await go(createShowInfoPanel({conversationIDKey: bob, show: true}))
    await go(createShowInfoPanel({conversationIDKey: bob, show: false}))
    await go(createShowInfoPanel({conversationIDKey: bob, show: true}))
    expect(screens()).toEqual(['chatRoot', 'chatConversation', 'chatInfoPanel'])
    // The panel was opened, closed and opened again, but the thread beneath it stayed the same, so
    // no change may be noted.
    expect(changes).toEqual([])
    await go(createNavigateToThread({conversationIDKey: carol, reason}))
    expect(screens().at(-1)).toBe('chatConversation')
    expect(changes).toEqual(['-bob', '+carol'])
    // Being selected is not enough; the messages of the new thread must have been loaded, too.
    expect(chat().messageOrdinals.get(carol)?.length).toBeGreaterThan(0)
  }
)

test('a new conversation takes the place of the one that was being made', async () => {
  const {carol, changes, open} = await openThread()
  // This key is not a valid conversation, so opening it neither deselects bob nor selects
  // anything. Carol then replaces that screen, and since the key before hers is invalid, only
  // '+carol' is noted.
  await open('PENDING-WAITING')
  await open(carol)
  expect(screens()).toEqual(['chatRoot', 'chatConversation', 'chatConversation'])
  expect(changes).toEqual(['+carol'])
})

// The info panel is on top when the team is left. From the chat, both the panel and the thread
// close; from the teams, only the panel does.
test.each([
  ['chat', ['chatRoot']],
  ['teams', ['chatRoot', 'chatConversation']],
] as const)('whoever leaves a team from %s sees %p', async (context, expected) => {
  const {bob, go} = await openThread()
  await go(createShowInfoPanel({conversationIDKey: bob, show: true}))
  await go(createLeftTeam({context}))
  expect(screens()).toEqual(expected)
})

test('the thread of a team knows who has come and who leads, while it is open', async () => {
  const {go, service, store} = await openChat()
  await go(createPreviewConversation({reason: 'teamHeader', teamname: 'lantern'}))
  await wait(1000)
  const conversationIDKey = getSelectedConversation()
  const {teamID} = getMeta(store.getState(), conversationIDKey)
  const change = (method: string, assertion: string, role: TeamRole) =>
    service.act('priya', `zarnith.1.teams.${method}`, {teamID, users: [{assertion, role}]})
  await change('teamAddMembersMultiRole', 'nils', TeamRole.writer)
  await change('teamEditMembers', 'bob', TeamRole.admin)
  await wait(1000)
  const {participants} = getBotsAndParticipants(store.getState(), conversationIDKey, true)
  expect(participants).toContain('nils')
  // Leaders come first among the participants. Bob's exact place is left open, but as a new admin
  // he must be among the first three.
  expect(participants.slice(0, 3)).toContain('bob')
})

test('an open thread follows the role of the user, and closes when they are removed from the team', async () => {
  const {chat, go, service, store} = await openChat()
  await go(createPreviewConversation({reason: 'teamHeader', teamname: 'lantern'}))
  await wait(1000)
  const conversationIDKey = getSelectedConversation()
  const {teamID} = getMeta(store.getState(), conversationIDKey)
  // Tells whether alice may delete a text by someone else, which she may only as long as she leads
  // the team.
  const mayDelete = () =>
    [...(chat().messageMap.get(conversationIDKey)?.values() ?? [])].some(
      ({author, isDeleteable, type}) => type === 'text' && author !== 'alice' && isDeleteable
    )
  expect(mayDelete()).toBe(true)
  const convID = keyToConversationID(conversationIDKey)
  // From here on only admins may write, so that cannotWrite changes together with alice's role.
  await service.act('priya', 'chat.1.local.setConvMinWriterRoleLocal', {convID, role: TeamRole.admin})
  // As a writer alice loses both the deleting and the writing, and as an admin she gets both back,
  // all while the thread stays open.
  for (const role of [TeamRole.writer, TeamRole.admin]) {
    const users = [{assertion: 'alice', role}]
    await service.act('priya', 'zarnith.1.teams.teamEditMembers', {teamID, users})
    await wait(1000)
    const leads = role === TeamRole.admin
    expect(mayDelete()).toBe(leads)
    expect(getMeta(store.getState(), conversationIDKey).cannotWrite).toBe(!leads)
  }
  const assertion = {assertion: 'alice', removeFromSubtree: false}
  const member = {assertion, type: TeamMemberToRemoveType.assertion}
  // A modal covers the thread when alice is removed. The thread stays beneath it at first and is
  // closed only after the modal has gone.
  await go(createNavigateAppend({path: ['settingsAddEmail']}))
  await service.act('priya', 'zarnith.1.teams.teamRemoveMember', {member, teamID})
  await wait(1000)
  expect(screens()).toEqual(['chatRoot', 'chatConversation', 'settingsAddEmail'])
  await go(createNavigateUp())
  await wait(1000)
  expect(screens()).toEqual(['chatRoot'])
})
