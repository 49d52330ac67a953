import {useEffect, useRef} from 'react'
import {AppState} from 'react-native'
import {useEvent} from '@/util/hooks'
import {usePausedSound} from '@/util/sounds'
import {sourceOf} from './files'
import type {VideoPlayerProps} from './types'

export const VideoPlayer = ({asLoop, autoPlay, cover, muted, onError, onLoad, source}: VideoPlayerProps) => {
  const video = useRef<HTMLVideoElement>(null)
  useEffect(() => {
    // Where the browser won't play unasked it stays paused; a broken file is told of by `onError`.
    if (autoPlay) video.current?.play().catch(() => {})
    else video.current?.pause()
  }, [autoPlay])
  // A loop is silent, and has no button to go on.
  const stop = useEvent(() => asLoop || video.current?.pause())
  usePausedSound(stop)
  useEffect(() => {
    const subscription = AppState.addEventListener('change', state => state === 'active' || stop())
    return () => subscription.remove()
  }, [stop])
  return (
    <video
      ref={video}
      playsInline
      autoPlay={autoPlay}
      controls={!asLoop}
      loop={asLoop}
      muted={muted}
      src={sourceOf(source)}
      style={{height: '100%', objectFit: cover ? 'cover' : 'contain', width: '100%'}}
      onEnded={({currentTarget}) => {
        currentTarget.currentTime = 0
      }}
      onError={({currentTarget}) => onError({message: currentTarget.error?.message ?? ''})}
      onLoadedMetadata={({currentTarget}) => onLoad?.(currentTarget.videoWidth > 0)}
    />
  )
}
