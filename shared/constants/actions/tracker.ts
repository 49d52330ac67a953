import type {DetailsState, NonUserDetails, TrackerAssertion, WebOfTrustEntry} from '@/constants/tracker'
import {action} from '@/util/action'

/** Starts an identity check under a new `guiID`, by which its findings are told from those of an older one. */
export const createLoad = action('tracker2:load').with<{
  assertion: string
  /** The service wants the check to be seen. */
  forceDisplay?: boolean
  /** The service runs the check already. */
  fromDaemon?: boolean
  guiID: string
  /** Check afresh. */
  ignoreCache?: boolean
  /** Without followers and followed. */
  inTracker?: boolean
  reason?: string
}>()
export const createShowUser = action('tracker2:showUser').with<{
  asTracker: boolean
  /** Only check who it is. */
  skipNav?: boolean
  username: string
}>()
/** Follows or unfollows the user whom the check was about. */
export const createChangeFollow = action('tracker2:changeFollow').with<{follow: boolean; guiID: string}>()
export const createIgnore = action('tracker2:ignore').with<{guiID: string}>()
export const createCloseTracker = action('tracker2:closeTracker').with<{guiID: string}>()
export const createUpdateResult = action('tracker2:updateResult').with<{
  guiID: string
  reason?: string
  result: DetailsState
}>()

type People = ReadonlyArray<{fullname: string; username: string}>
export const createUpdateFollows = action('tracker2:updateFollows').with<{
  followers?: People
  following?: People
  username: string
}>()
export const createUpdateWotEntries = action('tracker2:updateWotEntries').with<{
  entries: ReadonlyArray<WebOfTrustEntry>
  voucheeUsername: string
}>()

export const createGetProofSuggestions = action('tracker2:getProofSuggestions')
export const createProofSuggestionsUpdated = action('tracker2:proofSuggestionsUpdated').with<{
  suggestions: ReadonlyArray<TrackerAssertion>
}>()

export const createLoadNonUserProfile = action('tracker2:loadNonUserProfile').with<{assertion: string}>()
export const createLoadedNonUserProfile = action('tracker2:loadedNonUserProfile').with<
  NonUserDetails & {assertion: string}
>()
