/*
 * Follows the user into and out of conversations, with a client that talks to a simulated service.
 * The tests send actions, then compare the selected conversation, the visible path and the store
 * with what the service holds. Rules set on the service delay a call or make it fail, and must be
 * in place before the action that is to meet them. Timers are fake, so a delayed answer comes when
 * wait moves the clock.
 */
import {openChat, openTalk, wait} from '@/actions/chat/testing'
import {watchActions} from '@/app/testing'
import {
  createJoinConversation,
  createLeaveConversation,
  createMessageReplyPrivately,
  createPreviewConversation,
} from '@/constants/actions/chat'
import {createNavigateAppend} from '@/constants/actions/route-tree'
import {createFinishedTeamBuilding} from '@/constants/actions/team-building'
import {getSelectedConversation} from '@/constants/chat'
import {selfToUser} from '@/constants/team-building'
import {getVisiblePath, getVisibleScreen} from '@/router-v2/navigation'
import {channelOf} from '../../../service/chat/conversations'
import {teamNamed} from '../../../service/teams/state'

const newConversation = 'chat.1.local.newConversationLocal'

beforeEach(() => {
  jest.useFakeTimers()
})

/**
 * Adds a way to look up a channel in the service's own data. It throws on an unknown name, so a
 * misspelt channel stops the test there and not in a later comparison with undefined.
 */
const openTeams = async () => {
  const client = await openChat()
  const {world} = client.service
  const channel = (name: string, teamname = 'lantern') => {
    const team = teamNamed(world, teamname)
    const found = team && channelOf(team, name)
    if (!found) throw new Error(`There is no channel ${teamname}#${name}`)
    return found
  }
  return {...client, channel}
}

test('whoever was picked in the people search is in a conversation at once', async () => {
  const {callsOf, go, service, talkWith} = await openChat()
  // The delay holds the answer back for a second, which leaves time to see the pending thread.
  // Without it the placeholder could be gone before the check.
  service.rules.delays.set(newConversation, 1000)
  const namespace = 'chat2'
  const users = ['bob', 'tess'].map(selfToUser)
  await go(createNavigateAppend({path: [{props: {namespace, title: 'New chat'}, selected: 'chatNewChat'}]}))
  await go(createFinishedTeamBuilding({namespace, users}))
  expect(getSelectedConversation()).toBe('PENDING-WAITING')
  // The name sent to the service includes alice, who is signed in and was not picked.
  expect(callsOf(newConversation)).toMatchObject([{tlfName: 'alice,bob,tess'}])
  await wait(1000)
  expect(getSelectedConversation()).toBe(talkWith('bob', 'tess').id)
  // The screen for picking people is no longer below the conversation, so going back leads to the
  // inbox.
  expect(getVisiblePath().map(({name}) => name)).toEqual([
    'loggedIn',
    'tabs.chatTab',
    'chatRoot',
    'chatConversation',
  ])
})

// The first row relies on the service itself to refuse unknown names. The second has a status,
// which makes the call fail once: nobody is to blame then, and everyone stays allowed.
test.each([
  [
    'people who are not there',
    'nobody,noone',
    undefined,
    {allowedUsers: ['bob'], disallowedUsers: ['nobody', 'noone']},
  ],
  ['a lost network', 'tess', 'scapinetworkerror', {allowedUsers: ['bob', 'tess'], disallowedUsers: []}],
] as const)('a conversation that can not be made says so: %s', async (_why, others, status, expected) => {
  const {chat, go, service} = await openChat()
  if (status) service.rules.fail(newConversation, status, 'No network', 1)
  await go(createPreviewConversation({participants: ['bob', ...others.split(',')], reason: 'tracker'}))
  expect(getSelectedConversation()).toBe('PENDING-ERROR')
  expect(chat().createConversationError).toMatchObject(expected)
})

test('whoever refuses and goes by another name can’t be left out', async () => {
  const {chat, go, service} = await openChat()
  await service.act('bob', 'zarnith.1.user.setUserBlocks', {
    blocks: [{setChatBlock: true, username: 'alice'}],
  })
  // The refusal names bob, but neither participant is written that way. Who would have to be left
  // out can't be told, so no one is offered as allowed.
  await go(createPreviewConversation({participants: ['viktor', '12125550142@phone'], reason: 'tracker'}))
  expect(chat().createConversationError).toMatchObject({allowedUsers: [], disallowedUsers: ['bob']})
})

