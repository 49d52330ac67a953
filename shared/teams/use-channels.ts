/*
 * Gives components the channels of a team and the people in them, from two sources.
 * useAllChannelMetas asks the service itself and returns the result from its own load, while
 * useChannelList has the store filled and reads the channels from there. The participant hooks
 * load nothing: they combine a channel's participants with the team's members, both from the
 * store.
 */
import {createLoadTeamChannelList} from '@/constants/actions/teams'
import type {ConversationIDKey} from '@/constants/chat/ids'
import {inboxUIItemToConversationMeta} from '@/constants/chat/metas/convert'
import type {ConversationMeta} from '@/constants/chat/metas/meta'
import {getParticipantInfo} from '@/constants/chat/participants'
import {
  ConversationMembersType,
  localGetTLFConversationsLocalRpcPromise,
  TopicType,
} from '@/constants/protocol/chat1'
import type {TeamID} from '@/constants/teams/ids'
import {userInTeamNotBotWithInfo} from '@/constants/teams/members'
import {getTeamDetails, getTeamNameFromID} from '@/constants/teams/selectors'
import {getChannelsWaitingKey} from '@/constants/teams/waiting-keys'
import type {RootState} from '@/reducers'
import {compareNames} from '@/util/compare-names'
import {useSelector} from '@/util/container'
import {useLoad} from '@/util/use-load'
import {useLoadAction} from '@/util/use-load-action'

type Metas = ReadonlyMap<ConversationIDKey, ConversationMeta>
/**
 * Shared by all callers, so that the map keeps its identity from render to render while there is
 * no data.
 */
const noMetas: Metas = new Map()

const loadChannels = async (teamID: TeamID, tlfName: string): Promise<Metas> => {
  const {convs} = await localGetTLFConversationsLocalRpcPromise(
    {membersType: ConversationMembersType.team, tlfName, topicType: TopicType.chat},
    getChannelsWaitingKey(teamID)
  )
  // A missing list becomes an empty one, and conversations that can't be converted are left out.
  const metas = convs?.flatMap(item => inboxUIItemToConversationMeta(undefined, item) ?? []) ?? []
  return new Map(metas.map(meta => [meta.conversationIDKey, meta]))
}

/** Its conversations know it before the list of teams has come. */
const getNameOf = (state: RootState, teamID: TeamID) =>
  getTeamNameFromID(state, teamID) ??
  [...state.chat2.metaMap.values()].find(meta => meta.teamID === teamID)?.teamname ??
  ''

/** All channels of a team, also those that the user isn't in. With `dontLoad` only when asked to. */
export const useAllChannelMetas = (teamID: TeamID, dontLoad = false) => {
  // The service is asked by name, not by ID. The name is therefore part of the key below, which
  // changes when the name becomes known or the team is renamed.
  const teamname = useSelector(state => getNameOf(state, teamID))
  const {data, error, loading, reload} = useLoad(
    () => loadChannels(teamID, teamname),
    `${teamID} ${teamname}`,
    {onlyOnRequest: dontLoad}
  )
  return {channelMetas: data ?? noMetas, error, loadingChannels: loading, reloadChannels: reload}
}

/** The people in a channel who are in its team, without bots. */
export const useChannelParticipants = (teamID: TeamID, conversationIDKey: ConversationIDKey) => {
  const {all} = useSelector(state => getParticipantInfo(state, conversationIDKey))
  const {members} = useSelector(state => getTeamDetails(state, teamID))
  // The participants keep their order; those who aren't in the team or are bots drop out.
  return all.filter(username => userInTeamNotBotWithInfo(members, username))
}

/** How many those are; -1 while nobody knows. */
export const useChannelSize = (teamID: TeamID, conversationIDKey: ConversationIDKey) => {
  const {length} = useChannelParticipants(teamID, conversationIDKey)
  // Both parts have to be in the store before the count means anything. With five participants but
  // no team details yet, the result is -1 and not a count made without the members.
  return useSelector(({chat2, teams}) =>
    chat2.participantMap.has(conversationIDKey) && teams.teamDetails.has(teamID) ? length : -1
  )
}

/**
 * general is compared under an empty name, so that a channel such as announcements doesn't come
 * before it.
 */
const rank = (name: string) => (name === 'general' ? '' : name)

export const generalFirst = (a: {channelname: string}, b: {channelname: string}) =>
  compareNames(rank(a.channelname), rank(b.channelname))

/** Has the store load a team's channels with their people. #general comes first. */
export const useChannelList = (teamID: TeamID, isNeeded = true) => {
  const teamname = useSelector(state => getTeamNameFromID(state, teamID))
  const infos = useSelector(({teams}) => teams.channelInfo.get(teamID))
  // While the list isn't needed, false is passed instead of an action, but channels already in the
  // store are still returned.
  const {error, loading, reload} = useLoadAction(
    isNeeded && createLoadTeamChannelList({teamID}),
    `${teamID} ${teamname}`
  )
  // Undefined until the store has an entry for the team, which tells a list not yet loaded from an
  // empty one. The sort works on a copy and leaves the map in the store as it is.
  const channels = infos && [...infos.values()].sort(generalFirst)
  return {channels, error, loading, reload}
}
