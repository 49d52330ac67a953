import type {Call, Incoming} from '../wire'
import type {Identify3ResultType, Identify3RowColor, Identify3RowState, WotStatusType} from '../zarnith1'
import type {List} from './chat-records'

/** One picture in several sizes. */
export type SiteIconSet = ReadonlyArray<{path: string; width: number}>

export interface SiteIcons {
  siteIcon: SiteIconSet
  siteIconDarkmode: SiteIconSet
  siteIconFull: SiteIconSet
  siteIconFullDarkmode: SiteIconSet
}

export type SentSiteIcons = {[Name in keyof SiteIcons]?: SiteIconSet | null}

/** A proof as a vouch names it. It goes back to the service as it came. */
export interface WotProof {
  name: string
  username: string
}

export interface Identify3RowMeta {
  color: Identify3RowColor
  label: string
}

/** One of the user's proofs. It comes again when its check is done. */
export interface Identify3Row extends SentSiteIcons {
  color: Identify3RowColor
  ctime: number
  guiID: string
  /** What it proves, as "github" or "dns". */
  key: string
  kid?: string | null
  metas?: List<Identify3RowMeta>
  priority: number
  proofURL: string
  sigID: string
  siteURL: string
  state: Identify3RowState
  value: string
  wotProof?: WotProof | null
}

export interface IdentifyCard {
  bio: string
  blocked: boolean
  fullName: string
  hidFromFollowers: boolean
  location: string
  stellarHidden: boolean
  teamShowcase?: List<{
    description: string
    fqName: string
    numMembers: number
    open: boolean
    publicAdmins?: List<string>
  }>
  unverifiedNumFollowers: number
  unverifiedNumFollowing: number
}

export interface ProofSuggestion {
  belowFold: boolean
  key: string
  metas?: List<Identify3RowMeta>
  pickerIcon?: SiteIconSet | null
  pickerIconDarkmode?: SiteIconSet | null
  pickerSubtext: string
  pickerText: string
  profileIcon?: SiteIconSet | null
  profileIconDarkmode?: SiteIconSet | null
  profileText: string
}

export interface WotVouch {
  confidence: {other: string; usernameVerifiedVia: string}
  proofs?: List<SentSiteIcons & {type: string; value: string}>
  status: WotStatusType
  vouchedAt: number
  voucherUsername: string
  vouchProof: string
  vouchText: string
}

interface NonUser extends SentSiteIcons {
  assertionKey: string
  assertionValue: string
  contact?: {contactName: string} | null
  description: string
  isNonUser: boolean
  /** Their account on another network. */
  service?: {bio: string; fullName: string; pictureUrl: string} | null
}

interface UserSummaries {
  users?: List<{fullName: string; username: string}>
}

export interface TrackingCalls {
  /** The lists come back as a `trackingInfo` notice. */
  'zarnith.1.config.requestFollowingAndUnverifiedFollowers': Call
  /** Checks who somebody is. The findings come as calls that carry the client's `guiID`. */
  'zarnith.1.identify3.identify3': Call<{assertion: string; guiID: string; ignoreCache: boolean}>
  /** Follows or unfollows the user that the identify run `guiID` is about. */
  'zarnith.1.identify3.identify3FollowUser': Call<{follow: boolean; guiID: string}>
  'zarnith.1.identify3.identify3IgnoreUser': Call<{guiID: string}>
  'zarnith.1.user.listTrackersUnverified': Call<{assertion: string}, UserSummaries>
  'zarnith.1.user.listTracking': Call<{assertion: string; filter: string}, UserSummaries>
  'zarnith.1.user.proofSuggestions': Call<undefined, {suggestions?: List<ProofSuggestion>}>
  'zarnith.1.userSearch.getNonUserDetails': Call<{assertion: string}, NonUser>
  /** An empty `voucher` stands for anybody. */
  'zarnith.1.wot.wotFetchVouches': Call<{vouchee: string; voucher: string}, List<WotVouch>>
  'zarnith.1.wot.wotVouch': Call<{
    confidence: WotVouch['confidence'] & {proofs: ReadonlyArray<WotProof>}
    guiID: string
    username: string
    vouchText: string
  }>
}

export interface TrackingIncoming {
  'zarnith.1.identify3Ui.identify3Result': Incoming<{guiID: string; result: Identify3ResultType}>
  /** The service has begun a check by itself. */
  'zarnith.1.identify3Ui.identify3ShowTracker': Incoming<{
    assertion: string
    forceDisplay?: boolean
    guiID: string
    reason: {reason?: string}
  }>
  'zarnith.1.identify3Ui.identify3Summary': Incoming<{summary: {guiID: string; numProofsToCheck: number}}>
  'zarnith.1.identify3Ui.identify3UpdateRow': Incoming<{row: Identify3Row}>
  'zarnith.1.identify3Ui.identify3UpdateUserCard': Incoming<{card: IdentifyCard; guiID: string}>
  'zarnith.1.identify3Ui.identify3UserReset': Incoming<{guiID: string}>
  'zarnith.1.NotifyTracking.trackingChanged': Incoming<{isTracking: boolean; username: string}>
  'zarnith.1.NotifyTracking.trackingInfo': Incoming<{uid: string; followees?: string[]; followers?: string[]}>
  'zarnith.1.NotifyUsers.userChanged': Incoming<{uid: string}>
  'zarnith.1.NotifyUsers.webOfTrustChanged': Incoming<{username: string}>
}
