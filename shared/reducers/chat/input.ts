/*
 * Handles the actions around composing in a conversation: unsent text, edits, replies, recordings,
 * commands, giphy, exploding times and payment confirmation. Most of it lives in maps keyed by
 * conversationIDKey, where a missing entry means that there is nothing. Edits pass through two of
 * them: setUnsavedEdit puts a text aside per message, and messageSetEditing moves it back into the
 * unsent text. Handlers write to the draft, while messages are looked up in stored.
 */
import type {Recording} from '@/constants/actions/chat/attachments'
import type {OfConversation} from '@/constants/actions/chat/of-conversation'
import {isTextOrAttachment} from '@/constants/chat/message-queries'
import type {ChatState} from '@/constants/chat/state'
import {HiddenString, noText} from '@/util/hidden-string'
import type {Handlers} from '@/util/make-reducer'
import {mapGetEnsureValue, mapSetOrDelete} from '@/util/maps'

/**
 * Removes one recording by its path and leaves the others of the conversation. When none is left,
 * null is passed on, so that the entry goes instead of staying as an empty list.
 */
const forget = (draft: ChatState, {conversationIDKey, path}: OfConversation & Recording) => {
  const others = draft.recordingMap.get(conversationIDKey)?.filter(other => other.path !== path)
  mapSetOrDelete(draft.recordingMap, conversationIDKey, others?.length ? others : null)
}

