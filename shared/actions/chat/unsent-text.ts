import type {AnyAction} from '@/constants/actions'
import {createMetaRequestTrusted} from '@/constants/actions/chat'
import {type ConversationIDKey, getMeta, getOpenThread} from '@/constants/chat'
import {keyToConversationID} from '@/constants/chat/ids'
import {editTextByConversation, inputTextByConversation} from '@/constants/chat/input-texts'
import {localUpdateTypingRpcPromise, localUpdateUnsentTextRpcPromise} from '@/constants/protocol/chat1'
import logger from '@/engine/logger'
import {growingPause} from '@/util/growing-pause'
import {type ListenerApi, listenAction} from '@/util/listener'

/** The newest draft of each conversation for which one is being saved. */
const unsaved = new Map<ConversationIDKey, string>()

/** One call at a time, or an older draft might land last. It ends when the service has the newest. */
const saveDraft = async (api: ListenerApi, conversationIDKey: ConversationIDKey) => {
  const {delay, getState, take} = api
  const endsPause = (action: AnyAction) =>
    // Not the connection itself: until its status has come, another user may be signed in there.
    action.type === 'config:bootstrapStatusLoaded' ||
    (action.type === 'chat2:unsentTextChanged' && action.payload.conversationIDKey === conversationIDKey)
  let failures = 0
  let saved: string | undefined
  while (unsaved.get(conversationIDKey) !== saved) {
    const text = unsaved.get(conversationIDKey) ?? ''
    try {
      await localUpdateUnsentTextRpcPromise({
        conversationID: keyToConversationID(conversationIDKey),
        text,
        tlfName: getMeta(getState(), conversationIDKey).tlfname,
      })
      saved = text
    } catch (error) {
      logger.info('Failed to save a draft:', error)
      // It may have arrived all the same.
      saved = undefined
      if (unsaved.get(conversationIDKey) === text)
        await Promise.race([delay(growingPause(failures++)), take(endsPause)])
    }
  }
  unsaved.delete(conversationIDKey)
}

const forget = () => {
  for (const texts of [unsaved, inputTextByConversation, editTextByConversation]) texts.clear()
}

export const initUnsentText = () => {
  forget()
  listenAction('common:resetStore', forget)
  listenAction('chat2:unsentTextChanged', async (state, {payload: {conversationIDKey, text}}, api) => {
    // The input's last word, when it goes because the user has logged out.
    if (!state.config.loggedIn) return
    const isSaving = unsaved.has(conversationIDKey)
    unsaved.set(conversationIDKey, text.stringValue())
    if (isSaving) return
    await saveDraft(api, conversationIDKey)
    // Its row in the inbox shows the draft.
    return (
      getOpenThread() !== conversationIDKey &&
      createMetaRequestTrusted({
        conversationIDKeys: [conversationIDKey],
        force: true,
        reason: 'refreshPreviousSelected',
      })
    )
  })
  // An edit begins with nothing of the one before.
  listenAction('chat2:messageSetEditing', ({chat2}, {payload: {conversationIDKey}}) => {
    if (chat2.unsentTextMap.has(conversationIDKey) || !chat2.editingMap.has(conversationIDKey))
      editTextByConversation.delete(conversationIDKey)
  })
  listenAction('chat2:sendTyping', async (_state, {payload: {conversationIDKey, typing}}) => {
    await localUpdateTypingRpcPromise({conversationID: keyToConversationID(conversationIDKey), typing})
  })
}
