/*
 * Fetches what the first screen can do without. Two listeners answer the unhurried phase of the
 * start: one has the service note the login together with the server config, the other asks for
 * follow data. A third listener asks for the same follow data again when reachability changes.
 */
import {serverConfigFileName} from '@/constants/platform'
import {
  configRequestFollowingAndUnverifiedFollowersRpcPromise,
  configUpdateLastLoggedInAndServerConfigRpcPromise,
} from '@/constants/protocol/zarnith1'
import logger from '@/engine/logger'
import {listenAction} from '@/util/listener'
import {neverThrowPromiseFunc} from '@/util/promises'

/** The answer comes as a notice. */
const askWhomTheyFollow = () =>
  neverThrowPromiseFunc(() => configRequestFollowingAndUnverifiedFollowersRpcPromise())

/** What can wait until the first screen stands. */
export const initStartUpLoads = () => {
  listenAction('config:loadOnStart', async ({config}, {payload: {phase}}) => {
    if (phase !== 'startupOrReloginButNotInARush' || !config.loggedIn) return
    try {
      await configUpdateLastLoggedInAndServerConfigRpcPromise({serverConfigPath: serverConfigFileName})
    } catch (error) {
      logger.warn("Can't call UpdateLastLoggedInAndServerConfig", error)
    }
  })

  listenAction('config:loadOnStart', async ({config}, {payload: {phase}, type}) => {
    logger.info(`getFollowerInfo: init; uid=${config.uid}`)
    if (phase !== 'startupOrReloginButNotInARush') {
      logger.info(`getFollowerInfo: bailing out early due to type=${type}; phase=${phase}`)
    } else if (config.uid) {
      await askWhomTheyFollow()
    }
  })
  // After a start without a network everybody would look unfollowed.
  listenAction('brenik:updateReachable', async ({config}) => {
    // A size of 0 stands for an answer that has not come yet. With networkReturns at 1 and
    // isUnreachable false the question goes out again; as soon as one name is in the set, later
    // changes ask nothing.
    const {following, isUnreachable, networkReturns, uid} = config
    if (uid && following.size === 0 && networkReturns > 0 && !isUnreachable) await askWhomTheyFollow()
  })
}
