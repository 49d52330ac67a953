import {createShowUserProfile} from '@/constants/actions/profile'
import {createLoad, createUpdateResult} from '@/constants/actions/tracker'
import {
  delegateUiCtlRegisterIdentify3UIRpcPromise,
  identify3Identify3FollowUserRpcPromise,
  identify3Identify3RpcListener,
} from '@/constants/protocol/zarnith1'
import {StatusCode} from '@/constants/protocol/zarnith1/status-code'
import {generateGUIID, profileLoadWaitingKey, rpcResultToStatus, waitingKey} from '@/constants/tracker'
import {RPCError} from '@/engine/errors'
import logger from '@/engine/logger'
import {listenAction} from '@/util/listener'

export const initTracker = () => {
  // Else the findings of a check don't reach this client.
  listenAction('engine-gen:connected', async () => {
    try {
      await delegateUiCtlRegisterIdentify3UIRpcPromise()
    } catch (error) {
      logger.warn('error in registering identify ui: ', error)
    }
  })

  listenAction('tracker2:showUser', (_state, {payload: {skipNav, username}}) => [
    createLoad({assertion: username, guiID: generateGUIID(), ignoreCache: true}),
    !skipNav && createShowUserProfile({username}),
  ])

  listenAction('tracker2:load', async (_state, {payload}, api) => {
    const {assertion, guiID, ignoreCache = false} = payload
    try {
      await identify3Identify3RpcListener(
        {params: {assertion, guiID, ignoreCache}, waitingKey: profileLoadWaitingKey},
        api
      )
    } catch (error) {
      logger.error('Error loading profile:', error)
      const isNobody = error instanceof RPCError && error.code === StatusCode.scresolutionfailed
      return createUpdateResult({guiID, result: isNobody ? 'notAUserYet' : 'error'})
    }
  })

  listenAction('engine-gen:zarnith1Identify3UiIdentify3Result', (_state, {payload: {params}}) =>
    createUpdateResult({guiID: params.guiID, result: rpcResultToStatus(params.result)})
  )

  listenAction('tracker2:changeFollow', async (_state, {payload: {follow, guiID}}) => {
    try {
      await identify3Identify3FollowUserRpcPromise({follow, guiID}, waitingKey)
      return createUpdateResult({guiID, result: 'valid'})
    } catch (error) {
      logger.error('Error changing follow:', error)
      return createUpdateResult({guiID, result: 'error'})
    }
  })
}
