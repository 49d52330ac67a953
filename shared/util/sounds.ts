import {useEffect} from 'react'
import {DeviceEventEmitter} from 'react-native'
import {useEvent} from './hooks'
import {useOutOfView} from './use-out-of-view'

const pauses = new Set<() => void>()

/** For what is about to be heard alone: another sound, or whoever records. */
export const pauseSounds = () => {
  for (const pause of pauses) pause()
}

// What was heard in the earphones would go on through the loudspeaker, for everybody around.
DeviceEventEmitter.addListener('earphonesUnplugged', pauseSounds)

/** Pauses a player with all others, and when another page covers it. */
export const usePausedSound = (pause: () => void) => {
  const pauseLatest = useEvent(pause)
  useOutOfView(pauseLatest)
  useEffect(() => {
    pauses.add(pauseLatest)
    return () => void pauses.delete(pauseLatest)
  }, [pauseLatest])
}
