/*
 * Fetches how active teams, channels and single members have been and puts it in the store. A
 * member's activity takes two steps: loading the team tree makes the service send notices, and
 * each good notice leads to a request for that one team. A failure is only logged, since no
 * handler that reads activity reports it to the user.
 */
import {createSetActivityLevels, createSetMemberActivityDetails} from '@/constants/actions/teams'
import {
  LastActiveStatus,
  localGetLastActiveAtMultiLocalRpcPromise,
  localGetLastActiveForTeamsRpcPromise,
} from '@/constants/protocol/chat1'
import {
  TeamTreeMembershipStatus,
  teamsLoadTeamTreeMembershipsAsyncRpcPromise,
} from '@/constants/protocol/zarnith1'
import {lastActiveStatusToActivityLevel} from '@/constants/teams/activity'
import {loadTeamTreeActivityWaitingKey} from '@/constants/teams/waiting-keys'
import logger from '@/engine/logger'
import {listenAction} from '@/util/listener'
import {serviceErrorOf} from './failures'

/**
 * Entries with the status none are left out, so an id that is missing from the map has no known
 * activity. A null or missing record gives an empty map.
 */
const toLevels = (statuses?: Readonly<Record<string, LastActiveStatus>> | null) =>
  new Map(
    Object.entries(statuses ?? {})
      .filter(([, status]) => status !== LastActiveStatus.none)
      .map(([id, status]) => [id, lastActiveStatusToActivityLevel(status)])
  )

export const initActivity = () => {
  listenAction('teams:getActivityForTeams', async () => {
    try {
      const {channels, teams} = await localGetLastActiveForTeamsRpcPromise()
      return createSetActivityLevels({
        levels: {channels: toLevels(channels), loaded: true, teams: toLevels(teams)},
      })
    } catch (error) {
      logger.warn(error)
    }
  })

  // The answers come as notices, one for each team of the tree.
  listenAction('teams:loadTeamTree', async (_state, {payload}) => {
    await teamsLoadTeamTreeMembershipsAsyncRpcPromise(payload)
  })
  listenAction(
    'engine-gen:zarnith1NotifyTeamTeamTreeMembershipsPartial',
    async (_state, {payload: {params}}) => {
      const {result, targetUsername: username} = params.membership
      // Only an ok result carries the team's id, so the other kinds of notice end here.
      if (result.s !== TeamTreeMembershipStatus.ok) return
      const {teamID} = result.ok
      try {
        // Each notice asks for its own team under its own waiting key, so one team's failure does
        // not hold up the others.
        const times = await localGetLastActiveAtMultiLocalRpcPromise(
          {teamIDs: [teamID], username},
          loadTeamTreeActivityWaitingKey(teamID, username)
        )
        return createSetMemberActivityDetails({activityMap: new Map(Object.entries(times)), username})
      } catch (error) {
        logger.info(`loadTeamTreeActivity: unable to get activity for ${teamID}:`, serviceErrorOf(error))
      }
    }
  )
}
