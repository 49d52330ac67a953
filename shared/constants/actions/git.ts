/*
 * Declares the creators for the actions on git repositories: loading the list, creating and
 * deleting personal or team repositories, a team repository's settings, and badges. Creating and
 * deleting go by name, while settings and navigation go by repoID.
 */
import type {GitState} from '@/constants/git'
import {action} from '@/util/action'

/**
 * Serves both creating and deleting, so notifyTeam has to be given in either case.
 */
export interface TeamRepoChange {
  name: string
  notifyTeam: boolean
  teamname: string
}

interface OfTeamRepo {
  repoID: string
  teamname: string
}

export const createLoadGit = action('git:loadGit')
export const createLoaded = action('git:loaded').with<{repos: GitState['idToInfo']}>()

export const createCreatePersonalRepo = action('git:createPersonalRepo').with<{name: string}>()
export const createCreateTeamRepo = action('git:createTeamRepo').with<TeamRepoChange>()
/**
 * Doesn't say which repository was created; whoever needs the new entry has to load the list
 * again.
 */
export const createRepoCreated = action('git:repoCreated')
export const createDeletePersonalRepo = action('git:deletePersonalRepo').with<{name: string}>()
export const createDeleteTeamRepo = action('git:deleteTeamRepo').with<TeamRepoChange>()
export const createRepoDeleted = action('git:repoDeleted')
/**
 * channelName may be left out, but chatDisabled must be stated each time.
 */
export const createSetTeamRepoSettings = action('git:setTeamRepoSettings').with<
  OfTeamRepo & {channelName?: string; chatDisabled: boolean}
>()
export const createSetError = action('git:setError').withOptional<{error: Error}>()

/** Shows a team's repository in the list. */
export const createNavigateToTeamRepo = action('git:navigateToTeamRepo').with<OfTeamRepo>()

export const createBadgeAppForGit = action('git:badgeAppForGit').with<{ids: ReadonlySet<string>}>()
export const createClearBadges = action('git:clearBadges')
