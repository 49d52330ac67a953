/*
 * Connects the input to the store for one conversation: it gathers what the field needs to know,
 * and turns a submitted text into a new message or an edit. The `field` ref is shared with the
 * hook for unsent text and with the focus effects here. An entry in the editing map switches the
 * whole component between sending and editing.
 */
import {useEffect, useRef} from 'react'
import type {PlainInput} from '@/common-adapters'
import {createMessageEdit, createMessageSend, createMessageSetEditing} from '@/constants/actions/chat'
import {
  type ConversationIDKey,
  getConversationExplodingMode,
  getEditInfo,
  getMeta,
  getSelectedConversation,
  type MessageID,
} from '@/constants/chat'
import {useDepChangeEffect, useDispatch, useEvent, useSelector} from '@/util/container'
import {HiddenString} from '@/util/hidden-string'
import {PlatformInput} from './platform-input'
import {useHintText} from './use-hint-text'
import {useTyping} from './use-typing'
import {useUnsentText} from './use-unsent-text'

export interface ThreadRequests {
  jumpToRecent: () => void
  onRequestScrollToBottom: () => void
}

interface Props extends ThreadRequests {
  conversationIDKey: ConversationIDKey
  replyTo?: MessageID
}

export const ConnectedPlatformInput = ({
  conversationIDKey,
  jumpToRecent,
  onRequestScrollToBottom,
  replyTo,
}: Props) => {
  const dispatch = useDispatch()
  const field = useRef<PlainInput>(null)
  const cannotWrite = useSelector(state => getMeta(state, conversationIDKey).cannotWrite)
  // The ordinal of the message being edited, or nothing outside an edit. It serves both as the
  // flag and as the target of the edit.
  const editing = useSelector(state => state.chat2.editingMap.get(conversationIDKey))
  const explodingModeSeconds = useSelector(state => getConversationExplodingMode(state, conversationIDKey))
  const hasExploded = useSelector(state => getEditInfo(state, conversationIDKey)?.exploded)
  const reachesNewest = useSelector(state => state.chat2.containsLatestMessageMap.get(conversationIDKey))
  const hintText = useHintText(conversationIDKey)
  const tellTyping = useTyping(conversationIDKey)
  const {onChangeText, setText} = useUnsentText(conversationIDKey, field, tellTyping)

  // Typing is reported as ended before the null ordinal closes the edit.
  const cancelEditing = useEvent(() => {
    tellTyping(false)
    dispatch(createMessageSetEditing({conversationIDKey, ordinal: null}))
  })
  // A message can explode while it is being edited; the edit is then cancelled as if the user had
  // done so.
  useEffect(() => {
    if (hasExploded) cancelEditing()
  }, [cancelEditing, hasExploded])
  useDepChangeEffect(() => {
    // With the back key a keyboard goes, and the focus stays. The end of an edit is no reason to bring it back.
    if (editing || !field.current?.isFocused()) field.current?.focus()
  }, [editing])
  // A reply that could not be sent comes back by itself, wherever the user is by then.
  useDepChangeEffect(() => {
    // The selection is read when the reply changes, not subscribed to, so merely switching
    // conversations doesn't move the focus.
    if (replyTo && getSelectedConversation() === conversationIDKey) field.current?.focus()
  }, [replyTo])

  // Sends or edits, then moves the thread. With the newest messages loaded it scrolls to the
  // bottom; without them an edit jumps to the recent ones, and a new message asks for nothing.
  // Only a new message empties the field.
  const submit = (written: string) => {
    const text = new HiddenString(written)
    tellTyping(false)
    if (editing) dispatch(createMessageEdit({conversationIDKey, ordinal: editing, text}))
    else dispatch(createMessageSend({conversationIDKey, replyTo: replyTo || undefined, text}))
    if (reachesNewest) onRequestScrollToBottom()
    // Whatever is sent leads there by itself.
    else if (editing) jumpToRecent()
    // After an edit, what was there before comes back by itself.
    if (!editing) setText('')
  }

  return (
    <PlatformInput
      cannotWrite={cannotWrite}
      conversationIDKey={conversationIDKey}
      explodingModeSeconds={explodingModeSeconds}
      hintText={hintText}
      input={field}
      isEditing={!!editing}
      onCancelEditing={cancelEditing}
      onChangeText={onChangeText}
      onSubmit={submit}
    />
  )
}
