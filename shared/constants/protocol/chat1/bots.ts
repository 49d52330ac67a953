/*
 * Makes one constant for each request about bots in a conversation by passing the method name to
 * `oneShot`; renaming a constant leaves the request alone, while changing the string doesn't.
 */
import {oneShot} from '../stub'

export const localAddBotMemberRpcPromise = oneShot('chat.1.local.addBotMember')
export const localEditBotMemberRpcPromise = oneShot('chat.1.local.editBotMember')
export const localRemoveBotMemberRpcPromise = oneShot('chat.1.local.removeBotMember')
export const localGetBotMemberSettingsRpcPromise = oneShot('chat.1.local.getBotMemberSettings')
export const localSetBotMemberSettingsRpcPromise = oneShot('chat.1.local.setBotMemberSettings')
export const localListPublicBotCommandsLocalRpcPromise = oneShot('chat.1.local.listPublicBotCommandsLocal')
