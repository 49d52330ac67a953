/*
 * Changes and deletes messages, and folds their previews. The edit listeners share `begun`, which
 * holds for each conversation the message being edited and its first wording; messageSetEditing
 * fills it, and setAside and isUnchanged read it. An edit that fails or has to give way becomes an
 * unsaved edit, which can be taken up again. Deleting what has been sent runs through
 * deleteShared, which ends live locations first and resumes them for messages that turn out to
 * remain. After a wait, messages are looked up by id, because a reloaded thread may have given
 * them another ordinal.
 */
import {
  createMessageSetEditing,
  createPendingMessageWasEdited,
  createSetUnsavedEdit,
  createSetUnsentText,
  createUpdateMessages,
} from '@/constants/actions/chat'
import type {OfMessage} from '@/constants/actions/chat/of-conversation'
import {
  type ConversationIDKey,
  getClientPrev,
  getEditInfo,
  getMapUnfurl,
  getMessage,
  isLivePlace,
  isTextOrAttachment,
  type Message,
  type MessageID,
  waitingKeyDeletePost,
  waitingKeyEditPost,
} from '@/constants/chat'
import {failedTo} from '@/constants/chat/failed-to'
import {messageIDToOrdinal} from '@/constants/chat/find-message'
import {generateOutboxID, keyToConversationID, outboxIDToRpcOutboxID} from '@/constants/chat/ids'
import {editTextByConversation, inputTextByConversation} from '@/constants/chat/input-texts'
import {
  localPostDeleteHistoryByAgeRpcPromise,
  localPostDeleteNonblockRpcPromise,
  localPostEditNonblockRpcPromise,
  localToggleMessageCollapseRpcPromise,
} from '@/constants/protocol/chat1'
import {isLost} from '@/engine/errors'
import logger from '@/engine/logger'
import type {RootState} from '@/reducers'
import {HiddenString} from '@/util/hidden-string'
import {dispatchAll, type ListenerApi, listenAction} from '@/util/listener'
import {endSharing} from '../platform/location'
import {listenToWish, takeBackFailure} from '../wishes'
import {cancelPost} from './cancelling'
import {untilReloaded} from './load-thread'
import {postTo, postToKnown} from './post-to'
import {withdraw} from './queue'

/**
 * Names the failure both when it is reported by failedTo and when a new attempt takes it back, so
 * the two must use the same words.
 */
const editing = 'edit the message'

/** The message shows that it is being changed. This ends that where no answer will. */
export const settle = (state: RootState, {conversationIDKey, ordinal}: OfMessage) => {
  // A message without an id is still waiting for its own post, and its state must stay as it is.
  const message = getMessage(state, conversationIDKey, ordinal)
  if (!message?.id || !isTextOrAttachment(message)) return
  const settled = {...message, submitState: undefined}
  return createUpdateMessages({conversationIDKey, messages: [{message: settled, messageID: message.id}]})
}

export const postDelete = (state: RootState, conversationIDKey: ConversationIDKey, supersedes: MessageID) =>
  localPostDeleteNonblockRpcPromise(
    {...postToKnown(state, conversationIDKey), clientPrev: 0, outboxID: null, supersedes},
    waitingKeyDeletePost
  )

/**
 * For an attachment the title is what an edit changes. Other kinds give undefined, which equals no
 * written text.
 */
export const writtenIn = (message: Message | null) => {
  if (message?.type === 'text') return message.text.stringValue()
  return message?.type === 'attachment' ? message.title : undefined
}

/** The edit goes on at once, or waits above the input for a user who is writing something else. */
const returnEdit = ({chat2}: RootState, edit: OfMessage & {text: HiddenString}) => {
  const {conversationIDKey, ordinal} = edit
  // An open edit or a non-empty input makes the user busy. An input emptied to '' does not.
  const isBusy = chat2.editingMap.has(conversationIDKey) || inputTextByConversation.get(conversationIDKey)
  // The unsaved edit is listed first, as the editing that follows takes its text from there.
  return [createSetUnsavedEdit(edit), !isBusy && createMessageSetEditing({conversationIDKey, ordinal})]
}

const isStillThere = (state: RootState, {conversationIDKey, id, ordinal}: Message) => {
  // Its thread may have been loaded again meanwhile.
  const place = messageIDToOrdinal(state.chat2, conversationIDKey, id) ?? ordinal
  // A message can stay in the thread as type 'deleted'; that counts as gone.
  const message = getMessage(state, conversationIDKey, place)
  return !!message && message.type !== 'deleted'
}

/** The live locations among the messages that are the user's own. */
export const findShared = ({config}: RootState, messages: Iterable<Message>) =>
  [...messages].filter(message => {
    const map = message.author === config.username && getMapUnfurl(message)?.mapInfo
    return !!map && isLivePlace(map)
  })

/** Ends them before the service does. */
export const endShared = (shared: ReadonlyArray<Message>) =>
  shared.map(message => ({...endSharing(`${message.conversationIDKey} ${message.id}`), message}))

