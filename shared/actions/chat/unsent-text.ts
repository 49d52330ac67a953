import {type ConversationIDKey, getMeta} from '@/constants/chat'
import {keyToConversationID} from '@/constants/chat/ids'
import {editTextByConversation, inputTextByConversation} from '@/constants/chat/input-texts'
import {localUpdateTypingRpcPromise, localUpdateUnsentTextRpcPromise} from '@/constants/protocol/chat1'
import {dispatchAll, type ListenerApi, type ListenerResult, listenAction} from '@/util/listener'
import {until} from './until'

/** The conversations whose input isn't empty. */
const inUse = new Set<ConversationIDKey>()

/** Gives back what could not be sent. Whatever the user has begun to write since then goes first. */
export const returnToInput = async (
  api: ListenerApi,
  conversationIDKey: ConversationIDKey,
  actions: ListenerResult
) => {
  const isFree = () =>
    !inUse.has(conversationIDKey) && !api.getState().chat2.editingMap.has(conversationIDKey)
  await until(api, isFree, 'chat2:messageSetEditing', 'chat2:unsentTextChanged')
  inUse.add(conversationIDKey)
  dispatchAll(api.dispatch, actions)
}

const forget = () => {
  for (const texts of [inUse, inputTextByConversation, editTextByConversation]) texts.clear()
}

export const initUnsentText = () => {
  forget()
  listenAction('common:resetStore', forget)
  listenAction('chat2:unsentTextChanged', async (state, {payload}) => {
    // The input's last word, when it goes because the user has logged out.
    if (!state.config.loggedIn) return
    const {conversationIDKey} = payload
    const text = payload.text.stringValue()
    if (text) inUse.add(conversationIDKey)
    else inUse.delete(conversationIDKey)
    await localUpdateUnsentTextRpcPromise({
      conversationID: keyToConversationID(conversationIDKey),
      text,
      tlfName: getMeta(state, conversationIDKey).tlfname,
    })
  })
  listenAction('chat2:sendTyping', async (_state, {payload: {conversationIDKey, typing}}) => {
    await localUpdateTypingRpcPromise({conversationID: keyToConversationID(conversationIDKey), typing})
  })
}
