/*
 * Works out an attachment's kind, size and play button from two sets of metadata. The preview's
 * decides whether there is something to show and how large it is; the file's own tells audio and
 * video from pictures.
 */
import type {AssetMetadata} from '@/constants/protocol/calls/chat-records'
import {AssetMetadataType} from '@/constants/protocol/chat1/enums'
import {emptyList} from '../empty'
import {maxAmpsLength, type PreviewSpec} from '../records/attachment'

/**
 * Returned as it is to many callers, so they must only read it.
 */
const noPreview: PreviewSpec = {
  attachmentType: 'file',
  audioAmps: emptyList,
  audioDuration: 0,
  height: 0,
  showPlayButton: false,
  width: 0,
}

/** How to show an attachment, from the metadata of its preview and of the file itself. */
export const previewSpecs = (preview?: AssetMetadata | null, full?: AssetMetadata | null): PreviewSpec => {
  if (preview?.assetType === AssetMetadataType.image && preview.image) {
    const {audioAmps, height, width} = preview.image
    // Audio comes as a video with `isAudio` set. It gets its duration but no play button; a real
    // video gets the button and a duration of 0.
    const video = full?.assetType === AssetMetadataType.video ? full.video : undefined
    return {
      attachmentType: video?.isAudio ? 'audio' : 'image',
      audioAmps: audioAmps?.slice(0, maxAmpsLength) ?? emptyList,
      audioDuration: video?.isAudio ? video.durationMs : 0,
      height,
      showPlayButton: full?.assetType === AssetMetadataType.video && !video?.isAudio,
      width,
    }
  }
  if (preview?.assetType === AssetMetadataType.video && preview.video) {
    const {height, width} = preview.video
    return {...noPreview, attachmentType: 'image', height, width}
  }
  return noPreview
}
