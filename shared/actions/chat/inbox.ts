/*
 * Keeps the chat's inbox in step with the service by turning its calls into store actions. A
 * refresh is only a question: requestInbox asks for the layout and nothing here reads the answer
 * from the promise. Conversations come in through separate listeners, unverified or unboxed, as
 * JSON text that becomes metas, participants and full names. Conversations that failed to unbox
 * take a path of their own, either back to the unboxing module or into the store as an error. The
 * service can make these calls once the client has registered its chat UI, which happens anew at
 * every connection.
 */
import {
  createClearMessages,
  createClearMetas,
  createInboxRefresh,
  createMetaReceivedError,
  createMetasReceived,
  createNavigateToInbox,
  createSetParticipants,
  createUpdateUserReacjis,
} from '@/constants/actions/chat'
import {createUpdateFullnames} from '@/constants/actions/users'
import {
  getSelectedConversation,
  inboxUIItemToConversationMeta,
  isValidConversationIDKey,
  uiParticipantsToParticipantInfo,
  unverifiedInboxUIItemToConversationMeta,
  waitingKeyInboxRefresh,
} from '@/constants/chat'
import {conversationIDToKey} from '@/constants/chat/ids'
import type {InboxUIItem, UnverifiedInboxUIItems} from '@/constants/protocol/calls/chat-records'
import {
  ConversationErrorType,
  InboxLayoutReselectMode,
  localRequestInboxLayoutRpcPromise,
} from '@/constants/protocol/chat1'
import {
  delegateUiCtlRegisterChatUIRpcPromise,
  delegateUiCtlRegisterLogUIRpcPromise,
} from '@/constants/protocol/zarnith1'
import logger from '@/engine/logger'
import type {RootState} from '@/reducers'
import {listenAction} from '@/util/listener'
import {fullNamesIn} from './full-names'
import {keepOpenMeta} from './staleness'
import {initUnboxing, retryUnboxing, unboxingFailed} from './unboxing'

/** The inbox comes as calls of the service. */
const requestInbox = ({config}: RootState, reason: string) => {
  // Without a signed-in user nothing is asked, and the false result also keeps the caller from
  // clearing what it has.
  if (!config.loggedIn || !config.username) return false
  logger.info(`Inbox refresh due to ${reason}`)
  // The promise is not awaited, so true means that the request went out, not that it succeeded; a
  // failure ends in the log.
  localRequestInboxLayoutRpcPromise(
    {reselectMode: InboxLayoutReselectMode.default},
    waitingKeyInboxRefresh
  ).catch(error => logger.warn('Inbox refresh failed:', error))
  return true
}

export const initInbox = () => {
  // The request is made for every reason, but only 'inboxSyncedClear' empties the store as well.
  // The order counts: metas are cleared first, then the one to keep, taken from the state before
  // the clearing, is put back.
  listenAction('chat2:inboxRefresh', (state, {payload: {reason}}) =>
    requestInbox(state, reason) && reason === 'inboxSyncedClear'
      ? [createClearMetas(), createMetasReceived({metas: keepOpenMeta(state)}), createClearMessages()]
      : undefined
  )
  listenAction('engine-gen:chat1NotifyChatChatInboxStale', state => {
    requestInbox(state, 'inboxStale')
  })

  initUnboxing()

  listenAction('engine-gen:chat1ChatUiChatInboxConversation', (state, {payload: {params}}) => {
    const items: InboxUIItem[] = JSON.parse(params.convs)
    // An item that yields no meta becomes an empty list, which flatMap drops.
    const metas = items.flatMap(item => inboxUIItemToConversationMeta(state, item) ?? [])
    const participants = items
      .map(item => ({
        conversationIDKey: item.convID,
        participants: uiParticipantsToParticipantInfo(item.participants ?? []),
      }))
      .filter(({conversationIDKey, participants: {all}}) => conversationIDKey && all.length > 0)
    const usernameToFullname = fullNamesIn(items, username => !state.users.infoMap.has(username))
    // Each entry is false when its batch is empty, so no action is created for nothing.
    return [
      Object.keys(usernameToFullname).length > 0 && createUpdateFullnames({usernameToFullname}),
      metas.length > 0 && createMetasReceived({metas}),
      participants.length > 0 && createSetParticipants({participants}),
    ]
  })

  listenAction('engine-gen:chat1ChatUiChatInboxUnverified', (_state, {payload: {params}}) => {
    const {items}: UnverifiedInboxUIItems = JSON.parse(params.inbox)
    // Here the action is created even with no metas, because initialTrustedLoad has to be reported
    // for an empty inbox too.
    const metas = (items ?? []).flatMap(item => unverifiedInboxUIItemToConversationMeta(item) ?? [])
    return createMetasReceived({initialTrustedLoad: true, metas})
  })

  listenAction('engine-gen:chat1ChatUiChatInboxFailed', ({config: {username}}, {payload: {params}}) => {
    const {error} = params
    const conversationIDKey = conversationIDToKey(params.convID)
    if (error.typ === ConversationErrorType.transient) {
      logger.info(`onFailed: ignoring transient error for convID: ${conversationIDKey} type: ${error.typ}`)
      unboxingFailed(conversationIDKey)
      return
    }
    logger.info(`onFailed: displaying error for convID: ${conversationIDKey} type: ${error.typ}`)
    return createMetaReceivedError({conversationIDKey, error, username})
  })

  // The service no longer lists the conversation on view, and proposes another one.
  listenAction('engine-gen:chat1ChatUiChatInboxLayout', ({chat2}) => {
    const reselect = chat2.inboxLayout?.reselectInfo
    if (!reselect) return
    const selected = getSelectedConversation()
    if (!isValidConversationIDKey(selected)) {
      logger.info('maybeChangeSelectedConv: mobile: ignoring conv change, no conv selected')
      return
    }
    // If the user has moved on to B while the service replaces A, B stays open.
    if (selected !== reselect.oldConvID) {
      logger.info(
        `maybeChangeSelectedConv: selected conv mismatch on reselect (ignoring): selected: ${selected} srvold: ${reselect.oldConvID}`
      )
      return
    }
    logger.info('maybeChangeSelectedConv: mobile: navigating up on conv change')
    return createNavigateToInbox()
  })

  // An empty username gives false, hence no refresh; otherwise the refresh runs through the first
  // listener above.
  listenAction(
    'config:bootstrapStatusLoaded',
    ({config}) => config.username !== '' && createInboxRefresh({reason: 'bootstrap'})
  )
  listenAction('config:bootstrapStatusLoaded', (_state, {payload: {userReacjis}}) =>
    createUpdateUserReacjis({userReacjis})
  )

  listenAction('engine-gen:connected', async (_state, _action, {getState}) => {
    try {
      await delegateUiCtlRegisterChatUIRpcPromise()
      await delegateUiCtlRegisterLogUIRpcPromise()
      logger.localLog('Registered Chat UI')
    } catch (error) {
      logger.localWarn('Error in registering Chat UI:', error)
      return
    }
    // The retry needs the registration to have succeeded, and reads the state afresh because time
    // has passed during the two awaits.
    return retryUnboxing(getState())
  })
}
