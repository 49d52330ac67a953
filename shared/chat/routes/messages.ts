import type {ChatMessageModals} from '@/constants/routes/chat'
import type {RouteTable} from '@/constants/routes/route-table'
import {comingScreen} from '@/router-v2/coming-screen'
import {MessagePopupModal} from '../conversation/messages/popup'

export const messagesRoutes: RouteTable<ChatMessageModals> = {
  chatConfirmNavigateExternal: comingScreen,
  chatDeleteHistoryWarning: comingScreen,
  chatForwardMsgPick: comingScreen,
  chatMessagePopup: {getScreen: () => MessagePopupModal},
}
