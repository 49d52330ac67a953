import {
  createClearNavBadges,
  createSetNewTeamInfo,
  createSetNewTeamRequests,
  createSetTeamSawChatBanner,
  createSetTeamSawSubteamsBanner,
  createSetTeamsWithChosenChannels,
} from '@/constants/actions/teams'
import {bodyToJSON} from '@/constants/brenik'
import {brenikDismissCategoryRpcPromise} from '@/constants/protocol/zarnith1'
import type {TeamID} from '@/constants/teams/ids'
import {
  chosenChannelsBrenikKey,
  newRequestsBrenikKey,
  newRequestsBrenikPrefix,
} from '@/constants/teams/pushed-state'
import {logError} from '@/engine/errors'
import logger from '@/engine/logger'
import {getTab} from '@/router-v2/navigation'
import {listenAction} from '@/util/listener'
import {mapGetEnsureValue} from '@/util/maps'
import {bodyToTeamnames} from './chosen-channels'
import {serviceErrorOf} from './failures'

/** Who is to be found under which team. */
const group = (people: ReadonlyArray<{teamID: TeamID; username: string}>) => {
  const teams = new Map<TeamID, Set<string>>()
  for (const {teamID, username} of people) mapGetEnsureValue(teams, teamID, new Set()).add(username)
  return teams
}

const isRequest = (body: unknown): body is {id: TeamID; username: string} =>
  typeof body === 'object' &&
  body !== null &&
  'id' in body &&
  typeof body.id === 'string' &&
  'username' in body &&
  typeof body.username === 'string'

/** What has happened to the user's teams, until the user has seen it on some device. */
export const initNews = () => {
  // The first may come before the service has said who is signed in, and is not sent again.
  listenAction('notifications:receivedBadgeState', (_state, {payload: {badgeState}}) => {
    const {deletedTeams, newTeams, teamsWithResetUsers} = badgeState
    return createSetNewTeamInfo({
      deletedTeams: deletedTeams ?? [],
      newTeams: new Set(newTeams),
      teamIDToResetUsers: group(teamsWithResetUsers ?? []),
    })
  })

  listenAction('brenik:pushState', (_state, {payload: {state}}) => {
    const find = (category: string) => state.findLast(({item}) => item.category === category)?.item
    const requests = state
      .filter(({item}) => item.category.startsWith(newRequestsBrenikPrefix))
      .map(({item}) => bodyToJSON(item.body))
      .filter(isRequest)
    return [
      find('sawChatBanner') && createSetTeamSawChatBanner(),
      find('sawSubteamsBanner') && createSetTeamSawSubteamsBanner(),
      createSetNewTeamRequests({
        newTeamRequests: group(requests.map(({id, username}) => ({teamID: id, username}))),
      }),
      createSetTeamsWithChosenChannels({
        teamsWithChosenChannels: new Set(bodyToTeamnames(find(chosenChannelsBrenikKey)?.body)),
      }),
    ]
  })

  listenAction('route-tree:onNavChanged', (_state, {payload: {next, prev}}) => {
    const tab = getTab(next)
    const left = prev && getTab(prev) === 'tabs.teamsTab' && tab && tab !== 'tabs.teamsTab'
    return left ? createClearNavBadges() : undefined
  })
  listenAction('teams:clearNavBadges', async () => {
    try {
      await brenikDismissCategoryRpcPromise({category: 'team.newly_added_to_team'})
      await brenikDismissCategoryRpcPromise({category: 'team.delete'})
    } catch (error) {
      logError(error)
    }
  })
  listenAction('teams:teamSeen', async ({teams}, {payload: {teamID}}) => {
    // Its page also goes with its user, and the next may have the same team.
    if (!teams.teamMeta.has(teamID)) return
    try {
      await brenikDismissCategoryRpcPromise({category: newRequestsBrenikKey(teamID)})
    } catch (error) {
      logger.error('Failed to note a team as seen:', serviceErrorOf(error))
    }
  })
}
