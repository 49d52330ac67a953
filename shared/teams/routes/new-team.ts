/*
 * Binds the dialog for a new team and the steps of the team wizard to their components. The index
 * of this folder joins the table with the other modal tables.
 */
import type {RouteTable} from '@/constants/routes/route-table'
import type {NewTeamModals} from '@/constants/routes/teams'
import {CreateChannel} from '../new-team/channels'
import {NewTeamDialog} from '../new-team/dialog'
import {NewTeamInfo} from '../new-team/info'
import {TeamPurpose} from '../new-team/purpose'
import {MakeBigTeam} from '../new-team/size'
import {AddSubteamMembers} from '../new-team/subteam-members'
import {CreateSubteams} from '../new-team/subteams'

/**
 * The keys follow the route names and not the component names: teamWizard4TeamSize, for one, shows
 * MakeBigTeam.
 */
export const newTeamRoutes: RouteTable<NewTeamModals> = {
  teamNewTeamDialog: {getScreen: () => NewTeamDialog},
  teamWizard1TeamPurpose: {getScreen: () => TeamPurpose},
  teamWizard2TeamInfo: {getScreen: () => NewTeamInfo},
  teamWizard4TeamSize: {getScreen: () => MakeBigTeam},
  teamWizard5Channels: {getScreen: () => CreateChannel},
  teamWizard6Subteams: {getScreen: () => CreateSubteams},
  teamWizardSubteamMembers: {getScreen: () => AddSubteamMembers},
}
