/*
 * Gathers the chat routes into two tables that map a route name to a getter for its component. The
 * plain screens are written out here, while the modals are merged from the five tables of the
 * neighbouring route modules.
 */
import type {ChatScreens} from '@/constants/routes/chat'
import type {AnyRouteTable, RouteTable} from '@/constants/routes/route-table'
import {joinUnique} from '@/util/join-unique'
import {WalletAccountsScreen} from '@/wallets/accounts-screen'
import {Conversation} from '../conversation'
import {EnterPaperKey} from '../conversation/enter-paper-key'
import {DeferedInner} from '../inbox'
import {attachmentsRoutes} from './attachments'
import {inboxRoutes} from './inbox'
import {infoPanelRoutes} from './info-panel'
import {messagesRoutes} from './messages'
import {teamsRoutes} from './teams'

/**
 * A getter reads its import only when called, so modules that import each other can finish loading
 * first.
 */
export const newRoutes: RouteTable<ChatScreens> = {
  chatConversation: {getScreen: () => Conversation},
  chatEnterPaperkey: {getScreen: () => EnterPaperKey},
  chatPaymentsConfirm: {getScreen: () => WalletAccountsScreen},
  chatRoot: {getScreen: () => DeferedInner},
}

export const newModalRoutes = joinUnique<AnyRouteTable>(
  inboxRoutes,
  infoPanelRoutes,
  attachmentsRoutes,
  messagesRoutes,
  teamsRoutes
)
