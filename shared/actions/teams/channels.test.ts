/*
 * Drives the channel actions through the client that openTeams gives, and checks the store, the
 * visible screen and the calls that were made. Each test opens a client of its own. The helpers of
 * openChannels read the store anew at each call, so the same helper serves before and after an
 * action. Rules set on the service make a named call fail or wait, which brings about refusals and
 * late answers.
 */
import {openTeams} from '@/actions/teams/testing'
import {
  createCreateChannel,
  createCreateNewTeamFromConversation,
  createDeleteMultiChannelsConfirmed,
  createLoadTeamChannelList,
  createSaveChannelMembership,
  createUpdateChannelName,
  createUpdateTopic,
} from '@/constants/actions/teams'
import {getVisibleScreen} from '@/router-v2/navigation'

beforeEach(() => {
  jest.useFakeTimers()
})

const openChannels = async () => {
  const client = await openTeams()
  const teamID = client.idOf('lantern')
  // The list has to be in the store before a test goes on, because keyOf finds a channel's key
  // there.
  await client.go(createLoadTeamChannelList({teamID}))
  const channels = () => [...(client.teams().channelInfo.get(teamID)?.values() ?? [])]
  return {
    ...client,
    /** Their names and what they are for. */
    channels: () =>
      Object.fromEntries(channels().map(({channelname, description}) => [channelname, description])),
    // An unknown name gives an empty key and no error, so a misspelt name shows up later, in what
    // the test expects.
    keyOf: (name: string) =>
      channels().find(({channelname}) => channelname === name)?.conversationIDKey ?? '',
    teamID,
  }
}

test('a channel whose description is refused is opened all the same, and the user is told', async () => {
  const {channels, go, keyOf, service, state, teamID} = await openChannels()
  service.rules.fail('chat.1.local.postHeadlineNonblock', 'scgeneric', 'Too long.', 1)
  const channel = {channelname: 'tides', description: 'High', navToChatOnSuccess: true}
  await go(createCreateChannel({...channel, teamID}))
  // The channel is listed, with an empty description, because the handler asks for the list even
  // after the refusal.
  expect(channels()).toMatchObject({tides: ''})
  expect(getVisibleScreen()?.name).toBe('chatConversation')
  // The refusal is looked for under the new channel's own key in the chat, not in the global
  // error.
  expect(state().chat2.commandStatusMap.get(keyOf('tides'))?.displayText).toMatch(/description.*Too long/)

  // An ID without a team name in the store makes the handler throw before it calls the service.
  await go(createCreateChannel({...channel, teamID: 'nobody’s'}))
  expect(state().config.globalError?.message).toBe('Invalid team name')
})

test('a channel is made, described, renamed and opened', async () => {
  const {channels, go, keyOf, teamID} = await openChannels()
  expect(channels()).toMatchObject({backend: expect.stringContaining('Queues'), support: ''})
  await go(createCreateChannel({channelname: 'tides', description: 'High', navToChatOnSuccess: true, teamID}))
  expect(channels()).toMatchObject({tides: 'High'})
  // The key is taken now, since the name it is found by is about to change.
  const conversationIDKey = keyOf('tides')
  expect(getVisibleScreen()).toMatchObject({name: 'chatConversation', params: {conversationIDKey}})

  // The handlers for the topic and the name don't ask for the list themselves, so a load is sent
  // along with them.
  await go(
    createUpdateTopic({conversationIDKey, newTopic: 'Low', teamID}),
    createUpdateChannelName({conversationIDKey, newChannelName: 'ebb', teamID}),
    createLoadTeamChannelList({teamID})
  )
  expect(channels()).toMatchObject({ebb: 'Low'})
  expect(channels()).not.toHaveProperty('tides')
})

test('a channel that can’t be deleted keeps none of the others, and the failure shows', async () => {
  const {channels, go, keyOf, state, teamID} = await openChannels()
  await go(createCreateChannel({channelname: 'tides', teamID}))
  // The one in the middle is no channel.
  const doomed = [keyOf('tides'), 'ab', keyOf('random')]
  // The failure in the middle must not end the loop: the channel after it has to go as well, and
  // the error is thrown once all three have been tried.
  await go(createDeleteMultiChannelsConfirmed({channels: doomed, teamID}))
  for (const name of ['tides', 'random']) expect(channels()).not.toHaveProperty(name)
  expect(state().config.globalError).toBeDefined()
})

test('channels that are deleted at the second try are no longer said to be there', async () => {
  const {channels, go, keyOf, service, state, teamID} = await openChannels()
  // Built once, while both channels are in the store, so that the second try sends the very same
  // keys.
  const remove = createDeleteMultiChannelsConfirmed({channels: [keyOf('design'), keyOf('random')], teamID})
  service.rules.fail('chat.1.local.deleteConversationLocal', 'scgeneric', 'Not now', 2)
  await go(remove)
  // The list is loaded again after a failed try too, so random is still in it, next to the
  // message.
  expect([channels(), state().config.globalError?.message]).toMatchObject([{random: ''}, 'Not now'])
  await go(remove)
  // The second try also has to clear the error that the first one left behind.
  expect(state().config.globalError).toBeUndefined()
})

test('an old list of channels does not replace a newer one', async () => {
  const {channels, go, service, teamID, wait} = await openChannels()
  // The held list is asked for before tides exists. Making the channel asks for the list again,
  // and that later answer has to win over the held one.
  service.rules.hold('chat.1.local.getTLFConversationsLocal', 5000, 1)
  await go(createLoadTeamChannelList({teamID}), createCreateChannel({channelname: 'tides', teamID}))
  // Waiting for 6000 outlasts the hold of 5000, so the old answer has had its chance to do harm by
  // the time of the check.
  await wait(6000)
  expect(channels()).toHaveProperty('tides')
})

test('the user joins and leaves only the channels that have changed', async () => {
  const {callsOf, go, keyOf, service, state, teamID} = await openChannels()
  const [backend = '', design = '', random = ''] = ['backend', 'design', 'random'].map(keyOf)
  service.rules.fail('chat.1.local.leaveConversationLocal', 'scgeneric', 'Stay', 1)
  await go(
    createSaveChannelMembership({
      newChannelState: {[backend]: true, [design]: false, [random]: true},
      oldChannelState: {[backend]: true, [design]: true, [random]: false},
      teamID,
    })
  )
  // One join and not two: backend is a member before and after, so nothing is sent for it. The
  // refused departure from design doesn't keep random from being joined.
  expect(callsOf('chat.1.local.joinConversationByIDLocal')).toHaveLength(1)
  expect(state().config.globalError?.message).toBe('Stay')
})

test('a team that was made in the chat can have channels before the list of teams is looked at', async () => {
  const {go, idOf, teams} = await openTeams()
  await go(createCreateNewTeamFromConversation({conversationIDKey: 'ab', teamname: 'gulls'}))
  const teamID = idOf('gulls')
  await go(createCreateChannel({channelname: 'nests', teamID}))
  // The two are nests and a channel that the team had before it.
  expect(teams().channelInfo.get(teamID)?.size).toBe(2)
})
