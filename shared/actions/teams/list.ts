/*
 * Loads the user's teams into the store, and decides when that is worth a request. `readTeamList`
 * turns the answer into an action and can be used alone; `initTeamList` calls it at the start, on
 * request and after leaving a team. A notice of a change or a returning connection doesn't load by
 * itself but sends `teams:getTeams`, so there is one place that checks whether the list is stale.
 */
import {createGetTeams, createSetTeamInfo} from '@/constants/actions/teams'
import {checkText} from '@/constants/chat/convert/checks'
import {Reachable, StatusCode, teamsTeamListUnverifiedRpcPromise} from '@/constants/protocol/zarnith1'
import {teamListToMeta} from '@/constants/teams/meta'
import {teamsLoadedWaitingKey} from '@/constants/teams/waiting-keys'
import {anyWaiting} from '@/constants/waiting'
import logger from '@/engine/logger'
import type {RootState} from '@/reducers'
import {latestOnly} from '@/util/latest-only'
import {listenAction} from '@/util/listener'
import {readEach} from '@/util/read-each'
import {serviceErrorOf} from './failures'

export const readTeamList = async (username: string) => {
  const {teams} = await teamsTeamListUnverifiedRpcPromise(
    {includeImplicitTeams: false, userAssertion: username},
    teamsLoadedWaitingKey
  )
  // ID and name become keys of the maps below, so they are checked before anything is built from
  // them.
  const list = readEach(
    teams,
    team => {
      checkText('fqName', team.fqName)
      checkText('teamID', team.teamID)
      return team
    },
    'a team'
  )
  // All three come from the same answer, so a name in `teamnames` can be found in `teamNameToID`
  // too.
  return createSetTeamInfo({
    teamMeta: teamListToMeta(list),
    teamNameToID: new Map(list.map(({fqName, teamID}) => [fqName, teamID])),
    teamnames: new Set(list.map(({fqName}) => fqName)),
  })
}

/** The list is loaded at the start, and again only for those who look at it. */
export const initTeamList = () => {
  // One for all three actions, as any of them can start a load while that of another is still
  // under way.
  const latest = latestOnly()

  listenAction(
    ['config:loadOnStart', 'teams:getTeams', 'teams:leftTeam'],
    async ({config: {username}, teams}, action, api) => {
      // The start is reported in several phases, and the list waits for the one that isn't in a
      // hurry.
      if (action.type === 'config:loadOnStart' && action.payload.phase !== 'startupOrReloginButNotInARush')
        return
      if (!username) {
        logger.warn('getTeams while logged out')
        return
      }
      // Makes the action cheap to send: with a fresh list and no `forceReload` there is no
      // request.
      if (action.type === 'teams:getTeams' && !action.payload.forceReload && !teams.teamMetaStale) return
      try {
        await latest(api, () => readTeamList(username))
      } catch (error) {
        // Being offline is expected and not worth an error in the log. Once the servers are back,
        // the list is read again for those who look at it.
        if (serviceErrorOf(error).code !== StatusCode.scapinetworkerror) logger.error(error)
      }
    }
  )

  const isShown = ({teams}: RootState) => teams.teamMetaSubscribeCount > 0
  // Notices may have been missed while the connection was away, so `teamMetaStale` can't be relied
  // on, and the reload is forced.
  listenAction(
    'brenik:updateReachable',
    (state, {payload: {reachable}}) =>
      reachable === Reachable.yes && isShown(state) && createGetTeams({forceReload: true})
  )
  // Not forced: `teams:getTeams` itself looks whether the list is stale. If nobody looks and
  // nothing is loading, the request waits until somebody asks.
  listenAction(
    'engine-gen:zarnith1NotifyTeamTeamMetadataUpdate',
    // A load under way may bring the list from before the notice, which would pass for a new one.
    state => (isShown(state) || anyWaiting(state, teamsLoadedWaitingKey)) && createGetTeams()
  )
}
