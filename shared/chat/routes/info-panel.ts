/*
 * Maps the route names for bots, emoji, channels and the info panel to getters for their
 * components. The chat route index merges this table into its modal routes.
 */
import type {ChatInfoPanelModals} from '@/constants/routes/chat'
import type {RouteTable} from '@/constants/routes/route-table'
import {ConfirmBotRemove} from '../bots/confirm-remove'
import {InstallBot} from '../bots/install'
import {SearchBotPopup} from '../bots/search'
import {BotTeamPicker} from '../bots/team-picker'
import {EmojiPicker} from '../emoji-picker'
import {InfoPanel} from '../info-panel'
import {AddToChannel} from '../info-panel/add-to-channel'

/**
 * Route and component names differ in places: `chatInstallBotPick` leads to `BotTeamPicker`, and
 * `chatChooseEmoji` to `EmojiPicker`.
 */
export const infoPanelRoutes: RouteTable<ChatInfoPanelModals> = {
  chatAddToChannel: {getScreen: () => AddToChannel},
  chatChooseEmoji: {getScreen: () => EmojiPicker},
  chatConfirmRemoveBot: {getScreen: () => ConfirmBotRemove},
  chatInfoPanel: {getScreen: () => InfoPanel},
  chatInstallBot: {getScreen: () => InstallBot},
  chatInstallBotPick: {getScreen: () => BotTeamPicker},
  chatSearchBots: {getScreen: () => SearchBotPopup},
}
