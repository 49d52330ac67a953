import type {RouteTable} from '@/constants/routes/route-table'
import type {NewTeamModals} from '@/constants/routes/teams'
import {comingScreen} from '@/router-v2/coming-screen'

export const newTeamRoutes: RouteTable<NewTeamModals> = {
  teamNewTeamDialog: comingScreen,
  teamWizard1TeamPurpose: comingScreen,
  teamWizard2TeamInfo: comingScreen,
  teamWizard4TeamSize: comingScreen,
  teamWizard5Channels: comingScreen,
  teamWizard6Subteams: comingScreen,
  teamWizardSubteamMembers: comingScreen,
}
