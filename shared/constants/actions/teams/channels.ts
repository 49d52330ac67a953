import type {ConversationIDKey} from '@/constants/chat/ids'
import type {TeamChannelInfo} from '@/constants/teams/state'
import {action} from '@/util/action'
import type {OfConversation} from '../chat/of-conversation'
import type {OfTeam} from './of-team'

type OfChannel = OfConversation & OfTeam

export const createLoadTeamChannelList = action('teams:loadTeamChannelList').with<OfTeam>()
export const createTeamChannelListLoaded = action('teams:teamChannelListLoaded').with<
  OfTeam & {channels: Map<ConversationIDKey, TeamChannelInfo>}
>()

export const createCreateChannel = action('teams:createChannel').with<
  OfTeam & {channelname: string; description?: string; navToChatOnSuccess?: boolean}
>()

export const createUpdateChannelName = action('teams:updateChannelName').with<
  OfChannel & {newChannelName: string}
>()
export const createUpdateTopic = action('teams:updateTopic').with<OfChannel & {newTopic: string}>()

/** The user has confirmed it. */
export const createDeleteMultiChannelsConfirmed = action('teams:deleteMultiChannelsConfirmed').with<
  OfTeam & {channels: ReadonlyArray<ConversationIDKey>}
>()

/** Shows the channels to choose from. */
export const createManageChatChannels = action('teams:manageChatChannels').with<OfTeam>()
type Memberships = Readonly<Record<ConversationIDKey, boolean>>
/** Joins and leaves channels, so that the user is in those that the new state says. */
export const createSaveChannelMembership = action('teams:saveChannelMembership').with<
  OfTeam & {newChannelState: Memberships; oldChannelState: Memberships}
>()
/** The user has looked through the channels, on whatever device. */
export const createAddTeamWithChosenChannels = action('teams:addTeamWithChosenChannels').with<OfTeam>()
export const createSetTeamsWithChosenChannels = action('teams:setTeamsWithChosenChannels').with<{
  /** Their names. */
  teamsWithChosenChannels: Set<string>
}>()
