import {useEffect, useLayoutEffect, useRef} from 'react'
import logger from '@/engine/logger'
import {loadSound, type Playback} from '@/platform/audio-player'
import {useEvent} from '@/util/container'

interface Props {
  onEnded: () => void
  /** How many milliseconds have been played. */
  onPositionUpdated: (position: number) => void
  paused: boolean
  url: string
}

const log = (error: unknown) => logger.info('Failed to play a sound:', error)

/** The sound of a player. It is loaded when it is first played, and ends with the player. */
export const AudioVideo = ({onEnded, onPositionUpdated, paused, url}: Props) => {
  const sound = useRef<ReturnType<typeof loadSound>>(undefined)
  const follow = useEvent(({ended, playing, position}: Playback) => {
    if (ended) {
      onEnded()
      sound.current?.pause()
      sound.current?.rewind().catch(log)
    } else if (playing && paused) {
      // After a call the phone plays on by itself, also what was paused meanwhile, as by unplugged earphones.
      sound.current?.pause()
    } else if (playing) onPositionUpdated(position)
  })
  const unload = useEvent(() => {
    sound.current?.unload()
    sound.current = undefined
  })
  // A sound that has failed stays silent, so the next press loads it anew.
  const giveUp = useEvent((error: unknown) => {
    log(error)
    unload()
    onEnded()
  })
  const turn = useEvent((to: 'pause' | 'play') => {
    try {
      if (to === 'play') sound.current ??= loadSound(url, follow, giveUp)
      sound.current?.[to]()
    } catch (error) {
      giveUp(error)
    }
  })
  // Before any other begins: with the last pause the phone lets other apps be heard again.
  useLayoutEffect(() => {
    if (paused) turn('pause')
  }, [paused, turn])
  useEffect(() => {
    if (!paused) turn('play')
  }, [paused, turn])
  useEffect(() => unload, [unload])
  return null
}
