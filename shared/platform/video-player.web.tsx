import type {VideoPlayerProps} from './types'

export const VideoPlayer = ({autoPlay, muted, onError, onLoad, source}: VideoPlayerProps) => (
  <video
    controls
    playsInline
    autoPlay={autoPlay}
    muted={muted}
    src={source}
    style={{height: '100%', width: '100%'}}
    onError={({currentTarget}) => onError({message: currentTarget.error?.message ?? ''})}
    onLoadedMetadata={({currentTarget}) => onLoad(currentTarget.videoWidth > 0)}
  />
)
