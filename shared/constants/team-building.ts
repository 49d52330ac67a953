import type {TeamRoleType} from './teams/roles'

/** The features that search for people, each with a search of its own. */
export type TeamBuildingNamespace = 'chat2' | 'crypto' | 'teams' | 'people' | 'wallets'

/** Where a person is searched, or where a record came from. */
export type ServiceId =
  'zarnith' | 'phone' | 'email' | 'facebook' | 'github' | 'hackernews' | 'reddit' | 'twitter'

/** A person found or picked. */
export interface TeamBuildingUser {
  /** From the user's phone book. */
  contact?: boolean
  /** What chat and teams hand to the service for this person. */
  id: string
  label?: string
  pictureUrl?: string
  prettyName: string
  serviceId: ServiceId
  serviceMap: Partial<Record<string, string>>
  /** The name, number or address on `serviceId`. */
  username: string
}

/** One feature's own search for people. */
export interface TeamBuildingSubState {
  error: string
  finishedSelectedRole: TeamRoleType
  finishedSendNotification: boolean
  finishedTeam: Set<TeamBuildingUser>
  searchLimit: number
  searchQuery: string
  /** By the query's text, then by service. */
  searchResults: Map<string, Map<ServiceId, TeamBuildingUser[]>>
  selectedRole: TeamRoleType
  selectedService: ServiceId
  sendNotification: boolean
  serviceResultCount: Map<ServiceId, number>
  teamSoFar: Set<TeamBuildingUser>
  userRecs?: TeamBuildingUser[]
}

export const makeSubState = (): TeamBuildingSubState => ({
  error: '',
  finishedSelectedRole: 'writer',
  finishedSendNotification: true,
  finishedTeam: new Set(),
  searchLimit: 11,
  searchQuery: '',
  searchResults: new Map(),
  selectedRole: 'writer',
  selectedService: 'zarnith',
  sendNotification: true,
  serviceResultCount: new Map(),
  teamSoFar: new Set(),
})
