import {createAudioPlayer} from 'expo-audio'
import {sourceOf} from './files'

export interface Playback {
  ended: boolean
  playing: boolean
  /** In milliseconds. What a browser has recorded doesn't tell its length before it has been played. */
  position: number
}

/** Loads a sound and tells ten times a second how far it has been played. */
export const loadSound = (
  url: string,
  onPlayback: (playback: Playback) => void,
  onError: (error: string) => void
) => {
  const player = createAudioPlayer(sourceOf(url), {updateInterval: 100})
  const subscription = player.addListener(
    'playbackStatusUpdate',
    ({currentTime, didJustFinish, error, isLoaded, playing}) => {
      if (error) onError(error)
      else if (isLoaded)
        onPlayback({
          ended: didJustFinish,
          playing,
          position: currentTime * 1000,
        })
    }
  )
  return {
    pause: () => player.pause(),
    play: () => player.play(),
    rewind: () => player.seekTo(0),
    unload: () => {
      subscription.remove()
      player.pause()
      player.remove()
      // Only this gives the phone its decoder back, of which it has few.
      player.release()
    },
  }
}
