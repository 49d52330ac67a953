import {createMetaRequestTrusted, createUnsentTextChanged} from '@/constants/actions/chat'
import {type ConversationIDKey, getDraft, getMeta} from '@/constants/chat'
import type {Parcel} from '@/constants/chat/drafts'
import type {OutboxID} from '@/constants/chat/ids'
import {inputTextByConversation} from '@/constants/chat/input-texts'
import {HiddenString} from '@/util/hidden-string'
import type {ListenerApi} from '@/util/listener'
import {until} from '../until'

/** In the order sent. They are saved with the draft of their conversation, for the next run of the app to go on with. */
const parcels = new Map<ConversationIDKey, ReadonlyArray<Parcel>>()

/** Of this run. A draft that comes late may still hold one that has been answered. */
const known = new Set<OutboxID>()

export const forgetParcels = () => {
  parcels.clear()
  known.clear()
}

export const parcelsOf = (conversationIDKey: ConversationIDKey) => parcels.get(conversationIDKey) ?? []

export const isKnownParcel = ({tried}: Parcel) => known.has(tried.outboxID)

export const addParcel = (conversationIDKey: ConversationIDKey, parcel: Parcel) => {
  removeParcel(conversationIDKey, parcel.tried.outboxID)
  known.add(parcel.tried.outboxID)
  parcels.set(conversationIDKey, [...parcelsOf(conversationIDKey), parcel])
}

export const removeParcel = (conversationIDKey: ConversationIDKey, outboxID: OutboxID) =>
  parcels.set(
    conversationIDKey,
    parcelsOf(conversationIDKey).filter(({tried}) => tried.outboxID !== outboxID)
  )

const isKnown = ({getState}: ListenerApi, conversationIDKey: ConversationIDKey) =>
  !!getMeta(getState(), conversationIDKey).tlfname

/** The inbox may not list it, and then nobody has told of its draft either. */
export const untilKnown = async (api: ListenerApi, conversationIDKey: ConversationIDKey) => {
  if (isKnown(api, conversationIDKey)) return
  const conversationIDKeys = [conversationIDKey]
  api.dispatch(createMetaRequestTrusted({conversationIDKeys, force: true, reason: 'ensureSelectedMeta'}))
  await until(api, () => isKnown(api, conversationIDKey), 'chat2:metasReceived')
}

/** After parcels have come or gone. What has just been sent may still stand in the input. */
export const saveParcels = (api: ListenerApi, conversationIDKey: ConversationIDKey, sent = '') => {
  const save = () => {
    const typed = inputTextByConversation.get(conversationIDKey)
    const written = typed === sent ? '' : (typed ?? getDraft(api.getState(), conversationIDKey))
    api.dispatch(createUnsentTextChanged({conversationIDKey, text: new HiddenString(written)}))
  }
  if (inputTextByConversation.has(conversationIDKey) || isKnown(api, conversationIDKey)) save()
  else api.fork(fork => untilKnown(fork, conversationIDKey).then(save))
}

/** The user has taken them back. */
export const discardParcels = (api: ListenerApi, outboxIDs: ReadonlyArray<OutboxID>) => {
  for (const [conversationIDKey, all] of parcels) {
    const left = all.filter(({tried}) => !outboxIDs.includes(tried.outboxID))
    if (left.length === all.length) continue
    parcels.set(conversationIDKey, left)
    saveParcels(api, conversationIDKey)
  }
}
