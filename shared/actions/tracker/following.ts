import {createLoad, createUpdateResult} from '@/constants/actions/tracker'
import {
  identify3Identify3FollowUserRpcPromise,
  identify3Identify3IgnoreUserRpcPromise,
} from '@/constants/protocol/zarnith1'
import {generateGUIID, getDetails, guiIDToUsername, waitingKey} from '@/constants/tracker'
import logger from '@/engine/logger'
import {listenAction} from '@/util/listener'

export const initFollowing = () => {
  listenAction('tracker2:changeFollow', async ({tracker2}, {payload: {follow, guiID}}, {getState}) => {
    const verb = follow ? 'follow' : 'unfollow'
    const username = guiIDToUsername(tracker2, guiID)
    try {
      await identify3Identify3FollowUserRpcPromise({follow, guiID}, waitingKey)
      // The notice of the change may have started a new check by now.
      const current = username ? getDetails(getState(), username).guiID : guiID
      return createUpdateResult({guiID: current, reason: `Successfully ${verb}ed!`, result: 'valid'})
    } catch (error) {
      logger.error('Error changing follow:', error)
      return createUpdateResult({guiID, reason: `Failed to ${verb}`, result: 'error'})
    }
  })

  listenAction('tracker2:ignore', async (_state, {payload: {guiID}}) => {
    try {
      await identify3Identify3IgnoreUserRpcPromise({guiID}, waitingKey)
      return createUpdateResult({guiID, reason: 'Successfully ignored', result: 'valid'})
    } catch {
      return createUpdateResult({guiID, reason: 'Failed to ignore', result: 'error'})
    }
  })

  listenAction('engine-gen:zarnith1NotifyTrackingTrackingChanged', ({tracker2}, {payload}) => {
    const {username} = payload.params
    const details = tracker2.usernameToDetails.get(username)
    if (!details) return
    // The word of success outlasts the check that it causes.
    const reason = details.state === 'valid' ? details.reason : ''
    return createLoad({assertion: username, guiID: generateGUIID(), ignoreCache: true, reason})
  })
}
