/*
 * Describes files attached to messages and the previews made of them. An `Asset` carries metadata
 * whose `assetType` tells which field to read, and `MakePreviewResult` pairs such metadata with a
 * location that is a URL, a file or the bytes themselves.
 */
import type {AssetMetadataType, PreviewLocationTyp} from '../../chat1'
import type {List} from './list'

export interface Asset {
  filename: string
  metadata: AssetMetadata
  size: number
  title: string
}

/**
 * Checking `assetType` narrows the union, yet `image` and `video` may still be absent and need a
 * check of their own.
 */
export type AssetMetadata =
  | {assetType: typeof AssetMetadataType.none}
  | {assetType: typeof AssetMetadataType.image; image?: AssetImage}
  | {assetType: typeof AssetMetadataType.video; video?: AssetVideo}

interface AssetImage {
  audioAmps?: List<number>
  height: number
  width: number
}

interface AssetVideo {
  durationMs: number
  height: number
  isAudio: boolean
  width: number
}

export interface MakePreviewResult {
  baseMetadata?: AssetMetadata | null
  location?: PreviewLocation | null
  metadata?: AssetMetadata | null
}

export type PreviewLocation =
  | {ltyp: typeof PreviewLocationTyp.url; url: string}
  | {ltyp: typeof PreviewLocationTyp.file; file: string}
  | {ltyp: typeof PreviewLocationTyp.bytes; bytes: Uint8Array}

export interface UIAssetUrlInfo {
  fullUrl: string
  fullUrlCached: boolean
  inlineVideoPlayable: boolean
  mimeType: string
  previewUrl: string
  videoDuration?: string | null
}
