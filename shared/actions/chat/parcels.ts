/*
 * Keeps the parcels of each conversation, which are part of its unsent record, and identifies them
 * by the outbox ID of their attempt. Changes go through changeUnsent and last beyond memory once
 * saveUnsent is called.
 */
import type {ConversationIDKey} from '@/constants/chat'
import type {OutboxID} from '@/constants/chat/ids'
import type {Parcel} from '@/constants/chat/unsent'
import {deleteRecordingsIn} from './recording-files'
import {allUnsent, changeUnsent, saveUnsent, unsentOf} from './unsent'

export const parcelsOf = (conversationIDKey: ConversationIDKey) => unsentOf(conversationIDKey).parcels ?? []

/** The caller saves it. */
export const removeParcel = (conversationIDKey: ConversationIDKey, outboxID: OutboxID) =>
  changeUnsent(conversationIDKey, {
    parcels: parcelsOf(conversationIDKey).filter(({tried}) => tried.outboxID !== outboxID),
  })

export const addParcel = (conversationIDKey: ConversationIDKey, parcel: Parcel) => {
  // Removing first keeps one parcel per outbox ID. A repeated one moves to the end, and the list
  // must be read again after the removal.
  removeParcel(conversationIDKey, parcel.tried.outboxID)
  changeUnsent(conversationIDKey, {parcels: [...parcelsOf(conversationIDKey), parcel]})
  saveUnsent()
}

/** The user has taken them back. */
export const discardParcels = (outboxIDs: ReadonlyArray<OutboxID>) => {
  // The IDs come without their conversations, so all of them are searched. Recordings go with
  // their parcels, and one save after the loop covers every change.
  const isDiscarded = ({tried}: Parcel) => outboxIDs.includes(tried.outboxID)
  for (const [conversationIDKey, {parcels = []}] of allUnsent()) {
    changeUnsent(conversationIDKey, {parcels: parcels.filter(parcel => !isDiscarded(parcel))})
    deleteRecordingsIn(parcels.filter(isDiscarded))
  }
  saveUnsent()
}
