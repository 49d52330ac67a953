import {useState} from 'react'
import {sourceOf} from '@/platform/files'
import {VideoPlayer} from '@/platform/video-player'
import {globalStyles} from '@/styles'
import {Box, Box2} from '../../layout/box'
import {DelayedMounting} from '../../loading/delayed-mounting'
import {Text} from '../../text/text'
import {isPlayable} from './playable'

interface VideoProps {
  /** Files of the phone may be played, too. */
  allowFile?: boolean
  autoPlay?: boolean
  muted?: boolean
  /** Gets the player's error as JSON. */
  onUrlError?: (error: string) => void
  /** An address of the service, or the path of a file. */
  url: string
}

/** Plays a video or a sound, in all the room that its parent leaves. */
export const Video = ({allowFile = false, autoPlay = true, muted = false, onUrlError, url}: VideoProps) => {
  const [hasPicture, setHasPicture] = useState(true)
  if (!isPlayable(url, allowFile))
    return (
      <Box2 centerChildren direction="vertical" style={globalStyles.flexOne}>
        <Text type="BodySmall">{`Invalid URL: ${url}`}</Text>
      </Box2>
    )
  return (
    <Box2 direction="horizontal" style={globalStyles.flexOne}>
      <DelayedMounting delay={500}>
        <Box style={hasPicture ? whole : controls}>
          <VideoPlayer
            autoPlay={autoPlay}
            muted={muted}
            source={sourceOf(url)}
            onError={error => onUrlError?.(JSON.stringify(error))}
            onLoad={setHasPicture}
          />
        </Box>
      </DelayedMounting>
    </Box2>
  )
}

const whole = {flex: 1, height: '100%'} as const
const controls = {flex: 1, height: 96}
