/*
 * Binds the requests that create, join, leave and configure conversations, along with some
 * team-wide chat settings, to constants made by `oneShot`. Each is built once, when the module
 * loads, and shares no state here with the others. The method name in the string is what counts.
 */
import {oneShot} from '../stub'

export const localNewConversationLocalRpcPromise = oneShot('chat.1.local.newConversationLocal')
export const localJoinConversationByIDLocalRpcPromise = oneShot('chat.1.local.joinConversationByIDLocal')
export const localLeaveConversationLocalRpcPromise = oneShot('chat.1.local.leaveConversationLocal')
export const localDeleteConversationLocalRpcPromise = oneShot('chat.1.local.deleteConversationLocal')
export const localRemoveFromConversationLocalRpcPromise = oneShot('chat.1.local.removeFromConversationLocal')
export const localBulkAddToConvRpcPromise = oneShot('chat.1.local.bulkAddToConv')
export const localBulkAddToManyConvsRpcPromise = oneShot('chat.1.local.bulkAddToManyConvs')
export const localAddTeamMemberAfterResetRpcPromise = oneShot('chat.1.local.addTeamMemberAfterReset')
export const localRefreshParticipantsRpcPromise = oneShot('chat.1.local.refreshParticipants')
/**
 * The capital S belongs to the method name, though its neighbours begin in lower case.
 */
export const localSetConversationStatusLocalRpcPromise = oneShot('chat.1.local.SetConversationStatusLocal')
export const localSetAppNotificationSettingsLocalRpcPromise = oneShot(
  'chat.1.local.setAppNotificationSettingsLocal'
)
export const localSetConvMinWriterRoleLocalRpcPromise = oneShot('chat.1.local.setConvMinWriterRoleLocal')
export const localGetTeamRoleInConversationRpcPromise = oneShot('chat.1.local.getTeamRoleInConversation')
export const localSetConvRetentionLocalRpcPromise = oneShot('chat.1.local.setConvRetentionLocal')
/**
 * Takes a `teamID` and a policy, whereas the constant above names a method for a single
 * conversation.
 */
export const localSetTeamRetentionLocalRpcPromise = oneShot('chat.1.local.setTeamRetentionLocal')
export const localGetTeamRetentionLocalRpcPromise = oneShot('chat.1.local.getTeamRetentionLocal')
export const localGetDefaultTeamChannelsLocalRpcPromise = oneShot('chat.1.local.getDefaultTeamChannelsLocal')
/**
 * Sends `convs` as plain strings, while the matching getter returns objects with `channel` and
 * `convID`; map them before sending a list back.
 */
export const localSetDefaultTeamChannelsLocalRpcPromise = oneShot('chat.1.local.setDefaultTeamChannelsLocal')
export const localGetWelcomeMessageRpcPromise = oneShot('chat.1.local.getWelcomeMessage')
export const localSetWelcomeMessageRpcPromise = oneShot('chat.1.local.setWelcomeMessage')
