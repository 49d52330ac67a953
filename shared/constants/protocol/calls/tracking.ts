import type {Call, Incoming} from '../wire'

export interface TrackingCalls {
  /** The lists come back as a `trackingInfo` notice. */
  'zarnith.1.config.requestFollowingAndUnverifiedFollowers': Call
  /** Follows or unfollows the user that the identify run `guiID` is about. */
  'zarnith.1.identify3.identify3FollowUser': Call<{follow: boolean; guiID: string}>
}

export interface TrackingIncoming {
  'zarnith.1.NotifyTracking.trackingChanged': Incoming<{isTracking: boolean; username: string}>
  'zarnith.1.NotifyTracking.trackingInfo': Incoming<{uid: string; followees?: string[]; followers?: string[]}>
}
