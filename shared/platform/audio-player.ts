import {createAudioPlayer, setAudioModeAsync} from 'expo-audio'
import {neverThrowPromiseFunc} from '@/util/promises'
import {sourceOf} from './files'

export interface Playback {
  ended: boolean
  playing: boolean
  /** In milliseconds. What a browser has recorded doesn't tell its length before it has been played. */
  position: number
}

/**
 * How the app's sound gets on with that of other apps. Older phones also turn the loudspeaker on, even for a call, so
 * this has to wait until there is something to hear.
 */
const setUpAudioMode = () =>
  setAudioModeAsync({
    allowsRecording: false,
    interruptionMode: 'doNotMix',
    playsInSilentMode: true,
    shouldPlayInBackground: true,
    shouldRouteThroughEarpiece: false,
  })

/** Loads a sound and tells ten times a second how far it has been played. */
export const loadSound = (
  url: string,
  onPlayback: (playback: Playback) => void,
  onError: (error: string) => void
) => {
  neverThrowPromiseFunc(setUpAudioMode)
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
