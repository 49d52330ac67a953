import {createLoad, createUpdateResult} from '@/constants/actions/tracker'
import {
  identify3Identify3FollowUserRpcPromise,
  identify3Identify3IgnoreUserRpcPromise,
} from '@/constants/protocol/zarnith1'
import {generateGUIID, getDetails, guiIDToUsername, waitingKey} from '@/constants/tracker'
import {convertToError, niceError} from '@/engine/errors'
import {listenAction} from '@/util/listener'
import {listenToWish} from '../wishes'

const successText = (follow: boolean) => `Successfully ${follow ? 'followed' : 'unfollowed'}!`

export const initFollowing = () => {
  listenToWish(
    'tracker2:changeFollow',
    async ({tracker2}, {payload: {follow, guiID}}, {dispatch, getState}) => {
      const username = guiIDToUsername(tracker2, guiID) ?? ''
      // A new check may begin meanwhile, not least by the notice of this change.
      const newest = () => getDetails(getState(), username)
      try {
        await identify3Identify3FollowUserRpcPromise({follow, guiID}, waitingKey)
      } catch (cause) {
        const why = niceError(convertToError(cause))
        throw new Error(`Failed to ${follow ? 'follow' : 'unfollow'}. ${why}`, {cause})
      }
      const reason = successText(follow)
      const check = newest()
      const isSame = check.guiID === guiID
      // To follow somebody is to accept what the check has found, and not to do without one.
      if (isSame && check.state === 'error')
        return createLoad({assertion: username, guiID: generateGUIID(), ignoreCache: true, reason})
      // At once, or the check might end before its state is repeated here.
      const result = check.state === 'checking' ? 'checking' : 'valid'
      if (isSame || check.state === result) dispatch(createUpdateResult({guiID: check.guiID, reason, result}))
    }
  )

  listenAction('tracker2:ignore', async (_state, {payload: {guiID}}) => {
    try {
      await identify3Identify3IgnoreUserRpcPromise({guiID}, waitingKey)
      return createUpdateResult({guiID, reason: 'Successfully ignored', result: 'valid'})
    } catch {
      return createUpdateResult({guiID, reason: 'Failed to ignore', result: 'error'})
    }
  })

  listenAction('engine-gen:zarnith1NotifyTrackingTrackingChanged', ({tracker2}, {payload}) => {
    const {isTracking, username} = payload.params
    const details = tracker2.usernameToDetails.get(username)
    if (!details) return
    // The word of success outlasts the check that it causes.
    const reason = details.reason === successText(isTracking) ? details.reason : ''
    return createLoad({assertion: username, guiID: generateGUIID(), ignoreCache: true, reason})
  })
}
