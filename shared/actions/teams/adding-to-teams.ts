/*
 * Adds a person to a list of teams, one call after the other, so that a refusal by one team
 * doesn't cost the teams after it. The handler sorts the names into those that worked and those
 * that failed, and throws a single error after the loop, with a text built from both lists.
 */
import {TeamRole, teamsTeamAddMemberRpcPromise} from '@/constants/protocol/zarnith1'
import {noTeamID} from '@/constants/teams/ids'
import {getTeamID} from '@/constants/teams/selectors'
import {addUserToTeamsWaitingKey, teamWaitingKey} from '@/constants/teams/waiting-keys'
import {isLost} from '@/engine/errors'
import logger from '@/engine/logger'
import {listenToWish} from '../wishes'

/**
 * Up to three names are written out; from four on, two are named and the rest counted, so five
 * teams give "a, b, and 3 teams".
 */
const enumerate = (teams: ReadonlyArray<string>) => {
  const [first, second, third] = teams
  if (!second) return first
  if (!third) return `${first} and ${second}`
  return `${first}, ${second}, and ${teams.length === 3 ? third : `${teams.length - 2} teams`}`
}

const describeFailure = (user: string, added: ReadonlyArray<string>, failed: ReadonlyArray<string>) =>
  `${added.length ? `${user} was added to ${enumerate(added)}. But we` : 'We'} were unable to add ${user} to ${failed.join(', ')}.`

/** Adds one person to several teams, to as many of them as possible. */
export const initAddingToTeams = () =>
  listenToWish('teams:addUserToTeams', async (state, {payload}) => {
    const {role, sendChatNotification = true, teams, user} = payload
    const added: string[] = []
    const failed: string[] = []
    for (const teamname of teams) {
      const teamID = getTeamID(state, teamname)
      if (teamID === noTeamID) {
        logger.warn('no team ID found')
        failed.push(teamname)
        continue
      }
      try {
        await teamsTeamAddMemberRpcPromise(
          {email: '', phone: '', role: TeamRole[role], sendChatNotification, teamID, username: user},
          [teamWaitingKey(teamID), addUserToTeamsWaitingKey(user)]
        )
        added.push(teamname)
      } catch (error) {
        // An error that isLost recognises ends the loop at once and goes on without the summary;
        // teams added before it are not taken back.
        if (isLost(error)) throw error
        failed.push(teamname)
      }
    }
    if (failed.length > 0) throw new Error(describeFailure(user, added, failed))
  })
