import type {ChatMessageModals} from '@/constants/routes/chat'
import type {RouteTable} from '@/constants/routes/route-table'
import {comingScreen} from '@/router-v2/coming-screen'
import {MessagePopupModal} from '../conversation/messages/popup'
import {DeleteHistoryWarning} from '../info-panel/settings/delete-history-warning'

export const messagesRoutes: RouteTable<ChatMessageModals> = {
  chatConfirmNavigateExternal: comingScreen,
  chatDeleteHistoryWarning: {getScreen: () => DeleteHistoryWarning},
  chatForwardMsgPick: comingScreen,
  chatMessagePopup: {getScreen: () => MessagePopupModal},
}
