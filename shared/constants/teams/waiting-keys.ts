/*
 * Builds the string keys under which calls about teams are tracked as waiting. The code that
 * starts a call and the screen that watches it must build the same key, so both should use these
 * helpers with the same arguments. A prefix tells the kinds of call apart, and the id or name
 * after it keeps teams or users apart.
 */
import type {TeamID} from './ids'

export const teamsLoadedWaitingKey = 'teams:loaded'
export const teamsAccessRequestWaitingKey = 'teams:accessRequests'
export const joinTeamWaitingKey = 'teams:joinTeam'
export const teamRenameWaitingKey = 'teams:rename'
export const teamCreationWaitingKey = 'teamCreate'

/** Most calls that change a team hold it, beside a key of their own. */
export const teamWaitingKey = (teamID: TeamID) => `team:${teamID}`
export const loadTeamWaitingKey = (teamID: TeamID) => `teamLoad:${teamID}`
export const setMemberPublicityWaitingKey = (teamID: TeamID) => `teamMemberPub:${teamID}`
export const addUserToTeamsWaitingKey = (username: string) => `addUserToTeams:${username}`
/**
 * Takes the team's name, not its id; passing an id would give a key that no watcher by name
 * matches.
 */
export const addToTeamByEmailWaitingKey = (teamname: string) => `teamAddByEmail:${teamname}`
export const getChannelsWaitingKey = (teamID: TeamID) => `getChannels:${teamID}`
export const createChannelWaitingKey = (teamID: TeamID) => `createChannel:${teamID}`
export const settingsWaitingKey = (teamID: TeamID) => `teamSettings:${teamID}`
export const retentionWaitingKey = (teamID: TeamID) => `teamRetention:${teamID}`
/**
 * The assertions are joined with commas in the given order: 't', 'a' and 'b' give 'teamAdd:t;a,b'.
 * The same people in another order give a different key.
 */
export const addMemberWaitingKey = (teamID: TeamID, ...assertions: ReadonlyArray<string>) =>
  `teamAdd:${teamID};${assertions.join()}`
/** Of a member by username, or of an invitation by its id. */
export const removeMemberWaitingKey = (teamID: TeamID, id: string) => `teamRemove:${teamID};${id}`
export const deleteChannelWaitingKey = (teamID: TeamID) => `channelDelete:${teamID}`
export const deleteTeamWaitingKey = (teamID: TeamID) => `teamDelete:${teamID}`
export const leaveTeamWaitingKey = (teamname: string) => `teamLeave:${teamname}`
export const loadWelcomeMessageWaitingKey = (teamID: TeamID) => `loadWelcomeMessage:${teamID}`
export const setWelcomeMessageWaitingKey = (teamID: TeamID) => `setWelcomeMessage:${teamID}`
export const loadTeamTreeActivityWaitingKey = (teamID: TeamID, username: string) =>
  `loadTeamTreeActivity:${teamID};${username}`
/**
 * As with added members, the order of the usernames is part of the key.
 */
export const editMembershipWaitingKey = (teamID: TeamID, ...usernames: ReadonlyArray<string>) =>
  `editMembership:${teamID};${usernames.join()}`
export const updateChannelNameWaitingKey = (teamID: TeamID) => `updateChannelName:${teamID}`
