import type {ChatInfoPanelModals} from '@/constants/routes/chat'
import type {RouteTable} from '@/constants/routes/route-table'
import {comingScreen} from '@/router-v2/coming-screen'

export const infoPanelRoutes: RouteTable<ChatInfoPanelModals> = {
  chatAddToChannel: comingScreen,
  chatChooseEmoji: comingScreen,
  chatConfirmRemoveBot: comingScreen,
  chatInfoPanel: comingScreen,
  chatInstallBot: comingScreen,
  chatInstallBotPick: comingScreen,
  chatSearchBots: comingScreen,
}
