import {useIsFocused} from '@react-navigation/native'
import {type RefObject, useEffect, useLayoutEffect, useState} from 'react'
import type {PlainInput} from '@/common-adapters'
import {
  createSetExplodingModeLock,
  createSetUnsentText,
  createUnsentTextChanged,
} from '@/constants/actions/chat'
import {type ConversationIDKey, getDraft} from '@/constants/chat'
import {
  editTextByConversation,
  inputTextByConversation,
  joinTexts,
  watchInputTexts,
} from '@/constants/chat/input-texts'
import {useDispatch, useEvent, useSelector} from '@/util/container'
import {throttle} from '@/util/throttle'

/**
 * Keeps what the user writes in a conversation: over the life of the input, over an edit in between, and with the
 * service for the next run of the app.
 */
export const useUnsentText = (
  conversationIDKey: ConversationIDKey,
  field: RefObject<PlainInput | null>,
  tellTyping: (typing: boolean) => void
) => {
  const dispatch = useDispatch()
  const draft = useSelector(state => getDraft(state, conversationIDKey))
  const isEditing = useSelector(state => state.chat2.editingMap.has(conversationIDKey))
  const given = useSelector(state => state.chat2.unsentTextMap.get(conversationIDKey))
  const isAppOpen = useSelector(state => state.config.appFocused)
  const isFocused = useIsFocused()
  const texts = isEditing ? editTextByConversation : inputTextByConversation

  const [report] = useState(() =>
    throttle(() => {
      // It has gone with its user, and the draft is the next one's by now.
      if (inputTextByConversation.has(conversationIDKey))
        dispatch(createUnsentTextChanged({conversationIDKey}))
    }, 500)
  )
  useEffect(() => report.flush, [report])
  useEffect(() => {
    // The phone stops the clock of an app that is left, and may end it.
    if (!isAppOpen) report.flush()
  }, [isAppOpen, report])

  const keep = (text: string) => {
    const before = texts.get(conversationIDKey)
    texts.set(conversationIDKey, text)
    if (text === before) return
    if (isEditing) return
    if (!text !== !before) dispatch(createSetExplodingModeLock({conversationIDKey, unset: !text}))
    // A command is answered as it is typed.
    if (text.startsWith('/')) report.cancel()
    report()
  }

  const setText = (text: string) => {
    keep(text)
    const caret = {end: text.length, start: text.length}
    field.current?.transformText(() => ({selection: caret, text}), true)
  }

  const takeText = useEvent(() => {
    // The conversation may lie twice on the stack.
    if (!isFocused) return
    const before = texts.get(conversationIDKey) ?? (isEditing ? '' : draft)
    const taken = given?.stringValue()
    // A quote or a dropped text must not wipe out what has been written already.
    const text = taken === undefined ? before : taken && joinTexts(taken, before)
    if (given) dispatch(createSetUnsentText({conversationIDKey}))
    if (text !== field.current?.value) setText(text)
    else if (given) keep(text)
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: These are what the text comes from.
  useLayoutEffect(takeText, [draft, given, isEditing, isFocused])
  useEffect(
    () => watchInputTexts(key => key === conversationIDKey && takeText()),
    [conversationIDKey, takeText]
  )

  return {
    onChangeText: (text: string) => {
      // Written by `setText`. What the user has asked for counts as typed; a draft, or what could not be sent, has come
      // back by itself. The text of an edit may be either.
      if (text === (texts.get(conversationIDKey) ?? '')) return !!given && !isEditing
      tellTyping(!!text)
      keep(text)
      return true
    },
    setText,
  }
}
