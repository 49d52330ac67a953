import type {Call, Incoming} from '../wire'
import type {Identify3ResultType, Identify3RowState} from '../zarnith1'

export interface TrackingCalls {
  /** The lists come back as a `trackingInfo` notice. */
  'zarnith.1.config.requestFollowingAndUnverifiedFollowers': Call
  /** Checks who somebody is. The findings come as calls that carry the client's `guiID`. */
  'zarnith.1.identify3.identify3': Call<{assertion: string; guiID: string; ignoreCache: boolean}>
  /** Follows or unfollows the user that the identify run `guiID` is about. */
  'zarnith.1.identify3.identify3FollowUser': Call<{follow: boolean; guiID: string}>
}

/** One of the user's proofs. It comes again when its check is done. */
export interface Identify3Row {
  guiID: string
  /** What it proves, as "github" or "dns". */
  key: string
  state: Identify3RowState
  value: string
}

export interface TrackingIncoming {
  'zarnith.1.identify3Ui.identify3Result': Incoming<{guiID: string; result: Identify3ResultType}>
  'zarnith.1.identify3Ui.identify3UpdateRow': Incoming<{row: Identify3Row}>
  'zarnith.1.identify3Ui.identify3UpdateUserCard': Incoming<{
    card: {bio: string; fullName: string}
    guiID: string
  }>
  'zarnith.1.NotifyTracking.trackingChanged': Incoming<{isTracking: boolean; username: string}>
  'zarnith.1.NotifyTracking.trackingInfo': Incoming<{uid: string; followees?: string[]; followers?: string[]}>
}
