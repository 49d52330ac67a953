import {createSetAddUserToTeamsResults, createSetTeamProfileAddList} from '@/constants/actions/teams'
import {
  TeamRole,
  teamsTeamAddMemberRpcPromise,
  teamsTeamProfileAddListRpcPromise,
} from '@/constants/protocol/zarnith1'
import {noTeamID} from '@/constants/teams/ids'
import {partsToTeamname} from '@/constants/teams/names'
import {getTeamID} from '@/constants/teams/selectors'
import {
  addUserToTeamsWaitingKey,
  teamProfileAddListWaitingKey,
  teamWaitingKey,
} from '@/constants/teams/waiting-keys'
import logger from '@/engine/logger'
import {compareNames} from '@/util/compare-names'
import {globalFailure} from '@/util/global-failure'
import {latestOnly} from '@/util/latest-only'
import {listenAction} from '@/util/listener'

const enumerate = (teams: ReadonlyArray<string>) => {
  const [first, second, third] = teams
  if (!second) return first
  if (!third) return `${first} and ${second}`
  return `${first}, ${second}, and ${teams.length === 3 ? third : `${teams.length - 2} teams`}`
}

const describe = (user: string, added: ReadonlyArray<string>, failed: ReadonlyArray<string>) => {
  const success = added.length ? `${user} was added to ${enumerate(added)}.` : ''
  if (!failed.length) return success
  return `${success ? `${success} But we` : 'We'} were unable to add ${user} to ${failed.join(', ')}.`
}

const readTeamsFor = async (username: string) => {
  const teams = await teamsTeamProfileAddListRpcPromise({username}, teamProfileAddListWaitingKey)
  const teamlist = (teams ?? []).flatMap(team => {
    if (!team) return []
    const {disabledReason, open, teamName} = team
    return [{disabledReason, open, teamName: partsToTeamname(teamName)}]
  })
  return createSetTeamProfileAddList({
    teamlist: teamlist.sort((a, b) => compareNames(a.teamName, b.teamName)),
  })
}

/** One person, several teams: where they could go, and adding them there. */
export const initAddingToTeams = () => {
  const latest = latestOnly()
  listenAction('teams:getTeamProfileAddList', (_state, {payload: {username}}, api) =>
    latest(api, () => readTeamsFor(username))
  )

  listenAction('teams:addUserToTeams', async (state, {payload}, {place}) => {
    const {role, sendChatNotification = true, teams, user} = payload
    const added: string[] = []
    const failed: string[] = []
    for (const teamname of teams) {
      const teamID = getTeamID(state, teamname)
      if (teamID === noTeamID) {
        logger.warn(`no team ID found for ${teamname}`)
        failed.push(teamname)
        continue
      }
      try {
        await teamsTeamAddMemberRpcPromise(
          {email: '', phone: '', role: TeamRole[role], sendChatNotification, teamID, username: user},
          [teamWaitingKey(teamID), addUserToTeamsWaitingKey(user)]
        )
        added.push(teamname)
      } catch {
        failed.push(teamname)
      }
    }
    const results = describe(user, added, failed)
    // By now the page may be about somebody else.
    if (place.isOpen()) return createSetAddUserToTeamsResults({error: failed.length > 0, results})
    return failed.length > 0 && globalFailure(new Error(results))
  })
}
