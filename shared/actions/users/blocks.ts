import {createGetBlockState, createUpdateBlockState} from '@/constants/actions/users'
import {
  userGetUserBlocksRpcPromise,
  userReportUserRpcPromise,
  userSetUserBlocksRpcPromise,
} from '@/constants/protocol/zarnith1'
import {getUserBlocksWaitingKey, reportUserWaitingKey, setUserBlocksWaitingKey} from '@/constants/users'
import {listenAction} from '@/util/listener'
import {listenToWish} from '../wishes'

export const initBlocks = () => {
  listenAction('users:getBlockState', async (_state, {payload: {usernames}}) => {
    const blocks = await userGetUserBlocksRpcPromise({usernames}, getUserBlocksWaitingKey)
    return blocks?.length ? createUpdateBlockState({blocks}) : undefined
  })
  listenToWish('users:setUserBlocks', async (_state, {payload: {blocks}}) => {
    if (blocks.length === 0) return
    await userSetUserBlocksRpcPromise({blocks}, setUserBlocksWaitingKey)
    // Their avatars show it.
    return createGetBlockState({usernames: blocks.map(({username}) => username)})
  })
  listenToWish('users:reportUser', (_state, {payload}) =>
    userReportUserRpcPromise(payload, reportUserWaitingKey)
  )
  listenAction(
    'team-building:searchResultsLoaded',
    (_state, {payload: {namespace, users}}) =>
      namespace === 'people' &&
      createGetBlockState({usernames: users.flatMap(({serviceMap}) => serviceMap.zarnith || [])})
  )
}