/** What the user writes or records, and what helps with it. */
export const input: Handlers<ChatState> = {
  'chat2:changeFocus': (draft, {payload: {nextFocus}}) => {
    draft.focus = nextFocus
  },
  'chat2:messageSend': (draft, {payload: {conversationIDKey}}) => {
    // Both belong to the message just sent. A reply target left here would still be set for the
    // next one.
    draft.commandMarkdownMap.delete(conversationIDKey)
    draft.replyToMap.delete(conversationIDKey)
  },
  'chat2:messageSetEditing': (draft, {payload: {conversationIDKey, editLastUser, ordinal}}, stored) => {
    // Naming neither a message nor a user ends the edit, and the unsent text goes too, since it
    // held the text being edited. An ordinal of 0 counts as not named.
    if (!ordinal && !editLastUser) {
      draft.editingMap.delete(conversationIDKey)
      draft.unsentTextMap.delete(conversationIDKey)
      return
    }
    const messages = stored.messageMap.get(conversationIDKey)
    const isOwnLast = (candidate: number) => {
      const message = messages?.get(candidate)
      return (
        !!message &&
        isTextOrAttachment(message) &&
        message.author === editLastUser &&
        message.isEditable &&
        !message.exploded
      )
    }
    // A named ordinal wins, and isOwnLast only guards the search by user. That search runs from
    // the end: if 4 can't be edited and 3 has exploded, it gives 2.
    const target = ordinal || stored.messageOrdinals.get(conversationIDKey)?.findLast(isOwnLast)
    const message = target && messages?.get(target)
    // Nothing has been written yet, so when no message fits, an earlier edit goes on with its
    // text.
    if (!message || !isTextOrAttachment(message)) return
    // Taken from the draft and not from stored, because an entry is deleted from it below.
    const unsaved = draft.unsavedEditMap.get(conversationIDKey)
    draft.editingMap.set(conversationIDKey, target)
    draft.unsentTextMap.set(
      conversationIDKey,
      unsaved?.get(target) ?? (message.type === 'text' ? message.text : new HiddenString(message.title))
    )
    // The text has moved to unsentTextMap. Left here, it would come back in place of the message's
    // own text the next time this message is edited.
    unsaved?.delete(target)
  },
  'chat2:setUnsavedEdit': (draft, {payload: {conversationIDKey, ordinal, text}}) =>
    mapSetOrDelete(mapGetEnsureValue(draft.unsavedEditMap, conversationIDKey, new Map()), ordinal, text),
  'chat2:setUnsentText': (draft, {payload: {conversationIDKey, text}}) =>
    mapSetOrDelete(draft.unsentTextMap, conversationIDKey, text),
  'chat2:toggleReplyToMessage': (draft, {payload: {conversationIDKey, ordinal}}) =>
    mapSetOrDelete(draft.replyToMap, conversationIDKey, ordinal || null),

  'chat2:discardRecording': (draft, {payload}) => forget(draft, payload),
  'chat2:keepRecording': (draft, {payload: {conversationIDKey, ...recording}}) => {
    const others = draft.recordingMap.get(conversationIDKey) ?? []
    // Added at the end, so recordings keep the order in which they came.
    draft.recordingMap.set(conversationIDKey, [...others, recording])
  },
  'chat2:sendAudioRecording': (draft, {payload}) => forget(draft, payload),

  'chat2:clearCommandStatusInfo': (draft, {payload: {conversationIDKey}}) => {
    draft.commandStatusMap.delete(conversationIDKey)
  },
  'chat2:setCommandMarkdown': (draft, {payload: {conversationIDKey, md}}) =>
    mapSetOrDelete(draft.commandMarkdownMap, conversationIDKey, md),
  'chat2:setCommandStatusInfo': (draft, {payload: {conversationIDKey, info, isElsewhere}}) => {
    draft.commandStatusMap.set(conversationIDKey, info)
    // One value for the whole state, so the last conversation reported replaces an earlier one.
    if (isElsewhere) draft.failedElsewhere = conversationIDKey
  },

  'chat2:giphyGotSearchResult': (draft, {payload: {conversationIDKey, results}}) => {
    draft.giphyResultMap.set(conversationIDKey, results)
  },
  'chat2:giphySend': (draft, {payload: {conversationIDKey}}) => {
    draft.giphyWindowMap.set(conversationIDKey, false)
    draft.unsentTextMap.set(conversationIDKey, noText)
  },
  'chat2:giphyToggleWindow': (draft, {payload: {clearInput, conversationIDKey, show}}) => {
    draft.giphyWindowMap.set(conversationIDKey, show)
    // Results go with the window, so it doesn't open again on those of an earlier search.
    if (!show) draft.giphyResultMap.delete(conversationIDKey)
    if (clearInput) draft.unsentTextMap.set(conversationIDKey, noText)
  },
  'chat2:toggleGiphyPrefill': (draft, {payload: {conversationIDKey}}) => {
    const isOpen = draft.giphyWindowMap.get(conversationIDKey)
    draft.unsentTextMap.set(conversationIDKey, isOpen ? noText : new HiddenString('/giphy '))
  },

  'chat2:setExplodingModeLock': (draft, {payload: {conversationIDKey, seconds, unset}}) => {
    const {explodingModeLocks, explodingModes} = draft
    // The order matters: unset wins over seconds, and given seconds, 0 included, replace a lock.
    // With neither, the current mode is copied, or 0 if there is none, but only when no lock
    // exists. So mode 30, lock, mode 300, lock leaves 30.
    if (unset) explodingModeLocks.delete(conversationIDKey)
    else if (seconds !== undefined) explodingModeLocks.set(conversationIDKey, seconds)
    else if (!explodingModeLocks.has(conversationIDKey))
      explodingModeLocks.set(conversationIDKey, explodingModes.get(conversationIDKey) ?? 0)
  },
  'chat2:updateConvExplodingModes': (draft, {payload: {modes}}) => {
    // The map is replaced whole, so a conversation missing from modes loses its mode. Locks stay
    // as they are.
    draft.explodingModes = new Map(modes.map(({conversationIDKey, seconds}) => [conversationIDKey, seconds]))
  },

  'chat2:clearPaymentConfirmInfo': draft => {
    draft.paymentConfirmInfo = undefined
  },
  'chat2:setPaymentConfirmInfo': (draft, {payload: {error, summary}}) => {
    // Holds an error or a summary, not both. An error wins.
    draft.paymentConfirmInfo = error ? {error} : {summary}
  },
}
