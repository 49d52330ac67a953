/*
 * Feeds the client records that lack fields and checks that the readable ones beside them still
 * reach the store and that no global error appears. The first test pushes notifications for
 * badges, inbox and messages in turn, building on the state left by the one before; the second
 * answers a team request with incomplete members and invites.
 */
import {openChatWith, wait} from '@/actions/chat/testing'
import {createLoadTeam} from '@/constants/actions/teams'
import {getBotCommands, getCommands} from '@/constants/chat'
import {ChatActivityType, MessageUnboxedState} from '@/constants/protocol/chat1'
import {TLFVisibility} from '@/constants/protocol/zarnith1'
import {getTeamID} from '@/constants/teams/selectors'

const open = async () => {
  jest.useFakeTimers()
  const client = await openChatWith('bob')
  const {service, store} = client
  return {
    ...client,
    /** Sends what no type would let through. */
    push: async (method: string, params: unknown) => {
      service.tell(method, params)
      await wait()
    },
    state: store.getState,
  }
}

test('what lacks fields costs neither its neighbours nor the user a moment', async () => {
  const {conversationID, id, push, state} = await open()
  // Large, yet below the greatest safe integer of about 9.007e15, so newest + 1 further down is
  // still exact and counts as a later version.
  const newest = 9e15
  const conversation = {
    convID: id,
    name: 'alice,bob',
    time: 9e12,
    version: newest,
    visibility: TLFVisibility.private,
  }

  await push('zarnith.1.NotifyBadges.badgeState', {
    badgeState: {
      conversations: [{badgeCount: 1}, {badgeCount: 2, convID: conversationID, unreadMessages: 3}],
    },
  })
  // The entry without a convID is skipped. The map holds unreadMessages, 3, and not the badgeCount
  // of 2.
  expect(state().chat2.unreadMap).toEqual(new Map([[id, 3]]))

  // Of these three only the last is complete; the empty one and the one with just a participant
  // must not stop it from being stored.
  await push('chat.1.chatUi.chatInboxConversation', {
    convs: JSON.stringify([{}, {participants: [{assertion: 'x'}]}, conversation]),
  })
  expect(state().chat2.metaMap.get(id)).toMatchObject({inboxVersion: newest, trustedState: 'trusted'})
  // The input asks for them with every letter.
  expect([...getCommands(state(), id), ...getBotCommands(state(), id)]).toEqual([])

  await push('chat.1.NotifyChat.newChatActivity', {
    activity: {
      activityType: ChatActivityType.incomingMessage,
      incomingMessage: {
        conv: {...conversation, version: newest + 1},
        convID: conversationID,
        message: {state: MessageUnboxedState.valid},
      },
    },
  })
  // The message has a state but no content, yet the conversation sent along with it is still taken
  // in, as the raised version shows.
  expect(state().chat2.metaMap.get(id)?.inboxVersion).toBe(newest + 1)

  const row = {convID: id, name: 'bob'}
  await push('chat.1.chatUi.chatInboxLayout', {
    layout: JSON.stringify({bigTeams: [{state: 2}], smallTeams: [{name: 'x'}, {convID: 'ab'}, row]}),
  })
  // One small team lacks its convID and another its name, so only the row with both is left; the
  // big team with nothing but a state goes too.
  expect(state().chat2.inboxLayout).toMatchObject({bigTeams: [], smallTeams: [row]})

  await push('zarnith.1.NotifyTeam.teamTreeMembershipsPartial', {})
  // A method the client doesn't know, with null for parameters, must pass as quietly as a known
  // one with empty parameters.
  await push('zarnith.1.NotifySomething.new', null)
  expect(state().config.globalError).toBeUndefined()
})

test('a team is shown with as much of it as can be read', async () => {
  const {go, service, state} = await open()
  const teamID = getTeamID(state(), 'lantern')
  // The first member has a role but no username, which is the key of the members map, so only bob
  // can be listed.
  service.rules.answers.set('zarnith.1.teams.getAnnotatedTeam', {
    invites: [{}],
    members: [{role: 1}, {role: 1, status: 0, username: 'bob'}],
  })
  await go(createLoadTeam({_subscribe: true, teamID}))
  expect([...(state().teams.teamDetails.get(teamID)?.members.keys() ?? [])]).toEqual(['bob'])
  expect(state().config.globalError).toBeUndefined()
})
