/*
 * Carries out what the user does to the channels of a team: listing, making, renaming, describing,
 * deleting, joining and leaving. Team names come from the store by team ID, and a load or a new
 * channel needs one to go on. Making and deleting ask for a fresh list afterwards, which
 * readChannels fetches and hands to the store as an action. Failures take different ways: most
 * handlers let them be thrown, changes of membership report them one by one, and a refused
 * description is told in the conversation itself.
 */
import {createPreviewConversation} from '@/constants/actions/chat'
import {createNavigateAppend} from '@/constants/actions/route-tree'
import {createLoadTeamChannelList, createTeamChannelListLoaded} from '@/constants/actions/teams'
import {failedTo} from '@/constants/chat/failed-to'
import {type ConversationIDKey, conversationIDToKey, keyToConversationID} from '@/constants/chat/ids'
import {
  ConversationMembersType,
  localDeleteConversationLocalRpcPromise,
  localGetTLFConversationsLocalRpcPromise,
  localJoinConversationByIDLocalRpcPromise,
  localLeaveConversationLocalRpcPromise,
  localNewConversationLocalRpcPromise,
  localPostHeadlineNonblockRpcPromise,
  localPostHeadlineRpcPromise,
  localPostMetadataRpcPromise,
  localRefreshParticipantsRpcPromise,
  TopicType,
} from '@/constants/protocol/chat1'
import {TLFIdentifyBehavior, TLFVisibility} from '@/constants/protocol/zarnith1'
import type {TeamID} from '@/constants/teams/ids'
import {getTeamNameFromID} from '@/constants/teams/selectors'
import type {TeamChannelInfo} from '@/constants/teams/state'
import {
  createChannelWaitingKey,
  deleteChannelWaitingKey,
  teamWaitingKey,
  updateChannelNameWaitingKey,
} from '@/constants/teams/waiting-keys'
import {convertToError} from '@/engine/errors'
import logger from '@/engine/logger'
import type {RootState} from '@/reducers'
import {globalFailure} from '@/util/global-failure'
import {latestOnly} from '@/util/latest-only'
import {listenAction} from '@/util/listener'
import {neverThrowPromiseFunc} from '@/util/promises'
import {listenToWish} from '../wishes'

const chat = {membersType: ConversationMembersType.team, topicType: TopicType.chat}
const identifyBehavior = TLFIdentifyBehavior.chatGui

/**
 * A missing list counts as an empty one, so the caller can map over the result at once.
 */
const listChannels = async (teamname: string) =>
  (await localGetTLFConversationsLocalRpcPromise({...chat, tlfName: teamname})).convs ?? []

/**
 * Makes a private team conversation with the channel's name as its topic, and returns its key,
 * which the later steps need to describe and open it.
 */
const make = async (teamID: TeamID, teamname: string, channelname: string) => {
  const params = {
    ...chat,
    identifyBehavior,
    tlfName: teamname,
    tlfVisibility: TLFVisibility.private,
    topicName: channelname,
  }
  const {conv} = await localNewConversationLocalRpcPromise(params, createChannelWaitingKey(teamID))
  const conversationIDKey = conversationIDToKey(conv.info.id)
  // An answer without a usable ID is a failure. Otherwise the caller would go on to describe and
  // open a conversation that has no key.
  if (conversationIDKey) return conversationIDKey
  throw new Error('The service has made no channel.')
}

/** How the calls that change a channel name it. */
const channelOf = (state: RootState, teamID: TeamID, conversationIDKey: ConversationIDKey) => ({
  conversationID: keyToConversationID(conversationIDKey),
  identifyBehavior,
  tlfName: getTeamNameFromID(state, teamID) ?? '',
  tlfPublic: false,
})

/**
 * Returns the list as an action and leaves the dispatching to the caller, so that an outdated
 * answer can still be held back. The Map has one entry for each conversation; if one were listed
 * twice, the later entry would stay.
 */
const readChannels = async (teamID: TeamID, teamname: string) => {
  const channels = new Map(
    (await listChannels(teamname)).map(
      ({channel, convID, headline}): [ConversationIDKey, TeamChannelInfo] => [
        convID,
        {channelname: channel, conversationIDKey: convID, description: headline},
      ]
    )
  )
  // Nobody waits for these calls: the list is returned while the participants are still being
  // refreshed, and a failure among them doesn't spoil it.
  for (const channel of channels.keys())
    neverThrowPromiseFunc(() => localRefreshParticipantsRpcPromise({convID: keyToConversationID(channel)}))
  return createTeamChannelListLoaded({channels, teamID})
}

