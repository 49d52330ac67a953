import type {ChatTeamModals} from '@/constants/routes/chat'
import type {RouteTable} from '@/constants/routes/route-table'
import {comingScreen} from '@/router-v2/coming-screen'
import {CreateChannelModal} from '../create-channel'

export const teamsRoutes: RouteTable<ChatTeamModals> = {
  chatCreateChannel: {getScreen: () => CreateChannelModal},
  chatShowNewTeamDialog: comingScreen,
}
