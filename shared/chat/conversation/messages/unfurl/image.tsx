/*
 * Draws the picture or video of a preview at a size that fits the thread. The box around it takes
 * the touches: a tap runs onClick or else toggles playing, and a long press opens the message's
 * menu. Whether a video plays is state of this component, begun from autoplayVideo and passed down
 * to the player.
 */
import {useState} from 'react'
import {Box2, ClickableBox, FastImage} from '@/common-adapters'
import type {UnfurlImage as Image} from '@/constants/protocol/calls/chat-records'
import logger from '@/engine/logger'
import {VideoPlayer} from '@/platform/video-player'
import {globalStyles} from '@/styles'
import {playAddress} from '../attachment/state'
import {fitInThread} from '../bounds'
import {PlayIcon} from '../play-icon'
import {useRowPopup} from '../popup/use-message-popup'

interface Props {
  /** What a frame takes of the width. */
  allowance?: number
  /**
   * Read as the starting value alone; later changes don't start or stop a video that is already on
   * the screen.
   */
  autoplayVideo?: boolean
  image: Image
  /** For those who can't see it. */
  label: string
  /** Without it a tap plays or pauses a video. */
  onClick?: () => void
}

/** The picture or the silent video in a preview. */
export const UnfurlImage = ({allowance, autoplayVideo = false, image, label, onClick}: Props) => {
  const {height, isVideo, url, width} = image
  // Kept for still pictures too, where toggling it shows nothing.
  const [shouldPlay, setShouldPlay] = useState(autoplayVideo)
  const toggleMessageMenu = useRowPopup()
  return (
    <ClickableBox
      aria-label={label}
      role="button"
      style={[fitInThread(width, height, allowance), {overflow: 'hidden'}]}
      onClick={onClick ?? (() => setShouldPlay(!shouldPlay))}
      onLongPress={toggleMessageMenu}
    >
      {isVideo ? (
        <UnfurlVideo autoPlay={autoplayVideo} shouldPlay={shouldPlay} url={url} />
      ) : (
        <FastImage resizeMode="cover" source={{uri: url}} style={globalStyles.flexOne} />
      )}
    </ClickableBox>
  )
}

/**
 * autoPlay is how the video began and shouldPlay is what it does now. The address is built from
 * the first, so a tap leaves the source as it is and changes just the player's own flag. The box
 * lets touches through to the ClickableBox, which would otherwise lose them to the player. A
 * failure to load is logged and not shown.
 */
const UnfurlVideo = ({autoPlay, shouldPlay, url}: {autoPlay: boolean; shouldPlay: boolean; url: string}) => (
  <Box2 direction="vertical" pointerEvents="none" style={globalStyles.flexOne}>
    <VideoPlayer
      asLoop
      muted
      autoPlay={shouldPlay}
      source={playAddress(`${url || 'https://'}&autoplay=${autoPlay}`)}
      onError={error => logger.error(`Error loading vid: ${JSON.stringify(error)}`)}
    />
    {!shouldPlay && <PlayIcon />}
  </Box2>
)
