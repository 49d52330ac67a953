import {useEventListener} from 'expo'
import {useVideoPlayer, VideoView} from 'expo-video'
import {StatusBar} from 'react-native'
import {globalStyles} from '@/styles'
import type {VideoPlayerProps} from './types'

/** Plays a video or a sound, with the phone's own controls, in the place that its parent gives it. */
export const VideoPlayer = ({autoPlay, muted, onError, onLoad, source}: VideoPlayerProps) => {
  const player = useVideoPlayer(source, made => {
    made.muted = muted
    if (autoPlay) made.play()
  })
  useEventListener(player, 'sourceLoad', ({availableVideoTracks}) => onLoad(availableVideoTracks.length > 0))
  useEventListener(player, 'statusChange', ({error}) => {
    if (error) onError(error)
  })
  // Full screen would leave the status bar hidden.
  const showStatusBar = () => StatusBar.setHidden(false)
  return <VideoView player={player} style={globalStyles.flexOne} onFullscreenExit={showStatusBar} />
}
