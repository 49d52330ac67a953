/*
 * Restores, once the user is logged in, what was left unsent under their username, and sends it
 * on. For each conversation the lifetime, text, edits and recordings go back into place first, and
 * a forked goOn then queues the parcels while departures are held. Whether the conversation can
 * still be opened decides the rest: giveUp drops what was kept, or the taking back, the draft and
 * the refused files go on.
 */
import {
  createAttachmentsUpload,
  createDiscardRecording,
  createKeepRecording,
  createMessageSend,
  createMetaRequestTrusted,
  createSendAudioRecording,
  createSetExplodingModeLock,
  createSetUnsavedEdit,
  createUnsentTextChanged,
} from '@/constants/actions/chat'
import {type ConversationIDKey, getMeta} from '@/constants/chat'
import {inputTextByConversation, replaceInputText} from '@/constants/chat/input-texts'
import type {Parcel, Unsent} from '@/constants/chat/unsent'
import type {ConversationErrorLocal} from '@/constants/protocol/calls/chat-inbox'
import {ConversationErrorType} from '@/constants/protocol/chat1'
import {globalFailure} from '@/util/global-failure'
import {growingPause} from '@/util/growing-pause'
import {HiddenString} from '@/util/hidden-string'
import {type ListenerApi, listenAction} from '@/util/listener'
import {holdDepartures} from './leaving'
import {deleteRecordingsIn} from './recording-files'
import {resumeTakingBack} from './taking-back'
import {changeUnsent, saveUnsent, takeUpUnsent} from './unsent'
import {returnFiles} from './uploads'

const sendAgain = (conversationIDKey: ConversationIDKey, parcel: Parcel) => {
  switch (parcel.kind) {
    case 'file':
      return createAttachmentsUpload({conversationIDKey, paths: [parcel], titles: [parcel.title]})
    case 'recording': {
      const {kind: _kind, ...recording} = parcel
      return createSendAudioRecording({...recording, conversationIDKey})
    }
    case 'text': {
      const {replyTo, text, tried} = parcel
      return createMessageSend({conversationIDKey, replyTo, text: new HiddenString(text), tried})
    }
  }
}

/** Why the conversation can't be opened any more, if it can't. The inbox may not list it. */
const findObstacle = async (
  {delay, dispatch, getState, take}: ListenerApi,
  conversationIDKey: ConversationIDKey
) => {
  // A name in the meta is the sign that the conversation has been loaded.
  const isKnown = () => !!getMeta(getState(), conversationIDKey).tlfname
  if (isKnown()) return
  const obstacles: Array<ConversationErrorLocal> = []
  // Listening starts before the first request goes out, so that a quick answer is not missed.
  const answered = take(({payload, type}) => {
    if (type !== 'chat2:metaReceivedError') return isKnown()
    const {error} = payload
    const isForGood = error?.typ === ConversationErrorType.permanent
    // The push keeps the error and, as the new length is above 0, also ends the wait. A passing
    // error, or one about another conversation, leaves it running.
    return isForGood && payload.conversationIDKey === conversationIDKey && obstacles.push(error) > 0
  })
  const conversationIDKeys = [conversationIDKey]
  // The service may refuse for a passing reason, and then says nothing more by itself.
  for (let asked = 1, isOver = false; !isOver; asked++) {
    dispatch(createMetaRequestTrusted({conversationIDKeys, force: true, reason: 'ensureSelectedMeta'}))
    // Either the answer ends the loop, or the pause runs out first and the request is repeated,
    // with the next pause taken for a higher count.
    isOver = await Promise.race([answered.then(() => true), delay(growingPause(asked)).then(() => false)])
  }
  // Undefined if the wait ended because the conversation became known.
  return obstacles[0]
}

const giveUp = (
  {dispatch, getState}: ListenerApi,
  conversationIDKey: ConversationIDKey,
  {parcels = []}: Unsent,
  {unverifiedTLFName: people}: ConversationErrorLocal
) => {
  const recordings = getState().chat2.recordingMap.get(conversationIDKey) ?? []
  changeUnsent(conversationIDKey, {
    edits: [],
    lifetime: undefined,
    parcels: [],
    takenBack: [],
    text: undefined,
  })
  saveUnsent()
  for (const recording of recordings) dispatch(createDiscardRecording({...recording, conversationIDKey}))
  deleteRecordingsIn(parcels)
  // The user is told if parcels or recordings are lost. Where there was just a text or an edit, it
  // ends here without a message.
  if (parcels.length + recordings.length === 0) return
  // With 'bob' as the name this begins "What you last wrote to bob"; without a name the last two
  // words are left out.
  const what = `What you last wrote${people ? ` to ${people}` : ''}`
  dispatch(globalFailure(new Error(`${what} can't be sent: that conversation can't be opened any more.`)))
}

/** The service takes what it has already only once. */
const goOn = async (api: ListenerApi, conversationIDKey: ConversationIDKey, unsent: Unsent) => {
  const {parcels = [], takenBack = [], text} = unsent
  // Held before anything is queued: the parcels keep their place ahead of new messages, yet none
  // leaves before the conversation is known to open.
  const letDepart = holdDepartures(conversationIDKey)
  const refused = parcels.flatMap(parcel => (parcel.kind === 'file' && parcel.refusal ? parcel : []))
  // At once, so that whatever the user sends now follows.
  for (const parcel of parcels)
    if (!refused.some(file => file === parcel)) api.dispatch(sendAgain(conversationIDKey, parcel))
  const obstacle = await findObstacle(api, conversationIDKey)
  // This has to come before letDepart, or parcels could set out for a conversation that has just
  // been given up.
  if (obstacle) giveUp(api, conversationIDKey, unsent, obstacle)
  letDepart()
  if (obstacle) return
  if (takenBack.length > 0) api.fork(fork => resumeTakingBack(fork, conversationIDKey, takenBack))
  if (text !== undefined) {
    // The user may have typed while the obstacle was being looked for, so the present input wins
    // over the saved text.
    const written = new HiddenString(inputTextByConversation.get(conversationIDKey) ?? text)
    api.dispatch(createUnsentTextChanged({conversationIDKey, text: written}))
  }
  const [first] = refused
  if (first) await returnFiles(api, {conversationIDKey}, refused, first.refusal)
}

/** Takes up what the user has left unsent when the app ended, or when they signed out. */
export const initEarlierRun = () =>
  listenAction('config:bootstrapStatusLoaded', async ({config}, _action, api) => {
    if (!config.loggedIn) return
    for (const [conversationIDKey, unsent] of await takeUpUnsent(config.username)) {
      const {edits = [], lifetime, recordings = [], text} = unsent
      if (lifetime) api.dispatch(createSetExplodingModeLock({conversationIDKey, seconds: lifetime}))
      // Asks whether there is an entry, not whether it has words: an input the user has emptied in
      // this run is not filled again.
      if (text !== undefined && !inputTextByConversation.has(conversationIDKey))
        replaceInputText(conversationIDKey, text)
      for (const edit of edits)
        api.dispatch(createSetUnsavedEdit({...edit, conversationIDKey, text: new HiddenString(edit.text)}))
      for (const recording of recordings) api.dispatch(createKeepRecording({...recording, conversationIDKey}))
      // Each conversation goes on by itself, since one that the service does not answer for may
      // wait long.
      api.fork(fork => goOn(fork, conversationIDKey, unsent))
    }
  })
