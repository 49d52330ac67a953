/*
 * Connects git actions to the service's repository calls and turns their outcomes into further
 * actions. A create or delete goes through `change`, and its success action starts a reload, so
 * the list is fetched again and not patched here. Opening a team's repository needs an id from the
 * state, so the list is loaded first when the id isn't there.
 */
import {createGlobalError} from '@/constants/actions/config'
import {
  createBadgeAppForGit,
  createLoaded,
  createLoadGit,
  createRepoCreated,
  createRepoDeleted,
  createSetError,
  type TeamRepoChange,
} from '@/constants/actions/git'
import {createNavigateAppend} from '@/constants/actions/route-tree'
import {loadingWaitingKey, parseRepos, repoIDTeamnameToId} from '@/constants/git'
import {newRepoCategory} from '@/constants/protocol/calls/git'
import {
  brenikDismissCategoryRpcPromise,
  FolderType,
  gitCreatePersonalRepoRpcPromise,
  gitCreateTeamRepoRpcPromise,
  gitDeletePersonalRepoRpcPromise,
  gitDeleteTeamRepoRpcPromise,
  gitGetAllGitMetadataRpcPromise,
  gitSetTeamRepoSettingsRpcPromise,
} from '@/constants/protocol/zarnith1'
import {convertToError, logError} from '@/engine/errors'
import type {Action} from '@/util/action'
import {carryOut} from '@/util/carry-out'
import {latestOnly, newestSoFar} from '@/util/latest-only'
import {type ListenerApi, listenAction, UserFailure} from '@/util/listener'
import {listenToWish} from '../wishes'

const load = async () => {
  const results = await gitGetAllGitMetadataRpcPromise(undefined, loadingWaitingKey)
  // Parsing errors don't stop the load: the repositories go into the state first, then each error
  // becomes a global error of its own.
  const {errors, repos} = parseRepos(results ?? [])
  return [createLoaded({repos}), ...errors.map(globalError => createGlobalError({globalError}))]
}

/** A refusal is shown above the list, unless a dialog waits to show it. */
const change = async (call: Promise<unknown>, done: () => Action) => {
  try {
    await call
  } catch (error) {
    // Throwing skips `done`, so a refused call doesn't start a reload.
    throw new UserFailure(error, () => createSetError({error: convertToError(error)}))
  }
  return done()
}
/**
 * The service wants the team's name in parts: `lantern.crew` becomes `lantern` and `crew`, and a
 * name without a dot gives a single part.
 */
const toTeamRepo = ({name, notifyTeam, teamname}: TeamRepoChange) => ({
  notifyTeam,
  repoName: name,
  teamName: {parts: teamname.split('.')},
})

const showTeamRepo = async ({dispatch, getState}: ListenerApi, repoID: string, teamname: string) => {
  const find = () => repoIDTeamnameToId(getState(), repoID, teamname)
  if (!find()) await carryOut(dispatch, createLoadGit)
  // Looked up again because the load may have changed the state. If the id is still unknown the
  // result is false, and nobody is led anywhere.
  const id = find()
  return !!id && createNavigateAppend({path: [{props: {expandedSet: new Set([id])}, selected: 'gitRoot'}]})
}

const clearNavBadges = () => void brenikDismissCategoryRpcPromise({category: newRepoCategory}).catch(logError)

/** The user's own repositories, and those of their teams. */
export const initGit = () => {
  listenAction('git:createPersonalRepo', (_state, {payload: {name: repoName}}) =>
    change(gitCreatePersonalRepoRpcPromise({repoName}, loadingWaitingKey), createRepoCreated)
  )
  listenAction('git:createTeamRepo', (_state, {payload}) =>
    change(gitCreateTeamRepoRpcPromise(toTeamRepo(payload), loadingWaitingKey), createRepoCreated)
  )
  listenAction('git:deletePersonalRepo', (_state, {payload: {name: repoName}}) =>
    change(gitDeletePersonalRepoRpcPromise({repoName}, loadingWaitingKey), createRepoDeleted)
  )
  listenAction('git:deleteTeamRepo', (_state, {payload}) =>
    change(gitDeleteTeamRepoRpcPromise(toTeamRepo(payload), loadingWaitingKey), createRepoDeleted)
  )

  // Made once, outside the listener, so that loads started by any of the three actions are
  // measured against each other. Signed out, no call is made.
  const newestLoad = newestSoFar()
  listenAction(
    ['git:repoCreated', 'git:repoDeleted', 'git:loadGit'],
    ({config}) => config.loggedIn && newestLoad(load)
  )

  listenAction('git:setTeamRepoSettings', async (_state, {payload: {teamname, ...settings}}) => {
    const folder = {created: false, folderType: FolderType.team, name: teamname}
    await gitSetTeamRepoSettingsRpcPromise({...settings, folder})
  })

  // Shared by all taps for the same reason: one made per tap would know nothing of the tap before.
  const latestTap = latestOnly()
  listenToWish('git:navigateToTeamRepo', (_state, {payload: {repoID, teamname}}, api) =>
    latestTap(api, own => showTeamRepo(own, repoID, teamname))
  )

  listenAction('notifications:receivedBadgeState', (_state, {payload: {badgeState}}) =>
    createBadgeAppForGit({ids: new Set(badgeState.newGitRepoGlobalUniqueIDs)})
  )
  // Only `git:loadGit` dismisses the badges; the reload after a create or delete leaves them.
  listenAction('git:loadGit', clearNavBadges)
}
