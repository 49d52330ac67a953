import {createGetBlockState, createUpdateBlockState} from '@/constants/actions/users'
import {
  userGetUserBlocksRpcPromise,
  userReportUserRpcPromise,
  userSetUserBlocksRpcPromise,
} from '@/constants/protocol/zarnith1'
import {getUserBlocksWaitingKey, reportUserWaitingKey, setUserBlocksWaitingKey} from '@/constants/users'
import {listenAction} from '@/util/listener'
import {orGlobalError} from '../or-global-error'

export const initBlocks = () => {
  listenAction('users:getBlockState', async (_state, {payload: {usernames}}) => {
    const blocks = await userGetUserBlocksRpcPromise({usernames}, getUserBlocksWaitingKey)
    return blocks?.length ? createUpdateBlockState({blocks}) : undefined
  })
  listenAction('users:setUserBlocks', (_state, {payload: {blocks}}) =>
    orGlobalError(async () => {
      if (blocks.length === 0) return
      await userSetUserBlocksRpcPromise({blocks}, setUserBlocksWaitingKey)
      // Their avatars show it.
      return createGetBlockState({usernames: blocks.map(({username}) => username)})
    })
  )
  listenAction('users:reportUser', (_state, {payload}) =>
    orGlobalError(() => userReportUserRpcPromise(payload, reportUserWaitingKey))
  )
  listenAction(
    'team-building:searchResultsLoaded',
    (_state, {payload: {namespace, users}}) =>
      namespace === 'people' &&
      createGetBlockState({usernames: users.flatMap(({serviceMap}) => serviceMap.zarnith || [])})
  )
}