test('a preview leads to the channel, or to why there is none', async () => {
  const {callsOf, channel, chat, go, service, store} = await openTeams()
  const preview = (payload: Parameters<typeof createPreviewConversation>[0]) =>
    go(createPreviewConversation(payload))
  // No channel is named here, and the preview goes to the general one.
  await preview({reason: 'teamRow', teamname: 'lantern'})
  expect(getSelectedConversation()).toBe(channel('general').id)
  await preview({channelname: 'mobile', reason: 'teamMention', teamname: 'lantern'})
  const {id: conversationIDKey} = channel('mobile')
  expect(getSelectedConversation()).toBe(conversationIDKey)
  expect(chat().metaMap.get(conversationIDKey)?.channelname).toBe('mobile')

  const byID = 'chat.1.local.previewConversationByIDLocal'
  // Earlier previews in this test have used the same call, so the count is taken relative to them.
  const before = callsOf(byID).length
  // A forward leads to a conversation from the user's own list and opens without asking the
  // service. A message link may lead elsewhere, which costs one call.
  await preview({conversationIDKey: channel('design').id, reason: 'forward'})
  expect(callsOf(byID)).toHaveLength(before)
  await preview({conversationIDKey: channel('support').id, reason: 'messageLink'})
  expect(callsOf(byID)).toHaveLength(before + 1)

  service.rules.fail(byID, 'scapinetworkerror', 'No network', 1)
  await preview({conversationIDKey, reason: 'messageLink'})
  // The thread opened last is still selected: a failed preview does not navigate.
  expect(getSelectedConversation()).toBe(channel('support').id)
  expect(store.getState().config.globalError?.message).toBe('No network')
})

// A missing channel shows up as an empty search result and a missing team as an error from the
// service. Both must end on the same page.
test.each([
  ['a channel', 'lantern'],
  ['a team', 'nowhere'],
])('a link to %s that is not there leads to a page that says so', async (_what, teamname) => {
  const {go} = await openChat()
  await go(createPreviewConversation({channelname: 'nothing', reason: 'appLink', teamname}))
  expect(getVisibleScreen()?.name).toBe('zarnithLinkError')
})

test('a private reply quotes what it answers', async () => {
  const {chat, conversationIDKey: sourceConversationIDKey, go, last, talkWith} = await openTalk('bob', 'dave')
  const {author, ordinal, text} = last('text')
  await go(createMessageReplyPrivately({ordinal, sourceConversationIDKey}))
  const {id} = talkWith(author)
  expect(getSelectedConversation()).toBe(id)
  // The quote becomes the draft of the conversation with the author and is not sent. The line
  // break at its end puts the answer below it.
  expect(chat().unsentTextMap.get(id)?.stringValue()).toBe(`> ${text.stringValue()}\n`)
})

test('a channel is left and joined again, and a failure is told', async () => {
  const {channel, chat, go, open, service} = await openTeams()
  // The list of members is taken once, so the checks further down rely on the service changing
  // this very array when alice leaves and joins.
  const {id: conversationIDKey, members} = channel('random')
  await open(conversationIDKey)
  service.rules.fail('chat.1.local.leaveConversationLocal', 'scapinetworkerror', 'No network', 1)
  await go(createLeaveConversation({conversationIDKey}))
  // The failure is told inside the conversation, which is still open. It was ordered for one call,
  // so the second attempt goes through.
  expect(chat().commandStatusMap.get(conversationIDKey)?.displayText).toBe(
    'Failed to leave. You are offline.'
  )
  await go(createLeaveConversation({conversationIDKey}))
  expect(members).not.toContain('alice')
  expect(getSelectedConversation()).toBe('EMPTY')
  await go(createJoinConversation({conversationIDKey}))
  expect(members).toContain('alice')
})

test('only a conversation with one other person shows who that is', async () => {
  const {open, talkWith} = await openChat()
  // The array fills up while the test runs. It is still empty after the group was opened, and gets
  // one entry from the talk with bob.
  const seen = watchActions('users:getBio')
  await open(talkWith('bob', 'dave').id)
  expect(seen).toEqual([])
  await open(talkWith('bob').id)
  expect(seen).toEqual(['users:getBio'])
})
