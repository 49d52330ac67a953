/*
 * Shows a video in the thread as a still preview and puts a player in its place when it is
 * pressed. `VideoAttachment` supplies the message and the frame, and `VideoImpl` holds the stage.
 * An error of the player brings the preview back with a notice, and another press tries again.
 */
import {useState} from 'react'
import {Box, ClickableBox, Text} from '@/common-adapters'
import type {MessageAttachment} from '@/constants/chat'
import logger from '@/engine/logger'
import {VideoPlayer} from '@/platform/video-player'
import {globalMargins, styleSheetCreate} from '@/styles'
import {pauseSounds} from '@/util/sounds'
import {fitInThread} from '../bounds'
import {PlayIcon} from '../play-icon'
import {useRowPopup} from '../popup/use-message-popup'
import {PictureFrame} from './frame'
import {Preview, spokenName} from './image'
import {playAddress, useAttachmentState} from './state'

/**
 * The key ties the stage to the address: when `fileURL` changes, `VideoImpl` starts afresh as a
 * poster, and an earlier failure is forgotten.
 */
export const VideoAttachment = () => {
  const message = useAttachmentState()
  return (
    <PictureFrame message={message}>
      <VideoImpl key={message.fileURL} message={message} />
    </PictureFrame>
  )
}

/** A poster until it is pressed: a player in every row would make the list crawl. */
const VideoImpl = ({message}: {message: MessageAttachment}) => {
  const toggleMessageMenu = useRowPopup()
  const styles = useStyles()
  // Runs from "poster" to "playing", and on an error to "broken", from which a press leads to
  // "playing" again.
  const [stage, setStage] = useState<'broken' | 'playing' | 'poster'>('poster')
  const {fileURL, previewHeight, previewWidth, videoDuration} = message
  // Poster and player both take this size, so the rows around don't jump when the video starts.
  const size = fitInThread(previewWidth, previewHeight)
  if (stage === 'playing')
    return (
      <Box style={size}>
        <VideoPlayer
          autoPlay
          cover
          source={playAddress(fileURL)}
          onError={error => {
            logger.error(`Error loading vid: ${JSON.stringify(error)}`)
            setStage('broken')
          }}
        />
      </Box>
    )
  const play = () => {
    // Without an address there is nothing to play. The play icon is hidden on the same condition,
    // so it doesn't promise what a press can't do.
    if (!fileURL) return
    // Comes before the change of stage, because the player starts by itself once it is mounted.
    pauseSounds()
    setStage('playing')
  }
  // The notice takes the place of the duration after a failure. If there is neither, the badge is
  // left out.
  const badge = stage === 'broken' ? "Can't play this video" : videoDuration
  return (
    <ClickableBox
      aria-label={spokenName(message)}
      role="button"
      style={size}
      onClick={play}
      onLongPress={toggleMessageMenu}
    >
      <Preview message={message} />
      {!!fileURL && <PlayIcon />}
      {!!badge && (
        <Text style={styles.badge} type="BodyTinyBold">
          {badge}
        </Text>
      )}
    </ClickableBox>
  )
}

const useStyles = styleSheetCreate(colors => ({
  badge: {
    backgroundColor: colors.black_50OrBlack_60,
    borderRadius: 2,
    bottom: globalMargins.tiny,
    color: colors.whiteOrWhite,
    paddingHorizontal: globalMargins.xtiny,
    position: 'absolute',
    right: globalMargins.tiny,
  },
}))
