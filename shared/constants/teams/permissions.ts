import {freeze} from 'immer'
import type {RootState} from '@/reducers'
import {newTeamWizardTeamID, type TeamID} from './ids'
import type {TeamRoleEntry} from './role-map'
import {isAdminOrOwner, isOwner, type TeamRoleType} from './roles'
import {getTeamDetails, getTeamMeta} from './selectors'

/** What the user may do in a team. */
export interface CanUserPerform {
  /** Let everybody join, or nobody. */
  changeOpenTeam: boolean
  /** Ignore those who ask to join, or not. */
  changeTarsDisabled: boolean
  chat: boolean
  createChannel: boolean
  deleteChannel: boolean
  deleteChatHistory: boolean
  deleteOtherEmojis: boolean
  deleteOtherMessages: boolean
  deleteTeam: boolean
  editChannelDescription: boolean
  editTeamDescription: boolean
  /** Become a member of a team that the user leads from above. */
  joinTeam: boolean
  /** Be the first in the list of members. */
  listFirst: boolean
  manageBots: boolean
  manageEmojis: boolean
  manageMembers: boolean
  manageSubteams: boolean
  pinMessage: boolean
  renameChannel: boolean
  renameTeam: boolean
  setMinWriterRole: boolean
  /** Let all members show the team on their profiles. */
  setPublicityAny: boolean
  setRetentionPolicy: boolean
  /** Let everybody see the team. */
  setTeamShowcase: boolean
}

const derive = ({implicitAdmin, role}: TeamRoleEntry): CanUserPerform => {
  const leads = isAdminOrOwner(role)
  const leadsSomehow = leads || implicitAdmin
  const writes = leads || role === 'writer'
  return {
    changeOpenTeam: leadsSomehow,
    changeTarsDisabled: leadsSomehow,
    chat: writes || role === 'bot' || role === 'reader',
    createChannel: writes,
    deleteChannel: leads,
    deleteChatHistory: leads,
    deleteOtherEmojis: leads,
    deleteOtherMessages: leads,
    deleteTeam: isOwner(role) || implicitAdmin,
    editChannelDescription: writes,
    editTeamDescription: leadsSomehow,
    joinTeam: role === 'none' && implicitAdmin,
    listFirst: implicitAdmin,
    manageBots: leadsSomehow,
    manageEmojis: writes,
    manageMembers: leadsSomehow,
    manageSubteams: leadsSomehow,
    pinMessage: writes,
    renameChannel: writes,
    renameTeam: implicitAdmin,
    setMinWriterRole: leads,
    setPublicityAny: leadsSomehow,
    setRetentionPolicy: leads,
    setTeamShowcase: leads,
  }
}

const derived = new Map<string, CanUserPerform>()

/** Gives the same record each time, so that nothing redraws for it. */
export const deriveCanPerform = (entry: TeamRoleEntry = {implicitAdmin: false, role: 'none'}) => {
  const key = `${entry.role}${entry.implicitAdmin}`
  const known = derived.get(key) ?? freeze(derive(entry))
  derived.set(key, known)
  return known
}

const creator: TeamRoleEntry = {implicitAdmin: false, role: 'owner'}

/** Knows the team of the new-team wizard, too. */
const entryOf = (state: RootState, teamID: TeamID) =>
  teamID === newTeamWizardTeamID ? creator : state.teams.teamRoleMap.roles.get(teamID)

export const getCanPerformByID = (state: RootState, teamID: TeamID) =>
  deriveCanPerform(entryOf(state, teamID))

export const getRole = (state: RootState, teamID: TeamID): TeamRoleType =>
  entryOf(state, teamID)?.role ?? 'none'

/** Not before the newest roles are known: who has just come into the team isn't in the old ones. */
export const isOutsideTeam = (state: RootState, teamID: TeamID) => {
  const {latestKnownVersion, loadedVersion} = state.teams.teamRoleMap
  return loadedVersion >= Math.max(latestKnownVersion, 0) && getRole(state, teamID) === 'none'
}

/** Whether no owner stays when these leave. As far as anyone can tell: the members may not be loaded. */
export const isLastOwner = (
  state: RootState,
  teamID: TeamID,
  leaving: ReadonlyArray<string> = [state.config.username]
) => {
  const owners = [...getTeamDetails(state, teamID).members.values()].filter(({type}) => isOwner(type))
  return isOwner(getRole(state, teamID)) && owners.every(({username}) => leaving.includes(username))
}

/** Only an owner removes an owner, and the last one stays. */
export const canRemoveMember = (state: RootState, teamID: TeamID, username: string) => {
  if (username === state.config.username) return !isLastOwner(state, teamID)
  const member =
    getTeamDetails(state, teamID).members.get(username) ??
    state.teams.teamIDToMembers.get(teamID)?.get(username)
  const isOfOwner = member?.type === 'owner'
  return getCanPerformByID(state, teamID).manageMembers && (!isOfOwner || isOwner(getRole(state, teamID)))
}

/** Whether the user may show the team on their own profile. */
export const canShowcase = (state: RootState, teamID: TeamID) =>
  getTeamMeta(state, teamID).allowPromote || isAdminOrOwner(getRole(state, teamID))
