import type {ChatTeamModals} from '@/constants/routes/chat'
import type {RouteTable} from '@/constants/routes/route-table'
import {comingScreen} from '@/router-v2/coming-screen'

export const teamsRoutes: RouteTable<ChatTeamModals> = {
  chatCreateChannel: comingScreen,
  chatShowNewTeamDialog: comingScreen,
}
