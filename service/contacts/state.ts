import type {ImportedContact} from '@/constants/protocol/calls/settings-records'

export interface ContactsState {
  /** The address book that each user has uploaded. */
  books: Map<string, ReadonlyArray<ImportedContact>>
}

export const emptyContacts = (): ContactsState => ({books: new Map()})
