/*
 * Turns the service's news that the inbox or some threads are out of date into actions that reload
 * them. Nothing is fetched here: the functions return the actions, for a synced inbox either a
 * full refresh or an update of what changed, and for stale threads a mark and a request for new
 * records. The conversation on view is treated apart, so that its record does not vanish under the
 * user.
 */
import {
  createInboxRefresh,
  createMarkConversationsStale,
  createMetaRequestTrusted,
  createMetasReceived,
} from '@/constants/actions/chat'
import {createClearWaiting} from '@/constants/actions/waiting'
import {
  getOpenThread,
  noConversationIDKey,
  outdateMeta,
  unverifiedInboxUIItemToConversationMeta,
  waitingKeyInboxSyncStarted,
} from '@/constants/chat'
import {conversationIDToKey} from '@/constants/chat/ids'
import type {SyncInboxRes} from '@/constants/protocol/calls/chat-activity'
import {StaleUpdateType, SyncInboxResType} from '@/constants/protocol/chat1'
import type {IncomingCalls} from '@/constants/protocol/wire'
import logger from '@/engine/logger'
import type {RootState} from '@/reducers'

/** What the user looks at goes by its old record until the new one is there, if the service forgets it. */
export const keepOpenMeta = ({chat2}: RootState) => {
  // With no thread open, or no record of it, the list is empty, so callers can spread the result
  // without a check.
  const meta = chat2.metaMap.get(getOpenThread() ?? noConversationIDKey)
  return meta ? [outdateMeta(meta)] : []
}

/** The service has caught up with its servers. */
export const onChatInboxSynced = (state: RootState, result: SyncInboxRes) => {
  // Part of the result in each case below; without it the inbox would go on showing that it syncs.
  const finished = createClearWaiting({key: waitingKeyInboxSyncStarted})
  switch (result.syncType) {
    case SyncInboxResType.current:
      return finished
    case SyncInboxResType.clear:
      return [finished, createInboxRefresh({reason: 'inboxSyncedClear'})]
    case SyncInboxResType.incremental: {
      const {items, removals} = result.incremental
      // The list may be null, and a conversation that cannot be turned into a record is left out.
      const metas = (items ?? []).flatMap(({conv}) => unverifiedInboxUIItemToConversationMeta(conv) ?? [])
      const open = metas.find(({conversationIDKey}) => conversationIDKey === getOpenThread())
      const toUnbox = (items ?? []).filter(({shouldUnbox}) => shouldUnbox)
      return [
        open &&
          createMarkConversationsStale({
            conversationIDKeys: [open.conversationIDKey],
            updateType: StaleUpdateType.newactivity,
          }),
        finished,
        (metas.length > 0 || !!removals?.length) &&
          createMetasReceived({
            metas: [
              ...metas,
              ...keepOpenMeta(state).filter(({conversationIDKey}) => removals?.includes(conversationIDKey)),
            ],
            removals: removals ?? [],
          }),
        createMetaRequestTrusted({
          conversationIDKeys: toUnbox.map(({conv}) => conv.convID),
          force: true,
          reason: 'inboxSynced',
        }),
      ]
    }
    // A type that this client doesn't know says nothing about what changed, so everything is
    // loaded anew, as after a clear.
    default:
      return [finished, createInboxRefresh({reason: 'inboxSyncedUnknown'})]
  }
}

type ThreadsStale = IncomingCalls['chat.1.NotifyChat.chatThreadsStale']['params']

/** What is loaded of these threads lacks something, or is wrong altogether. */
export const onChatThreadStale = ({updates}: ThreadsStale) =>
  [StaleUpdateType.clear, StaleUpdateType.newactivity].flatMap(updateType => {
    // Grouped by type, with clear first. Two updates of type clear and one of newactivity give two
    // rounds, with two keys and then one. An update of any other type matches neither round.
    const conversationIDKeys = (updates ?? [])
      .filter(update => update.updateType === updateType)
      .map(({convID}) => conversationIDToKey(convID))
    // Without this, a type that has no updates would still be logged and dispatched with an empty
    // list.
    if (conversationIDKeys.length === 0) return []
    logger.info(
      `onChatThreadStale: dispatching thread reload actions for ${conversationIDKeys.length} convs of type ${StaleUpdateType[updateType]}`
    )
    return [
      createMarkConversationsStale({conversationIDKeys, updateType}),
      createMetaRequestTrusted({conversationIDKeys, force: true, reason: 'threadStale'}),
    ]
  })
