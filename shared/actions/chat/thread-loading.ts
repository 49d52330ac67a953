import {
  type ConversationIDKey,
  getMessageOrdinals,
  getOpenThread,
  isValidConversationIDKey,
} from '@/constants/chat'
import {getModalStack} from '@/router-v2/navigation'
import {type ListenerApi, listenAction} from '@/util/listener'
import {until} from '../until'
import {forgetThreads, isThreadBeginning, isThreadLoaded, type Load, loadThread} from './load-thread'
import {forgetPages} from './thread-news'
import {initUnreadLine} from './unread-line'

/** Threads are loaded when they are opened, and again when they may lack something. */
export const initThreadLoading = () => {
  forgetThreads()
  initUnreadLine()

  const reload = async (reason: string, api: ListenerApi, isNeeded = (_open: ConversationIDKey) => true) => {
    const open = getOpenThread()
    if (!isValidConversationIDKey(open)) return
    // A modal may show one of the messages that the load replaces.
    const mayReplace = () =>
      getModalStack().length === 0 || getMessageOrdinals(api.getState(), open).length === 0
    if (!mayReplace()) await until(api, mayReplace, 'route-tree:onNavChanged')
    // The notification that has brought the user here may have begun to load it, and knows more of what is new.
    if (getOpenThread() !== open || isThreadBeginning(open) || !isNeeded(open)) return
    return loadThread(api.getState(), {conversationIDKey: open, keepsPlace: true, reason}, api)
  }
  const reloadIfNeeded = (reason: string, api: ListenerApi) =>
    reload(reason, api, open => !isThreadLoaded(open))

  listenAction('chat2:navigateToThread', (state, {payload}, api) => {
    const {conversationIDKey, highlightMessageID: messageID, pushBody} = payload
    const load: Load = messageID
      ? {center: {highlightMode: 'flash', messageID}, conversationIDKey, pushBody, reason: 'centered'}
      : {conversationIDKey, pushBody, reason: payload.reason}
    return loadThread(state, load, api)
  })
  listenAction('chat2:loadMessagesCentered', (state, {payload: {conversationIDKey, ...center}}, api) =>
    loadThread(state, {center, conversationIDKey, reason: 'centered'}, api)
  )
  listenAction('chat2:jumpToRecent', (state, {payload}, api) =>
    loadThread(state, {...payload, reason: 'jump to recent'}, api)
  )
  // Where the first load has failed there is nothing to go on from, only what the user has written since.
  listenAction('chat2:loadOlderMessagesDueToScroll', (state, {payload}, api) =>
    isThreadLoaded(payload.conversationIDKey)
      ? loadThread(state, {...payload, direction: 'back', reason: ''}, api)
      : loadThread(state, {...payload, reason: 'scroll back'}, api)
  )
  listenAction('chat2:loadNewerMessagesDueToScroll', (state, {payload}, api) =>
    loadThread(state, {...payload, direction: 'forward', reason: 'scroll forward'}, api)
  )

  // Nothing is left of the older part that was on view, and no way to the newer messages.
  listenAction('chat2:messagesWereDeleted', (state, {payload: {conversationIDKey}}, api) => {
    const isLost =
      state.chat2.containsLatestMessageMap.get(conversationIDKey) === false &&
      getMessageOrdinals(state, conversationIDKey).length === 0
    return isLost ? loadThread(state, {conversationIDKey, reason: 'all deleted'}, api) : undefined
  })

  listenAction('chat2:markConversationsStale', (_state, {payload: {conversationIDKeys}}, api) => {
    forgetThreads(conversationIDKeys)
    return reloadIfNeeded('got stale', api)
  })
  listenAction('chat2:clearMessages', (_state, _action, api) => {
    forgetThreads()
    return reloadIfNeeded('got stale', api)
  })
  listenAction('chat2:tabSelected', (_state, _action, api) => reload('tab selected', api))
  listenAction('config:changedFocus', (_state, {payload}, api) =>
    payload.appFocused ? reload('foregrounding', api) : undefined
  )
  // Whatever the service said last may have been lost on its way.
  listenAction('engine-gen:connected', (_state, _action, api) => {
    forgetThreads()
    return reloadIfNeeded('reconnected', api)
  })
  // The load may have given up before the service could tell whose thread it is.
  listenAction('config:bootstrapStatusLoaded', (_state, _action, api) => reloadIfNeeded('user known', api))
  // The user may come back to a thread that has lost its messages meanwhile.
  listenAction('chat2:selectedConversation', (_state, _action, api) => reloadIfNeeded('selected', api))
  listenAction('common:resetStore', () => {
    forgetThreads()
    forgetPages()
  })
}
