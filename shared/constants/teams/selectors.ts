/*
 * Reads team data out of the root state for screens. Several lookups fall back to a shared empty
 * value, so a missing entry gives the same reference each time; others return undefined to tell
 * that nothing is known. Derived values, such as sorted lists and the wizard's team, are memoized
 * for the same reason.
 */
import {freeze} from 'immer'
import type {RootState} from '@/reducers'
import {memoize} from '@/util/memoize'
import {compareCodeUnits} from '@/util/words'
import {emptyMap, emptySet} from '../chat/empty'
import type {ConversationIDKey} from '../chat/ids'
import {UIInboxBigTeamRowTyp} from '../protocol/chat1/enums'
import {emptyTeamDetails} from './details'
import {newTeamWizardTeamID, noTeamID, type TeamID} from './ids'
import {emptyTeamMeta, makeTeamMeta, type TeamMeta} from './meta'
import type {TeamChannelInfo, TeamsState} from './state'
import type {SparseMemberInfo} from './team-tree'

/**
 * Takes plain values instead of the wizard's state, so a change to another wizard field, such as
 * the description, still yields the same object.
 */
const metaOfNewTeam = memoize((isOpen: boolean, showcasing: boolean, name: string) =>
  makeTeamMeta({
    id: newTeamWizardTeamID,
    isMember: true,
    isOpen,
    memberCount: 0,
    showcasing,
    teamname: name || 'New team',
  })
)

/** Knows the team of the new-team wizard, too. */
export const getTeamMeta = ({teams}: RootState, teamID: TeamID) => {
  // The wizard's id is tested before the map is read, so its team needs no entry in teamMeta.
  const {name, open, profileShowcase} = teams.newTeamWizard
  return teamID === newTeamWizardTeamID
    ? metaOfNewTeam(open, profileShowcase, name)
    : (teams.teamMeta.get(teamID) ?? emptyTeamMeta)
}

export const getTeamDetails = ({teams}: RootState, teamID: TeamID) =>
  teams.teamDetails.get(teamID) ?? emptyTeamDetails

export const getTeamID = ({teams}: RootState, teamname: string) =>
  teams.teamNameToID.get(teamname) ?? noTeamID

/**
 * Reads teamMeta directly: an unknown team gives undefined, not the name in emptyTeamMeta, and the
 * wizard's placeholder name isn't used.
 */
export const getTeamNameFromID = ({teams}: RootState, teamID: TeamID) => teams.teamMeta.get(teamID)?.teamname

/**
 * Shared by callers who ask for an unknown channel, hence frozen: a change made by one would reach
 * the others.
 */
const noChannel: TeamChannelInfo = freeze({channelname: '', conversationIDKey: '', description: ''})

export const getTeamChannelInfo = (
  {teams}: RootState,
  teamID: TeamID,
  conversationIDKey: ConversationIDKey
) => teams.channelInfo.get(teamID)?.get(conversationIDKey) ?? noChannel

/**
 * Undefined means that no policy is stored for the team, which differs from a stored 'retain'
 * policy.
 */
export const getTeamRetentionPolicyByID = ({teams}: RootState, teamID: TeamID) =>
  teams.teamIDToRetentionPolicy.get(teamID)

export const getTeamWelcomeMessageByID = ({teams}: RootState, teamID: TeamID) =>
  teams.teamIDToWelcomeMessage.get(teamID)

export const getTeamResetUsers = ({teams}: RootState, teamID: TeamID): ReadonlySet<string> =>
  teams.teamIDToResetUsers.get(teamID) ?? emptySet

export const getTeamLoadingInvites = ({teams}: RootState, teamname: string): ReadonlyMap<string, boolean> =>
  teams.teamNameToLoadingInvites.get(teamname) ?? emptyMap

export const getTeamMemberLastActivity = ({teams}: RootState, teamID: TeamID, username: string) =>
  teams.teamMemberToLastActivity.get(teamID)?.get(username)

export const getEmailInviteError = ({teams}: RootState) => teams.errorInEmailInvite

export const isTeamWithChosenChannels = ({teams}: RootState, teamname: string) =>
  teams.teamsWithChosenChannels.has(teamname)

/** Whether the inbox shows the team with its channels. */
export const isBigTeam = ({chat2}: RootState, teamID: TeamID) =>
  !!chat2.inboxLayout?.bigTeams?.some(
    row => row.state === UIInboxBigTeamRowTyp.label && row.label.id === teamID
  )

/**
 * Folds case for the comparison alone; the names keep their spelling. Names that differ only in
 * case compare as equal and stay in the order they came in.
 */
const compareNames = (a: string, b: string) => compareCodeUnits(a.toUpperCase(), b.toUpperCase())

/**
 * Callers share the returned array, so they must copy it before changing it. The set has to be
 * replaced, not altered in place, for new names to show up.
 */
const sortNames = memoize((names: ReadonlySet<string>) => [...names].sort(compareNames))
export const getSortedTeamnames = ({teams}: RootState) => sortNames(teams.teamnames)

export const sortTeamsByName = memoize((metas: ReadonlyMap<TeamID, TeamMeta>) =>
  [...metas.values()].sort((a, b) => compareNames(a.teamname, b.teamname))
)

/**
 * Says that somebody is known not to be in a loaded team, whereas undefined says that nothing is
 * known.
 */
const notAMember: SparseMemberInfo = freeze({type: 'none'})

/** Somebody's place in the team, as far as it is known. */
export const maybeGetSparseMemberInfo = (
  {teams}: RootState,
  teamID: TeamID,
  username: string
): SparseMemberInfo | undefined => {
  // Loaded details win even when they lack the user, so an older find from the tree search can't
  // bring back somebody who has left.
  const details = teams.teamDetails.get(teamID)
  return details
    ? (details.members.get(username) ?? notAMember)
    : teams.treeLoaderTeamIDToSparseMemberInfos.get(teamID)?.get(username)
}

/** How much in the team waits for the user. */
export const getTeamRowBadgeCount = (
  newTeamRequests: TeamsState['newTeamRequests'],
  teamIDToResetUsers: TeamsState['teamIDToResetUsers'],
  teamID: TeamID
) => (newTeamRequests.get(teamID)?.size ?? 0) + (teamIDToResetUsers.get(teamID)?.size ?? 0)
