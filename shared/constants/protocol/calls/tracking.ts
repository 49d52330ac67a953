import type {Call, Incoming} from '../wire'
import type {Identify3ResultType} from '../zarnith1'

export interface TrackingCalls {
  /** The lists come back as a `trackingInfo` notice. */
  'zarnith.1.config.requestFollowingAndUnverifiedFollowers': Call
  /** Checks who somebody is. The findings come as calls that carry the client's `guiID`. */
  'zarnith.1.identify3.identify3': Call<{assertion: string; guiID: string; ignoreCache: boolean}>
  /** Follows or unfollows the user that the identify run `guiID` is about. */
  'zarnith.1.identify3.identify3FollowUser': Call<{follow: boolean; guiID: string}>
}

export interface TrackingIncoming {
  'zarnith.1.identify3Ui.identify3Result': Incoming<{guiID: string; result: Identify3ResultType}>
  'zarnith.1.NotifyTracking.trackingChanged': Incoming<{isTracking: boolean; username: string}>
  'zarnith.1.NotifyTracking.trackingInfo': Incoming<{uid: string; followees?: string[]; followers?: string[]}>
}
