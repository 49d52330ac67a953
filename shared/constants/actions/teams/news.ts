import type {TeamsState} from '@/constants/teams/state'
import {action} from '@/util/action'
import type {OfTeam} from './of-team'

// What has happened to the user's teams without them
export const createSetNewTeamInfo =
  action('teams:setNewTeamInfo').with<Pick<TeamsState, 'deletedTeams' | 'newTeams' | 'teamIDToResetUsers'>>()
export const createSetNewTeamRequests =
  action('teams:setNewTeamRequests').with<Pick<TeamsState, 'newTeamRequests'>>()
/** The user has seen the list of teams, and with it which ones are new or deleted. */
export const createClearNavBadges = action('teams:clearNavBadges')
/** The user has seen who asks to join. */
export const createTeamSeen = action('teams:teamSeen').with<OfTeam>()

// Banners that the user has closed, on whatever device
export const createSetTeamSawChatBanner = action('teams:setTeamSawChatBanner')
export const createSetTeamSawSubteamsBanner = action('teams:setTeamSawSubteamsBanner')
