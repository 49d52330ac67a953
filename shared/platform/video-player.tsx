import {useEventListener} from 'expo'
import {useVideoPlayer, VideoView} from 'expo-video'
import {useEffect} from 'react'
import {StatusBar} from 'react-native'
import {globalStyles} from '@/styles'
import {useOutOfView} from '@/util/use-out-of-view'
import type {VideoPlayerProps} from './types'

/** Plays a video or a sound, with the phone's own controls, in the place that its parent gives it. */
export const VideoPlayer = (props: VideoPlayerProps) => {
  const {asLoop = false, autoPlay, cover, muted = false, onError, onLoad, source} = props
  const player = useVideoPlayer(source, made => {
    made.loop = asLoop
    made.muted = muted
  })
  useEffect(() => {
    if (autoPlay) player.play()
    else player.pause()
  }, [autoPlay, player])
  // The phone itself stops it when the app is put away.
  useOutOfView(() => asLoop || player.pause())
  useEventListener(player, 'sourceLoad', ({availableVideoTracks}) =>
    onLoad?.(availableVideoTracks.length > 0)
  )
  useEventListener(player, 'statusChange', ({error}) => {
    if (error) onError(error)
  })
  useEventListener(player, 'playToEnd', () => {
    if (asLoop) return
    player.pause()
    player.seekBy(-player.currentTime)
  })
  // Full screen would leave the status bar hidden.
  const showStatusBar = () => StatusBar.setHidden(false)
  return (
    <VideoView
      contentFit={cover ? 'cover' : 'contain'}
      nativeControls={!asLoop}
      player={player}
      style={globalStyles.flexOne}
      onFullscreenExit={showStatusBar}
    />
  )
}
