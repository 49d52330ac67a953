export type TeamID = string

/** No team, or one that this client doesn't know. */
export const noTeamID: TeamID = 'NOTEAMID'
/** The team that the new-team wizard is going to make. */
export const newTeamWizardTeamID: TeamID = 'NewTeamWizardTeam'
