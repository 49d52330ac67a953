/*
 * Starts the listeners for users: broken identities reported by the service, bios fetched when
 * asked for, and the block and vouch listeners from the neighbouring files.
 */
import {createUpdateBio, createUpdateBrokenState} from '@/constants/actions/users'
import {userUserCardRpcPromise} from '@/constants/protocol/zarnith1'
import logger from '@/engine/logger'
import {listenAction} from '@/util/listener'
import {initBlocks} from './blocks'
import {initVouches} from './vouches'

export const initUsers = () => {
  listenAction('engine-gen:zarnith1NotifyUsersIdentifyUpdate', (_state, {payload: {params}}) =>
    createUpdateBrokenState({newlyBroken: params.brokenUsernames ?? [], newlyFixed: params.okUsernames ?? []})
  )
  listenAction('users:getBio', async ({users}, {payload: {username}}) => {
    // A stored bio is not fetched again. An empty one counts as missing, so each request for such
    // a user calls the service.
    if (users.infoMap.get(username)?.bio) return
    try {
      const userCard = await userUserCardRpcPromise({username, useSession: true})
      return userCard && createUpdateBio({userCard, username})
    } catch (error) {
      // Nobody has asked for it, and the next visit tries again.
      logger.info('Error getting userCard:', error)
    }
  })
  initBlocks()
  initVouches()
}
