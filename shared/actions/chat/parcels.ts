import {createUnsentTextChanged} from '@/constants/actions/chat'
import {type ConversationIDKey, getDraft} from '@/constants/chat'
import type {Parcel} from '@/constants/chat/drafts'
import type {OutboxID} from '@/constants/chat/ids'
import {inputTextByConversation} from '@/constants/chat/input-texts'
import {HiddenString} from '@/util/hidden-string'
import type {ListenerApi} from '@/util/listener'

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

/** Returns the conversations that they were for. */
export const discardParcels = (outboxIDs: ReadonlyArray<OutboxID>) =>
  [...parcels].flatMap(([conversationIDKey, all]) => {
    const discarded = all.filter(({tried}) => outboxIDs.includes(tried.outboxID))
    for (const {tried} of discarded) removeParcel(conversationIDKey, tried.outboxID)
    return discarded.length > 0 ? conversationIDKey : []
  })

/** After parcels have come or gone. What has just been sent may still stand in the input. */
export const saveParcels = (
  {dispatch, getState}: ListenerApi,
  conversationIDKey: ConversationIDKey,
  sent = ''
) => {
  const written = inputTextByConversation.get(conversationIDKey) ?? getDraft(getState(), conversationIDKey)
  const text = new HiddenString(written === sent ? '' : written)
  dispatch(createUnsentTextChanged({conversationIDKey, text}))
}
