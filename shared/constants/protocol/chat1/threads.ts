/*
 * Builds the calls for reading a conversation: loading its messages and gallery, marking it as
 * read and asking for recent activity. Two of them are long and need the engine listener, while
 * the others need only the engine.
 */
import {longCall, oneShot} from '../stub'

export const localGetThreadNonblockRpcListener = longCall('chat.1.local.getThreadNonblock')
export const localGetThreadLocalRpcPromise = oneShot('chat.1.local.getThreadLocal')
export const localGetUnreadlineRpcPromise = oneShot('chat.1.local.getUnreadline')
export const localMarkAsReadLocalRpcPromise = oneShot('chat.1.local.markAsReadLocal')
export const localMarkTLFAsReadLocalRpcPromise = oneShot('chat.1.local.markTLFAsReadLocal')
/**
 * Takes one object with params, waitingKey and the callback maps as fields, where a one-shot stub
 * takes params and waitingKey as two arguments.
 */
export const localLoadGalleryRpcListener = longCall('chat.1.local.loadGallery')
export const localGetNextAttachmentMessageLocalRpcPromise = oneShot(
  'chat.1.local.getNextAttachmentMessageLocal'
)
export const localDismissJourneycardRpcPromise = oneShot('chat.1.local.dismissJourneycard')
export const localGetRecentJoinsLocalRpcPromise = oneShot('chat.1.local.getRecentJoinsLocal')
export const localGetLastActiveAtMultiLocalRpcPromise = oneShot('chat.1.local.getLastActiveAtMultiLocal')
export const localGetLastActiveForTLFRpcPromise = oneShot('chat.1.local.getLastActiveForTLF')
export const localGetLastActiveForTeamsRpcPromise = oneShot('chat.1.local.getLastActiveForTeams')
