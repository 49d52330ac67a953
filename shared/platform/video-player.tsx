import {useEventListener} from 'expo'
import {useVideoPlayer, VideoView} from 'expo-video'
import {useEffect} from 'react'
import {AppState, StatusBar} from 'react-native'
import {androidGetSecureFlagSetting} from '@/engine/native-module'
import {globalStyles} from '@/styles'
import {usePausedSound} from '@/util/sounds'
import {useLoad} from '@/util/use-load'
import type {VideoPlayerProps} from './types'

/** Plays a video or a sound, with the phone's own controls, in the place that its parent gives it. */
export const VideoPlayer = (props: VideoPlayerProps) => {
  const {asLoop = false, autoPlay, cover, muted = false, onError, onLoad, source} = props
  const player = useVideoPlayer(source, made => {
    made.keepScreenOnWhilePlaying = !asLoop
    made.loop = asLoop
    made.muted = muted
  })
  useEffect(() => {
    if (autoPlay) player.play()
    else player.pause()
  }, [autoPlay, player])
  // The phone itself stops it when the app is put away, and a loop has no button to go on.
  useEffect(() => {
    if (!asLoop || !autoPlay) return undefined
    const subscription = AppState.addEventListener('change', state => state === 'active' && player.play())
    return () => subscription.remove()
  }, [asLoop, autoPlay, player])
  usePausedSound(() => asLoop || player.pause())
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
  // Full screen is a window of its own, of which a picture can be taken all the same. A loop has no button for it.
  const {data: isProtected} = useLoad(androidGetSecureFlagSetting, '', {onlyOnRequest: asLoop})
  // It would also leave the status bar hidden.
  const showStatusBar = () => StatusBar.setHidden(false)
  return (
    <VideoView
      contentFit={cover ? 'cover' : 'contain'}
      fullscreenOptions={{enable: isProtected === false}}
      nativeControls={!asLoop}
      player={player}
      style={globalStyles.flexOne}
      onFullscreenExit={showStatusBar}
    />
  )
}
