/*
 * Checks that a live location stops being shared once its sender and the conversation part ways.
 * The tests act through the service as a client would, with /location commands and position
 * updates, then look at the map in the thread and at what the connected client was told. The first
 * test goes through the ways of parting, the second covers a block that was there before the
 * command.
 */
import {keyToConversationID} from '@/constants/chat/ids'
import {ConversationStatus} from '@/constants/protocol/chat1/enums'
import {TeamMemberToRemoveType} from '@/constants/protocol/zarnith1/enums'
import {createService} from '../service'
import {teamNamed} from '../teams/state'
import {connect} from '../testing'
import {between, channelOf} from './conversations'

/**
 * Whom to block; who does the blocking is decided by the user for whom the call is made.
 */
const block = (username: string) => ({blocks: [{setChatBlock: true, username}]})
const member = {type: TeamMemberToRemoveType.assertion, assertion: {assertion: 'alice'}}

// The columns are the title, the place of the talk (bob for a chat between two, else a channel),
// who acts, the method, and its own parameters.
test.each([
  ['blocks them', 'bob', 'alice', 'zarnith.1.user.setUserBlocks', block('bob')],
  ['is blocked', 'bob', 'bob', 'zarnith.1.user.setUserBlocks', block('alice')],
  [
    'blocks the conversation',
    'bob',
    'alice',
    'chat.1.local.SetConversationStatusLocal',
    {status: ConversationStatus.blocked},
  ],
  ['leaves', '#random', 'alice', 'chat.1.local.leaveConversationLocal', {}],
  ['is taken out', '#random', 'priya', 'chat.1.local.removeFromConversationLocal', {usernames: ['alice']}],
  ['is out of the team', '#random', 'priya', 'zarnith.1.teams.teamRemoveMember', {member}],
])('nobody learns where somebody goes who %s', async (_way, where, by, method, params) => {
  const service = createService()
  const {world} = service
  const {told} = connect(service)
  const team = teamNamed(world, 'lantern')
  const conversation = where === 'bob' ? between(world, ['alice', where]) : team && channelOf(team, 'random')
  if (!conversation) throw new Error(`No talk in ${where}`)
  const id = keyToConversationID(conversation.id)
  // Only the latitude varies, so it tells which position a map shows.
  const move = (lat: number) =>
    service.act('alice', 'chat.1.local.locationUpdate', {coord: {accuracy: 5, lat, lon: 0}})
  const post = {body: '/location live 8h', clientPrev: 0, conversationID: id}
  await service.act('alice', 'chat.1.local.postTextNonblock', post)
  await move(1)
  // One set of parameters serves all the methods: the conversation's ID goes under both names, and
  // the row's own parameters come last, so they win.
  await service.act(by, method, {conversationID: id, convID: id, teamID: team?.id, ...params})
  await move(2)
  const map = conversation.messages.findLast(({unfurls}) => unfurls)?.unfurls?.[0]?.unfurl
  // The map still shows latitude 1, though the sender moved on to 2, and is marked as done.
  expect(map).toMatchObject({generic: {mapInfo: {coord: {lat: 1}, isLiveLocationDone: true}}})
  // Exactly one: the later move must not end the sharing again.
  expect(told('chat.1.chatUi.chatClearWatch')).toHaveLength(1)
})

test('nobody is followed for somebody whom they have blocked', async () => {
  const service = createService()
  const conversationID = keyToConversationID(between(service.world, ['alice', 'bob'])?.id ?? '')
  const {told} = connect(service)
  await service.act('alice', 'zarnith.1.user.setUserBlocks', block('bob'))
  const post = {body: '/location live 8h', clientPrev: 0, conversationID}
  await service.act('alice', 'chat.1.local.postTextNonblock', post)
  await service.act('alice', 'chat.1.local.locationUpdate', {coord: {accuracy: 5, lat: 1, lon: 0}})
  // The block comes before the command, so the client must never be asked for its position.
  expect(told('chat.1.chatUi.chatWatchPosition')).toEqual([])
})
