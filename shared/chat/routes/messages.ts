/*
 * Maps the route names of modals about messages and links to getters for their components, for the
 * chat route index to merge.
 */
import type {ChatMessageModals} from '@/constants/routes/chat'
import type {RouteTable} from '@/constants/routes/route-table'
import {MessagePopupModal} from '../conversation/messages/popup'
import {TeamPicker} from '../forward'
import {DeleteHistoryWarning} from '../info-panel/settings/delete-history-warning'
import {PunycodeLinkWarning} from '../punycode-link-warning'

/**
 * `chatForwardMsgPick` shows the `TeamPicker` of the forward module, not one from the bots.
 */
export const messagesRoutes: RouteTable<ChatMessageModals> = {
  chatConfirmNavigateExternal: {getScreen: () => PunycodeLinkWarning},
  chatDeleteHistoryWarning: {getScreen: () => DeleteHistoryWarning},
  chatForwardMsgPick: {getScreen: () => TeamPicker},
  chatMessagePopup: {getScreen: () => MessagePopupModal},
}
