/*
 * Stores the news about teams, such as new and deleted ones, reset users and access requests, and
 * marks banners as seen. News that equals the stored news keeps its identity. Nothing here turns a
 * banner's mark off again.
 */
import type {TeamsState} from '@/constants/teams/state'
import {keepSame} from '@/util/keep-same'
import type {Handlers} from '@/util/make-reducer'

/** What the user hasn't seen yet, and which banners they have. */
export const news: Handlers<TeamsState> = {
  'teams:setNewTeamInfo': (draft, {payload: {deletedTeams, newTeams, teamIDToResetUsers}}, stored) => {
    draft.deletedTeams = keepSame(stored.deletedTeams, deletedTeams)
    draft.newTeams = keepSame(stored.newTeams, newTeams)
    draft.teamIDToResetUsers = keepSame(stored.teamIDToResetUsers, teamIDToResetUsers)
  },
  'teams:setNewTeamRequests': (draft, {payload: {newTeamRequests}}, stored) => {
    draft.newTeamRequests = keepSame(stored.newTeamRequests, newTeamRequests)
  },
  'teams:setTeamSawChatBanner': draft => {
    draft.sawChatBanner = true
  },
  'teams:setTeamSawSubteamsBanner': draft => {
    draft.sawSubteamsBanner = true
  },
}