/** With the messages goes the map that offers to stop, so that their sharing ends. */
const deleteShared = async (
  api: ListenerApi,
  conversationIDKey: ConversationIDKey,
  messages: Iterable<Message>,
  remove: () => Promise<unknown>
) => {
  // Looked up before remove runs, because afterwards the messages may have left the store.
  const shares = endShared(findShared(api.getState(), messages))
  const resumeThoseLeft = () => {
    for (const {message, resume} of shares) if (isStillThere(api.getState(), message)) resume()
  }
  const forgetAll = () => {
    for (const {forget} of shares) forget()
  }
  let wasCut = false
  // Notes whether the connection broke while the call was out. In that case the shares are also
  // forgotten after a success.
  const {cancel} = api.fork(async ({take}) => {
    await take(({type}) => type === 'engine-gen:disconnected')
    wasCut = true
  })
  try {
    await remove()
    if (wasCut) forgetAll()
  } catch (error) {
    // An answer that refuses leaves the messages in place, so their sharing resumes at once. A
    // lost answer says nothing about them, and the thread has to be loaded again first.
    if (!isLost(error)) resumeThoseLeft()
    // Until it is known what is left, nobody is told where the phone is.
    else if (shares.length > 0)
      untilReloaded(api, conversationIDKey).then(() => {
        resumeThoseLeft()
        forgetAll()
      })
    // Thrown without waiting for the reload, so the caller learns of the failure while the
    // locations are still ended.
    throw error
  } finally {
    // Otherwise the fork would go on waiting for a disconnection after the deletion is over.
    cancel()
  }
}

