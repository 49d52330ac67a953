import type {ServiceId} from './services'
import type {TeamBuildingUser} from './users'

/** The features that search for people, each with a search of its own. */
export type TeamBuildingNamespace = 'chat2' | 'crypto' | 'teams' | 'people' | 'wallets'

/** One feature's own search for people. */
export interface TeamBuildingSubState {
  error: string
  /** The last search may find others when it is asked for a longer list. */
  hasMore: boolean
  searchLimit: number
  searchQuery: string
  /** By the query's text, then by service. */
  searchResults: Map<string, Map<ServiceId, TeamBuildingUser[]>>
  selectedService: ServiceId
  teamSoFar: Set<TeamBuildingUser>
  userRecs?: TeamBuildingUser[]
}

export const makeSubState = (): TeamBuildingSubState => ({
  error: '',
  hasMore: false,
  searchLimit: 11,
  searchQuery: '',
  searchResults: new Map(),
  selectedService: 'zarnith',
  teamSoFar: new Set(),
})

export const searchWaitingKey = 'teamBuilding:search'
