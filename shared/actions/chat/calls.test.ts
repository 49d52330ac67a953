/*
 * Checks which calls the service receives when chat actions are dispatched. The table pairs a
 * service method with a function that makes the action and one that makes the expected parameters,
 * and a single test body runs through all rows. A separate test follows an action that ends on a
 * files screen instead.
 */
import {openTalk} from '@/actions/chat/testing'
import {
  createDismissJourneycard,
  createFetchUserEmoji,
  createOpenFolder,
  createRefreshMutualTeamsInConv,
  createResetLetThemIn,
  createSetMinWriterRole,
  createUpdateLastCoord,
} from '@/constants/actions/chat'
import {keyToConversationID} from '@/constants/chat/ids'
import {JourneycardType} from '@/constants/protocol/chat1'
import {TeamRole} from '@/constants/protocol/zarnith1'
import {getRouteParamsFromRoute, getVisibleScreen} from '@/router-v2/navigation'
import type {Action} from '@/util/action'

beforeEach(() => {
  jest.useFakeTimers()
})

const coord = {accuracy: 12, lat: 37.02, lon: -7.93}

// Both functions get the conversation in the form they need: the key for the action, the binary id
// for the call. The journey card row shows that the ordinal 7.5 stays behind in the app, and the
// emoji row that the key EMPTY is sent as a null id.
test.each<[string, (conversationIDKey: string) => Action, (convID: Uint8Array) => object]>([
  [
    'addTeamMemberAfterReset',
    conversationIDKey => createResetLetThemIn({conversationIDKey, username: 'bob'}),
    convID => ({convID, username: 'bob'}),
  ],
  [
    'dismissJourneycard',
    conversationIDKey =>
      createDismissJourneycard({cardType: JourneycardType.addPeople, conversationIDKey, ordinal: 7.5}),
    convID => ({cardType: 2, convID}),
  ],
  [
    'getMutualTeamsLocal',
    conversationIDKey => createRefreshMutualTeamsInConv({conversationIDKey}),
    () => ({usernames: ['bob', 'dave']}),
  ],
  ['locationUpdate', () => createUpdateLastCoord({coord}), () => ({coord})],
  [
    'setConvMinWriterRoleLocal',
    conversationIDKey => createSetMinWriterRole({conversationIDKey, role: 'admin'}),
    convID => ({convID, role: TeamRole.admin}),
  ],
  [
    'userEmojis',
    () => createFetchUserEmoji({conversationIDKey: 'EMPTY'}),
    () => ({convID: null, opts: {getAliases: true, getCreationInfo: false, onlyInTeam: false}}),
  ],
])('the service gets the call %s', async (method, action, params) => {
  const {callsOf, conversationIDKey, go} = await openTalk('bob', 'dave')
  await go(action(conversationIDKey))
  // Comparing with a list of one also proves that the call was made once.
  expect(callsOf(`chat.1.local.${method}`)).toEqual([params(keyToConversationID(conversationIDKey))])
})

test('the files of a conversation are those of its people', async () => {
  const {conversationIDKey, go} = await openTalk('bob', 'dave')
  await go(createOpenFolder({conversationIDKey}))
  // The folder name includes alice, the signed-in user, although openTalk is given the other two.
  expect(getRouteParamsFromRoute(getVisibleScreen(), 'fsRoot')?.path).toBe('/zarnith/private/alice,bob,dave')
})
