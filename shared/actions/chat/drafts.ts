import {createMetaRequestTrusted, createUntoldChanged} from '@/constants/actions/chat'
import {type ConversationIDKey, getMeta, getOpenThread} from '@/constants/chat'
import {keyToConversationID} from '@/constants/chat/ids'
import {editTextByConversation, inputTextByConversation} from '@/constants/chat/input-texts'
import {localUpdateTypingRpcPromise, localUpdateUnsentTextRpcPromise} from '@/constants/protocol/chat1'
import {canSend} from '@/engine/accessors'
import logger from '@/engine/logger'
import {growingPause} from '@/util/growing-pause'
import {type ListenerApi, listenAction} from '@/util/listener'
import {until} from '../until'

/** What the service has last been told of each input. */
const told = new Map<ConversationIDKey, string>()
/** What is being saved, or is to be next. One call at a time, or an older text might land last. */
const saving = new Map<ConversationIDKey, string>()

export const isDraftTold = (conversationIDKey: ConversationIDKey) =>
  told.get(conversationIDKey) === inputTextByConversation.get(conversationIDKey)

/** Until the service has the newest. */
const save = async (api: ListenerApi, conversationIDKey: ConversationIDKey) => {
  for (let failures = 0; told.get(conversationIDKey) !== saving.get(conversationIDKey); ) {
    if (!canSend()) await until(api, canSend, 'config:bootstrapStatusLoaded')
    const text = saving.get(conversationIDKey) ?? ''
    told.set(conversationIDKey, text)
    api.dispatch(createUntoldChanged())
    try {
      await localUpdateUnsentTextRpcPromise({
        conversationID: keyToConversationID(conversationIDKey),
        text,
        tlfName: getMeta(api.getState(), conversationIDKey).tlfname,
      })
    } catch (error) {
      logger.info('Failed to save a draft:', error)
      told.delete(conversationIDKey)
      api.dispatch(createUntoldChanged())
      await api.delay(growingPause(failures++))
    }
  }
}

const forget = () => {
  saving.clear()
  for (const texts of [told, inputTextByConversation, editTextByConversation]) texts.clear()
}

/** The service keeps what stands in the inputs, for the next run of the app and for the rows of the inbox. */
export const initDrafts = () => {
  forget()
  listenAction('common:resetStore', forget)
  listenAction('chat2:unsentTextChanged', async (state, {payload: {conversationIDKey}}, api) => {
    // The input's last word, when it goes because the user has logged out.
    if (!state.config.loggedIn) return
    const isSaving = saving.has(conversationIDKey)
    saving.set(conversationIDKey, inputTextByConversation.get(conversationIDKey) ?? '')
    if (isSaving) return
    await save(api, conversationIDKey)
    saving.delete(conversationIDKey)
    return (
      getOpenThread() !== conversationIDKey &&
      createMetaRequestTrusted({
        conversationIDKeys: [conversationIDKey],
        force: true,
        reason: 'refreshPreviousSelected',
      })
    )
  })
  listenAction('chat2:sendTyping', async (_state, {payload: {conversationIDKey, typing}}) => {
    await localUpdateTypingRpcPromise({conversationID: keyToConversationID(conversationIDKey), typing})
  })
}
