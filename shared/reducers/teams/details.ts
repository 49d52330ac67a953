/*
 * Holds the loaded details, members and version of a team, and the state of the screens that show
 * them. Loading with a subscription and unsubscribing move one counter per team up and down. Fresh
 * data is compared with the stored state before it goes into the draft, so that equal parts keep
 * their identity. Loaded details also correct the team's name and drop ticks of members who are
 * gone.
 */
import {annotatedTeamToDetails, type TeamDetails} from '@/constants/teams/details'
import type {TeamID} from '@/constants/teams/ids'
import {isSameMember} from '@/constants/teams/members'
import {isSubteam} from '@/constants/teams/names'
import type {TeamsState} from '@/constants/teams/state'
import {ratchetTeamVersion} from '@/constants/teams/versions'
import {keepSame, keepSameValues} from '@/util/keep-same'
import type {Handlers} from '@/util/make-reducer'
import {untickMissing} from './selections'

const changeSubscribers = ({teamDetailsSubscriptionCount: counts}: TeamsState, teamID: TeamID, by: 1 | -1) =>
  // A screen that was open during a logout says goodbye to a team that nobody counts any more.
  counts.set(teamID, Math.max(0, (counts.get(teamID) ?? 0) + by))

/**
 * The fresh details win in every field. These three are compared one by one, so a new description,
 * for example, doesn't make an equal list of members look changed.
 */
const keepParts = (stored: TeamDetails | undefined, fresh: TeamDetails): TeamDetails => ({
  ...fresh,
  members: keepSameValues(stored?.members, fresh.members, isSameMember),
  settings: keepSame(stored?.settings, fresh.settings),
  subteams: keepSame(stored?.subteams, fresh.subteams),
})

/**
 * Ignores case. A subteam whose meta isn't known has no name to compare and is left out.
 */
const subteamsNamed = ({teamDetails, teamMeta}: TeamsState, parentTeam: TeamID, filter: string) =>
  [...(teamDetails.get(parentTeam)?.subteams ?? [])].filter(subteam =>
    teamMeta.get(subteam)?.teamname.toLowerCase().includes(filter.toLowerCase())
  )

/** What is loaded for one team, most of it for the screens that show the team. */
export const details: Handlers<TeamsState> = {
  'teams:loadTeam': (draft, {payload: {_subscribe, teamID}}) => {
    if (_subscribe) changeSubscribers(draft, teamID, 1)
  },
  'teams:setMembers': (draft, {payload: {members, teamID}}, stored) => {
    draft.teamIDToMembers.set(
      teamID,
      keepSameValues(stored.teamIDToMembers.get(teamID), members, isSameMember)
    )
  },
  'teams:setSubteamFilter': (draft, {payload: {filter, parentTeam}}, stored) => {
    draft.subteamFilter = filter
    // Undefined means that nothing is being filtered, an empty set that no subteam matches.
    draft.subteamsFiltered =
      parentTeam && filter ? new Set(subteamsNamed(stored, parentTeam, filter)) : undefined
  },
  'teams:setTeamVersion': (draft, {payload: {teamID, version}}) => {
    draft.teamVersion.set(teamID, ratchetTeamVersion(version, draft.teamVersion.get(teamID)))
  },
  'teams:rememberTab': ({rememberedTabs}, {payload: {tab, teamID}}) => {
    rememberedTabs.set(teamID, tab)
  },
  'teams:teamLoaded': (draft, {payload: {team, teamID}}, stored) => {
    const meta = draft.teamMeta.get(teamID)
    // Runs before the details are stored. With 't' known as 'cooks.day', a load named
    // 'cooks.night' renames it, while 'cooks' coming back as 'bakers' throws.
    if (meta && team.name && meta.teamname !== team.name) {
      // Only subteams can be renamed.
      if (!isSubteam(team.name)) throw new Error('Team name mismatch! Please report this error.')
      meta.teamname = team.name
    }
    const loaded = keepParts(stored.teamDetails.get(teamID), annotatedTeamToDetails(team))
    draft.teamDetails.set(teamID, loaded)
    untickMissing(draft.teamSelectedMembers.get(teamID), username => loaded.members.has(username))
  },
  'teams:toggleInvitesCollapsed': ({invitesCollapsed}, {payload: {teamID}}) => {
    // A successful delete means that the team was collapsed, so one call both asks and expands.
    if (!invitesCollapsed.delete(teamID)) invitesCollapsed.add(teamID)
  },
  'teams:unsubscribeTeamDetails': (draft, {payload: {teamID}}) => {
    changeSubscribers(draft, teamID, -1)
  },
}
