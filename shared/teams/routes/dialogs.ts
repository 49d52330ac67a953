import type {RouteTable} from '@/constants/routes/route-table'
import type {TeamDialogModals} from '@/constants/routes/teams'
import {comingScreen} from '@/router-v2/coming-screen'
import {OpenTeamWarning} from '../warnings/open-team'
import {RetentionWarning} from '../warnings/retention'

export const dialogsRoutes: RouteTable<TeamDialogModals> = {
  openTeamWarning: {getScreen: () => OpenTeamWarning},
  retentionWarning: {getScreen: () => RetentionWarning},
  teamDeleteTeam: comingScreen,
  teamEditTeamDescription: comingScreen,
  teamEditTeamInfo: comingScreen,
  teamEditWelcomeMessage: comingScreen,
  teamInviteLinkJoin: comingScreen,
  teamJoinTeamDialog: comingScreen,
  teamReallyLeaveTeam: comingScreen,
  teamReallyRemoveMember: comingScreen,
  teamRename: comingScreen,
}
