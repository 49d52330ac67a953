import {createAudioPlayer} from 'expo-audio'
import {sourceOf} from './files'

interface Playback {
  ended: boolean
  /** From 0 to 1, unknown until the length is. */
  playedRatio?: number
  playing: boolean
}

/** Loads a sound and tells ten times a second how far it has been played. */
export const loadSound = (url: string, onPlayback: (playback: Playback) => void) => {
  const player = createAudioPlayer(sourceOf(url), {updateInterval: 100})
  const subscription = player.addListener(
    'playbackStatusUpdate',
    ({currentTime, didJustFinish, duration, isLoaded, playing}) => {
      if (isLoaded)
        onPlayback({
          ended: didJustFinish,
          playedRatio: duration ? currentTime / duration : undefined,
          playing,
        })
    }
  )
  return {
    pause: () => player.pause(),
    play: () => player.play(),
    rewind: () => player.seekTo(0),
    unload: () => {
      subscription.remove()
      player.remove()
    },
  }
}
