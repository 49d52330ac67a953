import type {TeamID} from '@/constants/teams/ids'
import type {AvatarCrop, NewTeamWizardState} from '@/constants/teams/wizards'
import {action} from '@/util/action'
import type {OfTeam} from './of-team'

type Wizard = NewTeamWizardState

// The steps to a new team. Each leads to the next.
export const createLaunchNewTeamWizardOrModal = action('teams:launchNewTeamWizardOrModal').withOptional<{
  subteamOf: TeamID
}>()
export const createStartNewTeamWizard = action('teams:startNewTeamWizard')
export const createSetTeamWizardTeamType = action('teams:setTeamWizardTeamType').with<{
  teamType: Exclude<Wizard['teamType'], 'subteam'>
}>()
export const createSetTeamWizardNameDescription = action('teams:setTeamWizardNameDescription').with<
  Pick<Wizard, 'addYourself' | 'description' | 'openTeamJoinRole' | 'profileShowcase'> & {
    openTeam: boolean
    teamname: string
  }
>()
/** Without a picture the step was skipped. */
export const createSetTeamWizardAvatar = action('teams:setTeamWizardAvatar').withOptional<{
  crop?: AvatarCrop
  filename: string
}>()
export const createSetTeamWizardTeamSize = action('teams:setTeamWizardTeamSize').with<{isBig: boolean}>()
/** Beside #general, which every team has. */
export const createSetTeamWizardChannels = action('teams:setTeamWizardChannels').with<{channels: string[]}>()
/** Each without the name of the new team. */
export const createSetTeamWizardSubteams = action('teams:setTeamWizardSubteams').with<{subteams: string[]}>()
/** Members of the team above a new subteam. */
export const createSetTeamWizardSubteamMembers = action('teams:setTeamWizardSubteamMembers').with<{
  members: ReadonlyArray<string>
}>()
/** Of a step that the user has gone back from. */
export const createKeepTeamWizardAnswers = action('teams:keepTeamWizardAnswers').with<{
  answers: Partial<Omit<Wizard, 'run'>>
  run: number
}>()
export const createSetTeamWizardError = action('teams:setTeamWizardError').with<{error: string}>()
/** Makes the team. */
export const createFinishNewTeamWizard = action('teams:finishNewTeamWizard')
export const createFinishedNewTeamWizard = action('teams:finishedNewTeamWizard').with<OfTeam>()
