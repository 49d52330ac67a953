import type {ChatInboxModals} from '@/constants/routes/chat'
import type {RouteTable} from '@/constants/routes/route-table'
import {comingScreen} from '@/router-v2/coming-screen'
import {TeamBuilding} from '@/team-building'

export const inboxRoutes: RouteTable<ChatInboxModals> = {
  chatBlockingModal: comingScreen,
  chatNewChat: {getScreen: () => TeamBuilding},
}
