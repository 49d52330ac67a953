/*
 * Holds the chat search calls, one of them long and the rest settled by a single answer.
 */
import {longCall, oneShot} from '../stub'

/**
 * Goes to the engine listener with a ListenerApi, so the service can call back during the search.
 * Without a listener it throws at once instead of rejecting.
 */
export const localSearchInboxRpcListener = longCall('chat.1.local.searchInbox')
export const localCancelActiveInboxSearchRpcPromise = oneShot('chat.1.local.cancelActiveInboxSearch')
export const localCancelActiveSearchRpcPromise = oneShot('chat.1.local.cancelActiveSearch')
export const localSimpleSearchInboxConvNamesRpcPromise = oneShot('chat.1.local.simpleSearchInboxConvNames')
export const localProfileChatSearchRpcPromise = oneShot('chat.1.local.profileChatSearch')
export const localForwardMessageConvSearchRpcPromise = oneShot('chat.1.local.forwardMessageConvSearch')
export const localAddBotConvSearchRpcPromise = oneShot('chat.1.local.addBotConvSearch')
