import type {DetailsState} from '@/constants/tracker'
import {action} from '@/util/action'

/** Starts an identity check under a new `guiID`, by which its findings are told from those of an older one. */
export const createLoad = action('tracker2:load').with<{
  assertion: string
  guiID: string
  /** Check afresh. */
  ignoreCache?: boolean
}>()
export const createShowUser = action('tracker2:showUser').with<{
  asTracker: boolean
  /** Only check who it is. */
  skipNav?: boolean
  username: string
}>()
/** Follows or unfollows the user whom the check was about. */
export const createChangeFollow = action('tracker2:changeFollow').with<{follow: boolean; guiID: string}>()
export const createUpdateResult = action('tracker2:updateResult').with<{
  guiID: string
  result: DetailsState
}>()

type People = ReadonlyArray<{fullname: string; username: string}>
export const createUpdateFollows = action('tracker2:updateFollows').with<{
  followers?: People
  following?: People
  username: string
}>()
