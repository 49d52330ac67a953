/*
 * Types the requests that look for people, keyed by full method name so that the name settles both
 * parameters and result. `UserSearchResult` gathers what one hit may hold, and `InterestingPerson`
 * serves the suggestions, which need no query.
 */
import type {Call} from '../wire'
import type {List} from './chat-records'
import type {ProcessedContact} from './contacts'

export interface InterestingPerson {
  fullname: string
  serviceMap?: Readonly<Record<string, string>> | null
  username: string
}

interface Account {
  fullName?: string | null
  pictureUrl?: string | null
  username: string
}

/**
 * Every part may be absent, and the type doesn't promise that at least one is there. Test each
 * before reading it: `contact`, `imptofu`, `service` and `zarnith` aren't exclusive branches of a
 * union.
 */
export interface UserSearchResult {
  contact?: ProcessedContact | null
  /** A number or an address, which anybody can be written to by. */
  imptofu?: {
    assertion: string
    assertionKey: string
    assertionValue: string
    label: string
    prettyName: string
    zarnithUsername: string
  } | null
  /** The account on the network that was searched. */
  service?: (Account & {serviceName: string}) | null
  servicesSummary?: Readonly<Record<string, {username: string}>> | null
  zarnith?: Account | null
}

export interface TeamBuildingCalls {
  'zarnith.1.user.interestingPeople': Call<{maxUsers: number; namespace: string}, List<InterestingPerson>>
  'zarnith.1.userSearch.bulkEmailOrPhoneSearch': Call<
    {emails: string; phoneNumbers?: string[]},
    List<{assertion: string; foundUser: boolean; username: string}>
  >
  'zarnith.1.userSearch.userSearch': Call<
    {
      includeContacts: boolean
      includeServicesSummary: boolean
      maxResults: number
      query: string
      service: string
    },
    List<UserSearchResult>
  >
}
