import {createMarkConversationsStale} from '@/constants/actions/chat'
import {
  createGetTeams,
  createSetTeamRoleMap,
  createSetTeamRoleMapLatestKnownVersion,
} from '@/constants/actions/teams'
import {getMeta} from '@/constants/chat/metas/queries'
import {StaleUpdateType} from '@/constants/protocol/chat1'
import {teamsGetTeamRoleMapRpcPromise} from '@/constants/protocol/zarnith1'
import {rpcTeamRoleMapAndVersionToTeamRoleMap, type TeamRoleMap} from '@/constants/teams/role-map'
import logger from '@/engine/logger'
import type {RootState} from '@/reducers'
import {latestOnly} from '@/util/latest-only'
import {type ListenerApi, listenAction} from '@/util/listener'

/** The service says of each message what the user may do with it, and closes a thread to whoever has left the team. */
const outdateThreads = (state: RootState, {roles}: TeamRoleMap) => {
  const conversationIDKeys = [...state.chat2.messageOrdinals.keys()].filter(key => {
    const {teamID} = getMeta(state, key)
    return roles.get(teamID)?.role !== state.teams.teamRoleMap.roles.get(teamID)?.role
  })
  return (
    conversationIDKeys.length > 0 &&
    createMarkConversationsStale({conversationIDKeys, updateType: StaleUpdateType.newactivity})
  )
}

const readRoles = async ({getState}: ListenerApi, hasChanged: boolean) => {
  const map = rpcTeamRoleMapAndVersionToTeamRoleMap(await teamsGetTeamRoleMapRpcPromise())
  const state = getState()
  const {teamMeta} = state.teams
  // What the chat does with a new team's channels needs its name, also while nobody looks at the list.
  const hasNewTeam = hasChanged && [...map.roles.keys()].some(teamID => !teamMeta.has(teamID))
  return [
    createSetTeamRoleMap({map}),
    hasChanged && outdateThreads(state, map),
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
