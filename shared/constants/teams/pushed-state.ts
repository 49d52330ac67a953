import type {TeamID} from './ids'

// Categories of what the service keeps for all of the user's devices and pushes to them.

/** The body is a JSON list of team names. */
export const chosenChannelsBrenikKey = 'chosenChannelsForTeam'
/** Followed by a team's id; the body is JSON with the team's `id` and the `username` of who asks to join. */
export const newRequestsBrenikPrefix = 'team.request_access:'
export const newRequestsBrenikKey = (teamID: TeamID) => `${newRequestsBrenikPrefix}${teamID}`
