/*
 * Builds the request functions for loading and unboxing the chat inbox and for finding
 * conversations. Each export is made at import, but nothing is sent until it is called: it then
 * takes the current engine and returns a promise of the answer. No result is kept here between
 * calls.
 */
import {oneShot} from '../stub'

/**
 * The string is both the value sent and the literal type that picks params and result, so changing
 * one letter changes the wire method and the typing together.
 */
export const localRequestInboxLayoutRpcPromise = oneShot('chat.1.local.requestInboxLayout')
export const localRequestInboxUnboxRpcPromise = oneShot('chat.1.local.requestInboxUnbox')
export const localRequestInboxSmallIncreaseRpcPromise = oneShot('chat.1.local.requestInboxSmallIncrease')
export const localRequestInboxSmallResetRpcPromise = oneShot('chat.1.local.requestInboxSmallReset')
export const localGetInboxAndUnboxUILocalRpcPromise = oneShot('chat.1.local.getInboxAndUnboxUILocal')
export const localFindConversationsLocalRpcPromise = oneShot('chat.1.local.findConversationsLocal')
export const localGetTLFConversationsLocalRpcPromise = oneShot('chat.1.local.getTLFConversationsLocal')
export const localPreviewConversationByIDLocalRpcPromise = oneShot(
  'chat.1.local.previewConversationByIDLocal'
)
export const localFindGeneralConvFromTeamIDRpcPromise = oneShot('chat.1.local.findGeneralConvFromTeamID')
export const localGetChannelMembershipsLocalRpcPromise = oneShot('chat.1.local.getChannelMembershipsLocal')
export const localGetMutualTeamsLocalRpcPromise = oneShot('chat.1.local.getMutualTeamsLocal')
