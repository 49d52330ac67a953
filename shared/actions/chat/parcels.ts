import type {ConversationIDKey} from '@/constants/chat'
import type {OutboxID} from '@/constants/chat/ids'
import type {Parcel} from '@/constants/chat/unsent'
import {allUnsent, changeUnsent, saveUnsent, unsentOf} from './unsent'

export const parcelsOf = (conversationIDKey: ConversationIDKey) => unsentOf(conversationIDKey).parcels ?? []

/** The caller saves it. */
export const removeParcel = (conversationIDKey: ConversationIDKey, outboxID: OutboxID) =>
  changeUnsent(conversationIDKey, {
    parcels: parcelsOf(conversationIDKey).filter(({tried}) => tried.outboxID !== outboxID),
  })

export const addParcel = (conversationIDKey: ConversationIDKey, parcel: Parcel) => {
  removeParcel(conversationIDKey, parcel.tried.outboxID)
  changeUnsent(conversationIDKey, {parcels: [...parcelsOf(conversationIDKey), parcel]})
  saveUnsent()
}

/** The user has taken them back. */
export const discardParcels = (outboxIDs: ReadonlyArray<OutboxID>) => {
  for (const [conversationIDKey] of allUnsent())
    for (const outboxID of outboxIDs) removeParcel(conversationIDKey, outboxID)
  saveUnsent()
}
