import type {TeamID} from '@/constants/teams/ids'

export interface GitScreens {
  /** With the repositories whose rows are open. */
  gitRoot: {expandedSet?: ReadonlySet<string>}
}

export interface GitModals {
  gitDeleteRepo: {id: string}
  gitNewRepo: {isTeam: boolean}
  gitSelectChannel: {repoID: string; selected: string; teamID: TeamID}
}
