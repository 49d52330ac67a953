/*
 * Describes link previews and the map positions in them. A `UIMessageUnfurlInfo` wraps an
 * `UnfurlDisplay`, whose `unfurlType` decides which details follow, if any. `Coordinate` is also
 * what the `locationUpdate` call sends.
 */
import type {MessageID} from '@/constants/chat/ids'
import type {UnfurlType} from '../../chat1'

/** A link preview, which the service posts as a message of its own. */
export interface UIMessageUnfurlInfo {
  isCollapsed: boolean
  unfurl: UnfurlDisplay
  unfurlMessageID: MessageID
  url: string
}

export type UnfurlDisplay =
  | {unfurlType: typeof UnfurlType.generic; generic: UnfurlGeneric}
  | {unfurlType: typeof UnfurlType.giphy; giphy: {favicon?: UnfurlImage | null; video?: UnfurlImage | null}}
  | {unfurlType: typeof UnfurlType.youtube | typeof UnfurlType.maps}

export interface UnfurlGeneric {
  description?: string | null
  favicon?: UnfurlImage | null
  /**
   * Map details travel inside a generic preview; the `maps` kind of `UnfurlDisplay` has no payload
   * to hold them.
   */
  mapInfo?: UnfurlMapInfo | null
  media?: UnfurlImage | null
  /** Seconds since the epoch. */
  publishTime?: number | null
  siteName: string
  title: string
  url: string
}

export interface UnfurlImage {
  height: number
  isVideo: boolean
  url: string
  width: number
}

export interface UnfurlMapInfo {
  coord: Coordinate
  isLiveLocationDone: boolean
  liveLocationEndTime?: number | null
  time: number
}

export interface Coordinate {
  /** Metres. */
  accuracy: number
  lat: number
  lon: number
}
