/*
 * Maps the routes for attachments, locations and sending to chat to their screens. Each getScreen
 * is a function, so its component is read on the call and not while the table is built.
 */
import type {ChatAttachmentModals} from '@/constants/routes/chat'
import type {RouteTable} from '@/constants/routes/route-table'
import {colors} from '@/styles'
import {AttachmentFullscreen} from '../conversation/attachments/fullscreen'
import {GetTitles} from '../conversation/attachments/get-titles'
import {ChatPDF} from '../conversation/attachments/pdf'
import {LocationPopup} from '../conversation/location/share'
import {UnfurlMapPopup} from '../conversation/location/shared-place'
import {MobileSendToChatRoutable} from '../send-to-chat'

/**
 * Built as the module loads, outside any component, where a hook such as useColors can't be
 * called; hence the plain colors object.
 */
export const attachmentsRoutes: RouteTable<ChatAttachmentModals> = {
  chatAttachmentFullscreen: {
    getOptions: {safeAreaStyle: {backgroundColor: colors.blackOrBlack}},
    getScreen: () => AttachmentFullscreen,
  },
  chatAttachmentGetTitles: {getScreen: () => GetTitles},
  chatLocationPreview: {getScreen: () => LocationPopup},
  chatPDF: {getScreen: () => ChatPDF},
  chatUnfurlMapPopup: {getScreen: () => UnfurlMapPopup},
  sendToChat: {getScreen: () => MobileSendToChatRoutable},
}
