import type {Call} from '../wire'
import type {List} from './chat-records'
import type {ImportedContact, ResolvedContact} from './settings-records'

/** One way to reach a contact. `username` is empty where it leads to no user. */
export interface ProcessedContact extends ResolvedContact {
  assertion: string
  displayLabel: string
  displayName: string
  serviceMap?: Readonly<Record<string, string>> | null
}

export interface ContactsCalls {
  'zarnith.1.contacts.getContactsForUserRecommendations': Call<undefined, List<ProcessedContact>>
  /** Takes the place of the last list, so an empty one removes the user's contacts. */
  'zarnith.1.contacts.saveContactList': Call<
    {contacts: ReadonlyArray<ImportedContact>},
    {newlyResolved?: List<ProcessedContact>; resolved?: List<ProcessedContact>}
  >
}
