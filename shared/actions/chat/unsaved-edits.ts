import {type ConversationIDKey, getMessage} from '@/constants/chat'
import {numberToOrdinal} from '@/constants/chat/ids'
import {editTextByConversation} from '@/constants/chat/input-texts'
import type {UnsavedEdit} from '@/constants/chat/unsent'
import type {RootState} from '@/reducers'
import {listenAction} from '@/util/listener'
import {writtenIn} from './edits'
import {changeUnsent, saveUnsent} from './unsent'

/** Those that have failed, and the one that is being written. */
const editsIn = (state: RootState, conversationIDKey: ConversationIDKey): ReadonlyArray<UnsavedEdit> => {
  const {editingMap, unsavedEditMap, unsentTextMap} = state.chat2
  const failed = unsavedEditMap.get(conversationIDKey) ?? []
  const texts = new Map([...failed].map(([ordinal, text]) => [ordinal, text.stringValue()]))
  const edited = editingMap.get(conversationIDKey)
  // The input may have yet to take it.
  const written =
    editTextByConversation.get(conversationIDKey) ?? unsentTextMap.get(conversationIDKey)?.stringValue()
  if (edited && written) texts.set(edited, written)
  return [...texts].flatMap(([ordinal, text]) => {
    const message = getMessage(state, conversationIDKey, ordinal)
    // That part of the thread isn't loaded yet.
    if (!message) return {ordinal, text}
    // What is to explode with its message must not outlast it.
    const isKept =
      !!message.id && !('exploding' in message && message.exploding) && writtenIn(message) !== text
    return isKept ? {ordinal: numberToOrdinal(message.id), text} : []
  })
}

/** Keeps edits for the next run of the app, in which each message stands where its id says. */
export const initUnsavedEdits = () =>
  listenAction(
    ['chat2:editTextChanged', 'chat2:messageSetEditing', 'chat2:setUnsavedEdit'],
    (state, {payload: {conversationIDKey}}) => {
      changeUnsent(conversationIDKey, {edits: editsIn(state, conversationIDKey)})
      saveUnsent()
    }
  )
