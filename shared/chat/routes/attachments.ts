import type {ChatAttachmentModals} from '@/constants/routes/chat'
import type {RouteTable} from '@/constants/routes/route-table'
import {comingScreen} from '@/router-v2/coming-screen'

export const attachmentsRoutes: RouteTable<ChatAttachmentModals> = {
  chatAttachmentFullscreen: comingScreen,
  chatAttachmentGetTitles: comingScreen,
  chatLocationPreview: comingScreen,
  chatPDF: comingScreen,
  chatUnfurlMapPopup: comingScreen,
  sendToChat: comingScreen,
}
