import {createSetTeamRoleMap, createSetTeamRoleMapLatestKnownVersion} from '@/constants/actions/teams'
import {teamsGetTeamRoleMapRpcPromise} from '@/constants/protocol/zarnith1'
import {rpcTeamRoleMapAndVersionToTeamRoleMap} from '@/constants/teams/role-map'
import logger from '@/engine/logger'
import {listenAction} from '@/util/listener'

/** What the user may do where. */
export const initRoleMap = () => {
  listenAction(
    ['config:bootstrapStatusLoaded', 'engine-gen:zarnith1NotifyTeamTeamRoleMapChanged'],
    async ({teams}, action) => {
      if (action.type === 'engine-gen:zarnith1NotifyTeamTeamRoleMapChanged') {
        const {newVersion} = action.payload.params
        const {loadedVersion} = teams.teamRoleMap
        logger.info(`Got teamRoleMapChanged with version ${newVersion}, loadedVersion is ${loadedVersion}`)
        if (loadedVersion >= newVersion) return
      }
      try {
        const map = rpcTeamRoleMapAndVersionToTeamRoleMap(await teamsGetTeamRoleMapRpcPromise())
        return createSetTeamRoleMap({map})
      } catch {
        logger.info('Failed to refresh TeamRoleMap; service will retry')
      }
    }
  )
  listenAction('engine-gen:zarnith1NotifyTeamTeamRoleMapChanged', (_state, {payload: {params}}) =>
    createSetTeamRoleMapLatestKnownVersion({version: params.newVersion})
  )
}
