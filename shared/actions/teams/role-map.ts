import {createMarkConversationsStale, createMetaRequestTrusted} from '@/constants/actions/chat'
import {
  createGetTeams,
  createSetTeamRoleMap,
  createSetTeamRoleMapLatestKnownVersion,
} from '@/constants/actions/teams'
import type {ConversationMeta} from '@/constants/chat/metas/meta'
import {StaleUpdateType} from '@/constants/protocol/chat1'
import {teamsGetTeamRoleMapRpcPromise} from '@/constants/protocol/zarnith1'
import {rpcTeamRoleMapAndVersionToTeamRoleMap, type TeamRoleMap} from '@/constants/teams/role-map'
import logger from '@/engine/logger'
import type {RootState} from '@/reducers'
import {latestOnly} from '@/util/latest-only'
import {type ListenerApi, listenAction} from '@/util/listener'

/**
 * The service says of each conversation whether the user may write there, and of each message what they may do with it.
 * It closes a thread to whoever has left the team.
 */
const outdateChats = ({chat2, teams}: RootState, {roles}: TeamRoleMap) => {
  const before = teams.teamRoleMap.roles
  const metas = [...chat2.metaMap.values()].filter(
    ({teamID}) => roles.get(teamID)?.role !== before.get(teamID)?.role
  )
  if (metas.length === 0) return []
  const keyOf = ({conversationIDKey}: ConversationMeta) => conversationIDKey
  // Those that nobody has looked at are read once they come into view.
  const toRead = metas.filter(({teamID, trustedState}) => roles.has(teamID) && trustedState !== 'untrusted')
  return [
    createMarkConversationsStale({
      conversationIDKeys: metas.map(keyOf),
      updateType: StaleUpdateType.newactivity,
    }),
    createMetaRequestTrusted({conversationIDKeys: toRead.map(keyOf), force: true, reason: 'roleChanged'}),
  ]
}

const readRoles = async ({getState}: ListenerApi, hasChanged: boolean) => {
  const map = rpcTeamRoleMapAndVersionToTeamRoleMap(await teamsGetTeamRoleMapRpcPromise())
  const state = getState()
  const {teamMeta} = state.teams
  // What the chat does with a new team's channels needs its name, also while nobody looks at the list.
  const hasNewTeam = hasChanged && [...map.roles.keys()].some(teamID => !teamMeta.has(teamID))
  return [
    createSetTeamRoleMap({map}),
    ...(hasChanged ? outdateChats(state, map) : []),
    hasNewTeam && createGetTeams({forceReload: true}),
  ]
}

/** What the user may do where. */
export const initRoleMap = () => {
  const latest = latestOnly()
  listenAction(
    ['config:bootstrapStatusLoaded', 'engine-gen:zarnith1NotifyTeamTeamRoleMapChanged'],
    async ({teams}, action, api) => {
      const hasChanged = action.type === 'engine-gen:zarnith1NotifyTeamTeamRoleMapChanged'
      if (hasChanged) {
        const {newVersion} = action.payload.params
        const {loadedVersion} = teams.teamRoleMap
        logger.info(`Got teamRoleMapChanged with version ${newVersion}, loadedVersion is ${loadedVersion}`)
        if (loadedVersion >= newVersion) return
      }
      try {
        await latest(api, own => readRoles(own, hasChanged))
      } catch {
        logger.info('Failed to refresh TeamRoleMap; service will retry')
      }
    }
  )
  listenAction('engine-gen:zarnith1NotifyTeamTeamRoleMapChanged', (_state, {payload: {params}}) =>
    createSetTeamRoleMapLatestKnownVersion({version: params.newVersion})
  )
}
