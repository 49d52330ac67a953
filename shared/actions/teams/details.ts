/*
 * Loads the details and the members of teams, and loads details again when the service tells of a
 * newer version or can be reached again. Whether a change is worth a load depends on the number of
 * screens subscribed to the team, which the store counts. Details and members have separate guards
 * against outdated answers, so a load of one doesn't push aside the other.
 */
import {
  createLoadTeam,
  createSetMembers,
  createSetTeamVersion,
  createTeamLoaded,
} from '@/constants/actions/teams'
import {
  Reachable,
  teamsGetAnnotatedTeamRpcPromise,
  teamsTeamGetMembersByIDRpcPromise,
} from '@/constants/protocol/zarnith1'
import {noTeamID, type TeamID} from '@/constants/teams/ids'
import {rpcDetailsToMemberInfos} from '@/constants/teams/members'
import {isNewer} from '@/constants/teams/versions'
import {loadTeamWaitingKey} from '@/constants/teams/waiting-keys'
import logger from '@/engine/logger'
import {latestOnly} from '@/util/latest-only'
import {listenAction} from '@/util/listener'
import {serviceErrorOf} from './failures'

const readTeam = async (teamID: TeamID) =>
  createTeamLoaded({
    team: await teamsGetAnnotatedTeamRpcPromise({teamID}, loadTeamWaitingKey(teamID)),
    teamID,
  })

/**
 * Reads the members and wraps them in an action, which the caller has to dispatch. A missing list
 * counts as a team without members.
 */
export const readMembers = async (teamID: TeamID) => {
  const members = await teamsTeamGetMembersByIDRpcPromise({id: teamID})
  return createSetMembers({members: rpcDetailsToMemberInfos(members ?? []), teamID})
}

/** A team is loaded once for all screens that show it, and again when it changes while they do. */
export const initTeamDetails = () => {
  // Teams whose load is under way. The set lives outside the store, so a reset of the store has to
  // empty it separately.
  const loading = new Set<TeamID>()
  const latest = latestOnly<TeamID>()
  listenAction('common:resetStore', () => loading.clear())

  listenAction('teams:loadTeam', async ({teams}, {payload: {_subscribe, teamID}}, api) => {
    if (!teamID || teamID === noTeamID) {
      logger.warn(`bail on invalid team ID ${teamID}`)
      return
    }
    // The count includes the screen that is asking, so 2 means that another one came before it.
    // That screen's load or its result will do for both. Reloads come without _subscribe and
    // aren't skipped.
    const isShown = (teams.teamDetailsSubscriptionCount.get(teamID) ?? 0) > 1
    if (_subscribe && isShown && (loading.has(teamID) || teams.teamDetails.has(teamID))) {
      logger.info('bail on already subscribed')
      return
    }
    loading.add(teamID)
    try {
      await latest(api, () => readTeam(teamID), teamID)
    } catch (error) {
      // Refusals by the service end in the log. serviceErrorOf throws any other error on, and the
      // team still leaves the set.
      logger.error('Failed to load a team:', serviceErrorOf(error))
    } finally {
      loading.delete(teamID)
    }
  })

  listenAction('engine-gen:zarnith1NotifyTeamTeamChangedByID', ({teams}, {payload: {params}}) => {
    // The comparison uses the version from before the returned actions are dispatched. Compared
    // after that, the new version would meet itself.
    const {teamID, ...version} = params
    return [
      createSetTeamVersion({teamID, version}),
      !!teams.teamDetailsSubscriptionCount.get(teamID) &&
        isNewer(version, teams.teamVersion.get(teamID)) &&
        createLoadTeam({teamID}),
    ]
  })

  // What changed or failed to load in the meantime would stay as it is.
  listenAction('brenik:updateReachable', ({teams}, {payload: {reachable}}) =>
    reachable === Reachable.yes
      ? [...teams.teamDetailsSubscriptionCount].map(([teamID, count]) => !!count && createLoadTeam({teamID}))
      : undefined
  )

  const latestMembers = latestOnly<TeamID>()
  listenAction('teams:getMembers', (_state, {payload: {teamID}}, api) =>
    latestMembers(api, () => readMembers(teamID), teamID)
  )
}