export const initEdits = () => {
  /** The message under each edit, and what it read at first. Another device may have corrected it since. */
  const begun = new Map<ConversationIDKey, {message: Message | null; original?: string}>()
  listenAction('common:resetStore', () => begun.clear())
  // Matches either the present or the first wording. If 'At for' was opened and another device has
  // made it 'At four', both count as unchanged, while 'At five' is a real edit. Without an
  // original only the present wording counts.
  const isUnchanged = (conversationIDKey: ConversationIDKey, message: Message | null, written: string) =>
    [writtenIn(message), begun.get(conversationIDKey)?.original].includes(written)

  /** An edit that has to give way waits above the input. */
  const setAside = (state: RootState, conversationIDKey: ConversationIDKey) => {
    const edited = begun.get(conversationIDKey)?.message
    const written = editTextByConversation.get(conversationIDKey)
    // Nothing is kept if no message was being edited or if the edit has been emptied.
    if (!edited || !written) return
    const ordinal = messageIDToOrdinal(state.chat2, conversationIDKey, edited.id) ?? edited.ordinal
    if (isUnchanged(conversationIDKey, getMessage(state, conversationIDKey, ordinal), written)) return
    return createSetUnsavedEdit({conversationIDKey, ordinal, text: new HiddenString(written)})
  }
  listenAction('chat2:messageSetEditing', (state, {payload: {conversationIDKey}}) => {
    const edit = getEditInfo(state, conversationIDKey)
    // Must run before the lines below, which delete the written text and replace the entry in
    // `begun` that setAside reads.
    const aside = edit && setAside(state, conversationIDKey)
    const given = state.chat2.unsentTextMap.get(conversationIDKey)?.stringValue()
    // An edit begins with nothing of the one before.
    if (!edit || given !== undefined) editTextByConversation.delete(conversationIDKey)
    // When editing ends, the message becomes null, so that a later setAside finds nothing to keep.
    begun.set(conversationIDKey, {
      message: edit && getMessage(state, conversationIDKey, edit.ordinal),
      // An earlier edit that is taken up again is still to be saved.
      original: given === edit?.text ? given : undefined,
    })
    // An edit of another message simply waits, and the new one begins. If it is the same message,
    // opening it once more brings back the words just set aside.
    if (!aside || aside.payload.ordinal !== edit.ordinal) return aside
    // The same message once more, whose edit goes on.
    return [aside, createMessageSetEditing({conversationIDKey, ordinal: edit.ordinal})]
  })
  // A new text for the input closes an open edit. The edit is set aside first, since closing it
  // clears its words. The text is then set once more without isNew, so this listener does not
  // answer a second time.
  listenAction(
    'chat2:setUnsentText',
    (state, {payload: {conversationIDKey, isNew, text}}) =>
      isNew &&
      state.chat2.editingMap.has(conversationIDKey) && [
        setAside(state, conversationIDKey),
        createMessageSetEditing({conversationIDKey, ordinal: null}),
        createSetUnsentText({conversationIDKey, text}),
      ]
  )

  listenAction('chat2:messageEdit', async (state, {payload}, api) => {
    const {conversationIDKey, ordinal, text} = payload
    const body = text.stringValue()
    const message = getMessage(state, conversationIDKey, ordinal)
    // Its thread may have been loaded again meanwhile.
    const findPlace = () =>
      messageIDToOrdinal(api.getState().chat2, conversationIDKey, message?.id) ?? ordinal
    // Compares the HiddenString object, not its words: an edit saved later is another object and
    // stays, even if it reads the same. If it is the last one, it is removed by setting it without
    // a text.
    const endEdit = () => {
      const place = findPlace()
      // The user may have changed it again.
      const isLast = api.getState().chat2.unsavedEditMap.get(conversationIDKey)?.get(place) === text
      return isLast && createSetUnsavedEdit({conversationIDKey, ordinal: place})
    }
    // Decided before the dispatch below, which ends the editing and with it the original wording
    // in `begun`.
    const isSame = isUnchanged(conversationIDKey, message, body)
    takeBackFailure(api, conversationIDKey, editing)
    api.dispatch(createMessageSetEditing({conversationIDKey, ordinal: null}))
    try {
      // Thrown inside the try, so that the words come back as an unsaved edit as after any other
      // failure.
      if (!message || !isTextOrAttachment(message)) throw new Error('It is not there any more')
      // Nothing is posted, so no answer would ever end the message's state of being changed.
      if (isSame) return [endEdit(), settle(state, payload)]
      // A message still on its way has no id yet, so the outbox ID tells the service which one is
      // meant.
      const {id: messageID, outboxID} = message
      await localPostEditNonblockRpcPromise(
        {
          ...postTo(state, conversationIDKey),
          body,
          clientPrev: getClientPrev(state, conversationIDKey),
          outboxID: generateOutboxID(),
          target: {messageID, outboxID: outboxID ? outboxIDToRpcOutboxID(outboxID) : null},
        },
        waitingKeyEditPost
      )
      // A sent message comes back changed.
      return messageID ? endEdit() : createPendingMessageWasEdited({conversationIDKey, ordinal, text})
    } catch (error) {
      // The state passed in dates from before the post, and the thread may have changed since.
      const now = api.getState()
      const place = findPlace()
      const undo = settle(now, {conversationIDKey, ordinal: place})
      // Only the answer may have been lost.
      if (writtenIn(getMessage(now, conversationIDKey, place)) === body) return [endEdit(), undo]
      dispatchAll(api.dispatch, [undo, ...failedTo(conversationIDKey, editing, error)])
      // Reads the state once more, because what the user is writing at this moment decides whether
      // the edit opens or waits.
      return returnEdit(api.getState(), {conversationIDKey, ordinal: place, text})
    }
  })

  // A message with an id is deleted at the service, one with just an outbox ID has its post
  // cancelled, and one with neither leaves a warning in the log.
  listenToWish('chat2:messageDelete', 'delete the message', async (state, {payload}, api) => {
    const {conversationIDKey, ordinal} = payload
    const message = getMessage(state, conversationIDKey, ordinal)
    if (!message) return logger.warn('Deleting invalid message:', ordinal)
    // Not every type of message has this field; where it is missing, this is false.
    const outboxID = 'outboxID' in message && message.outboxID
    try {
      if (message.id) {
        // Its post may still be waiting for the answer.
        if (outboxID) withdraw(api, conversationIDKey, outboxID)
        await deleteShared(api, conversationIDKey, [message], () =>
          postDelete(state, conversationIDKey, message.id)
        )
      } else if (outboxID) return await cancelPost(api, conversationIDKey, outboxID)
      else logger.warn('Delete of no message id and no outboxid')
    } catch (error) {
      // If the message is gone in spite of the error, the wish is fulfilled and there is no
      // failure to report.
      if (!isStillThere(api.getState(), message)) return
      dispatchAll(api.dispatch, settle(api.getState(), payload))
      throw error
    }
  })

  listenToWish('chat2:messageDeleteHistory', 'delete the history', (state, {payload}, api) => {
    const {conversationIDKey} = payload
    // The iterator can be walked just once, which findShared does before the call goes out. If no
    // messages are held, the list is empty and the call is made all the same.
    const messages = state.chat2.messageMap.get(conversationIDKey)?.values() ?? []
    return deleteShared(api, conversationIDKey, messages, () =>
      localPostDeleteHistoryByAgeRpcPromise({...postToKnown(state, conversationIDKey), age: 0})
    )
  })

  listenToWish('chat2:toggleMessageCollapse', 'toggle the preview', async (state, {payload}) => {
    const {conversationIDKey, messageID, ordinal} = payload
    const message = getMessage(state, conversationIDKey, ordinal)
    const links = message?.type === 'text' ? [...message.unfurls.values()] : []
    const attachment = message?.type === 'attachment' ? message : undefined
    // An attachment answers for itself; otherwise the link is found by the id of its unfurl
    // message. If neither is found, this is undefined and the service is asked to collapse.
    const isCollapsed =
      attachment?.isCollapsed ?? links.find(link => link.unfurlMessageID === messageID)?.isCollapsed
    await localToggleMessageCollapseRpcPromise({
      collapse: !isCollapsed,
      convID: keyToConversationID(conversationIDKey),
      msgID: attachment?.id ?? messageID,
    })
  })
}
