/*
 * Keeps a team's channels and the tab remembered for a conversation. A loaded list replaces the
 * team's earlier one, but is first compared with the stored one to keep what is equal. Then the
 * team's ticks are checked against it.
 */
import type {TeamsState} from '@/constants/teams/state'
import {keepSame, keepSameValues} from '@/util/keep-same'
import type {Handlers} from '@/util/make-reducer'
import {untickMissing} from './selections'

export const channels: Handlers<TeamsState> = {
  'teams:rememberChannelTab': (draft, {payload: {conversationIDKey, tab}}) => {
    draft.rememberedChannelTabs.set(conversationIDKey, tab)
  },
  'teams:setTeamsWithChosenChannels': (draft, {payload: {teamsWithChosenChannels}}, stored) => {
    draft.teamsWithChosenChannels = keepSame(stored.teamsWithChosenChannels, teamsWithChosenChannels)
  },
  'teams:teamChannelListLoaded': (draft, {payload}, stored) => {
    const {channels: loaded, teamID} = payload
    draft.channelInfo.set(teamID, keepSameValues(stored.channelInfo.get(teamID), loaded))
    untickMissing(draft.teamSelectedChannels.get(teamID), key => loaded.has(key))
  },
}
