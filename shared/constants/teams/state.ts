import type {TeamID} from './ids'
import type {MemberInfo} from './members'

export interface TeamsState {
  /** Member lists that are loaded, each by username. */
  teamIDToMembers: Map<TeamID, Map<string, MemberInfo>>
}

export const makeState = (): TeamsState => ({teamIDToMembers: new Map()})
