/*
 * Draws a Giphy animation in the shared card, playing by itself until it is tapped or collapsed.
 */
import {Text} from '@/common-adapters'
import type {UnfurlImage as Image} from '@/constants/protocol/calls/chat-records'
import {Caret, cardAllowance, UnfurlCard, type UnfurlProps} from './card'
import {UnfurlImage} from './image'

interface Props extends UnfurlProps {
  favicon?: Image | null
  video?: Image | null
}

/**
 * The caret is there whether or not a video came with the preview. The video is marked as one
 * regardless of its own flag, because UnfurlImage would otherwise draw it as a still picture.
 */
export const UnfurlGiphy = ({favicon, video, ...unfurl}: Props) => {
  const site = (
    <>
      <Text type="BodySmall">Giphy</Text>
      <Caret {...unfurl} />
    </>
  )
  return (
    <UnfurlCard {...unfurl} favicon={favicon} site={site}>
      {video && !unfurl.info.isCollapsed && (
        <UnfurlImage
          autoplayVideo
          allowance={cardAllowance}
          image={{...video, isVideo: true}}
          label="Animation"
        />
      )}
    </UnfurlCard>
  )
}
