/*
 * Takes up the lifetimes and parcels packed into drafts, whenever the inbox layout or received
 * metas bring some. For each draft takeUp locks the lifetime, registers the parcels not known yet
 * and forks goOn, which sends them again or hands refused files back. Registering comes before the
 * fork, so that a draft arriving by both listeners does not send its parcels twice.
 */
import {
  createAttachmentsUpload,
  createMessageSend,
  createSendAudioRecording,
  createSetExplodingModeLock,
} from '@/constants/actions/chat'
import type {ConversationIDKey} from '@/constants/chat'
import {type Parcel, unpackDraft} from '@/constants/chat/drafts'
import {HiddenString} from '@/util/hidden-string'
import {type ListenerApi, listenAction} from '@/util/listener'
import {addParcel, isKnownParcel, untilKnown} from './parcels'
import {isDraftOutdated} from './unsent-text'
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

/** The last run of the app has ended before the service could answer. It takes what it has already only once. */
const goOn = async (
  api: ListenerApi,
  conversationIDKey: ConversationIDKey,
  parcels: ReadonlyArray<Parcel>
) => {
  await untilKnown(api, conversationIDKey)
  // A file that was already refused is not tried again. Such files go back together, with the
  // refusal of the first as the reason.
  const refused = parcels.flatMap(parcel => (parcel.kind === 'file' && parcel.refusal ? parcel : []))
  for (const parcel of parcels)
    if (!refused.some(file => file === parcel)) api.dispatch(sendAgain(conversationIDKey, parcel))
  const [first] = refused
  if (first) await returnFiles(api, {conversationIDKey}, refused, first.refusal)
}

/** Takes up what an earlier run of the app has left in the drafts besides their texts. */
export const initEarlierDrafts = () => {
  const takeUp = (api: ListenerApi, drafts: Iterable<readonly [ConversationIDKey, string]>) => {
    for (const [conversationIDKey, packed] of drafts) {
      const {lifetime, parcels = []} = unpackDraft(packed)
      // An outdated draft no longer speaks for the text in the input, so its lifetime is left
      // alone. Its parcels are still taken up.
      if (lifetime && !isDraftOutdated(conversationIDKey))
        api.dispatch(createSetExplodingModeLock({conversationIDKey, seconds: lifetime}))
      const left = parcels.filter(parcel => !isKnownParcel(parcel))
      for (const parcel of left) addParcel(conversationIDKey, parcel)
      // Forked, because goOn waits until the conversation is known and the other drafts should not
      // wait with it.
      if (left.length > 0) api.fork(fork => goOn(fork, conversationIDKey, left))
    }
  }
  listenAction('engine-gen:chat1ChatUiChatInboxLayout', ({chat2}, _action, api) =>
    takeUp(api, chat2.draftMap)
  )
  listenAction('chat2:metasReceived', (_state, {payload: {metas}}, api) =>
    takeUp(
      api,
      metas.flatMap(({conversationIDKey, draft}) => (draft ? [[conversationIDKey, draft] as const] : []))
    )
  )
}