export const initChannels = () => {
  // Made once, outside the listener, because it has to remember earlier loads from one action to
  // the next. The team ID is the key: a newer load makes an older one of the same team worthless,
  // but leaves other teams alone.
  const latest = latestOnly<TeamID>()
  listenAction('teams:loadTeamChannelList', async (state, {payload: {teamID}}, api) => {
    const teamname = getTeamNameFromID(state, teamID)
    if (teamname) await latest(api, () => readChannels(teamID, teamname), teamID)
    else logger.warn('bailing on no teamMeta')
  })

  listenToWish('teams:createChannel', async (state, {payload}) => {
    const {channelname, description, navToChatOnSuccess, teamID} = payload
    const teamname = getTeamNameFromID(state, teamID)
    // Checked before the first call, so that nothing has been made yet when this is thrown.
    if (!teamname) throw new Error('Invalid team name')
    const conversationIDKey = await make(teamID, teamname, channelname)
    // The channel is there whatever becomes of its description, and a second try would find its name taken.
    const failure =
      !!description &&
      (await localPostHeadlineNonblockRpcPromise(
        {...channelOf(state, teamID, conversationIDKey), clientPrev: 0, headline: description},
        createChannelWaitingKey(teamID)
      ).then(() => undefined, convertToError))
    // By now failure is false if there was no description, undefined if it was saved, and an error
    // if it was refused. Just the error adds the actions of failedTo; the fresh list is asked for
    // in all three cases, and the chat opens if that was wanted.
    return [
      createLoadTeamChannelList({teamID}),
      navToChatOnSuccess &&
        createPreviewConversation({channelname, conversationIDKey, reason: 'newChannel', teamname}),
      ...(failure ? failedTo(conversationIDKey, "save the channel's description", failure) : []),
    ]
  })

  listenAction('teams:updateChannelName', async (state, {payload}) => {
    const {conversationIDKey, newChannelName, teamID} = payload
    await localPostMetadataRpcPromise(
      {...channelOf(state, teamID, conversationIDKey), channelName: newChannelName},
      updateChannelNameWaitingKey(teamID)
    )
  })
  // Shares its waiting key with the renaming above, so a screen that watches this key waits for
  // both changes.
  listenAction('teams:updateTopic', async (state, {payload: {conversationIDKey, newTopic, teamID}}) => {
    await localPostHeadlineRpcPromise(
      {...channelOf(state, teamID, conversationIDKey), headline: newTopic},
      updateChannelNameWaitingKey(teamID)
    )
  })

  // Deletes one channel after the other and collects the errors, so that a refusal doesn't keep
  // the remaining channels from being deleted.
  listenToWish('teams:deleteMultiChannelsConfirmed', async (_state, {payload}, {dispatch}) => {
    const {channels, teamID} = payload
    const failures: Array<unknown> = []
    for (const channel of channels)
      try {
        await localDeleteConversationLocalRpcPromise(
          {channelName: '', confirmed: true, convID: keyToConversationID(channel)},
          deleteChannelWaitingKey(teamID)
        )
      } catch (error) {
        failures.push(error)
      }
    // Has to come before the throw, which ends the handler: the channels that did go would
    // otherwise stay in the list. If two of three are refused, the first error is thrown and the
    // second is dropped.
    dispatch(createLoadTeamChannelList({teamID}))
    if (failures.length > 0) throw failures[0]
  })

  // The new state leads: a channel that it lacks is left alone. With {a: true, b: false} now and
  // {a: true, b: true} before, a is skipped and b is left.
  listenAction('teams:saveChannelMembership', async (_state, {payload}, {dispatch}) => {
    const {newChannelState, oldChannelState, teamID} = payload
    for (const [channel, isMember] of Object.entries(newChannelState)) {
      if (isMember === oldChannelState[channel]) continue
      const change = isMember
        ? localJoinConversationByIDLocalRpcPromise
        : localLeaveConversationLocalRpcPromise
      try {
        await change({convID: keyToConversationID(channel)}, teamWaitingKey(teamID))
      } catch (error) {
        // Reported on the spot instead of thrown, so the loop goes on with the next channel; two
        // refusals give two reports.
        dispatch(globalFailure(error))
      }
    }
  })
  listenAction('teams:manageChatChannels', (_state, {payload: {teamID}}) =>
    createNavigateAppend({path: [{props: {teamID}, selected: 'teamAddToChannels'}]})
  )
}
