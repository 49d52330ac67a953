import logger from '@/engine/logger'
import {makeRecording} from '@/platform/audio-recorder'
import {deleteFile} from '@/platform/files'
import {vibrateLightly} from '@/platform/haptics'
import {readMicrophonePermission, requestMicrophonePermission} from '@/platform/microphone'
import type {Recording} from '@/platform/types'
import {neverThrowPromiseFunc} from '@/util/promises'
import {pauseSounds} from '@/util/sounds'
import {AmpTracker} from './amp-tracker'

/** What has been recorded. */
export interface Take {
  amps: number[]
  /** In milliseconds. */
  duration: number
  path: string
}

export const discard = (take?: Take) => take && neverThrowPromiseFunc(() => deleteFile(take.path))

const askForMicrophone = async () => {
  const known = await readMicrophonePermission()
  // One that was given for a single time reads as denied afterwards.
  const permission = known === 'granted' ? known : await requestMicrophonePermission()
  if (permission === 'denied')
    throw new Error('Please allow Zarnith to access the microphone in the phone settings.')
}

/** There is one microphone: a recording begins when the one before has let go of it. */
let released: Promise<unknown> = Promise.resolve()

interface Events {
  onAmp: (amp: number) => void
  onFailure: (error: unknown) => void
}

/**
 * Records until the function that it returns is called. That may be before the recording has begun, as it is
 * whenever the phone asks for the permission: then it never does.
 */
export const record = ({onAmp, onFailure}: Events) => {
  const tracker = new AmpTracker()
  let isOver = false
  let running: {recording: Recording; since: number} | undefined

  const hear = (decibels: number) => {
    const amp = 10 ** (decibels * 0.05)
    tracker.addAmp(amp)
    onAmp(amp)
  }
  const start = async () => {
    await askForMicrophone()
    if (isOver) return
    pauseSounds()
    vibrateLightly()
    const recording = await makeRecording(hear)
    running = {recording, since: Date.now()}
    // Also when it is too late: only a recorder that runs can be stopped, and gives the microphone back.
    recording.start()
    if (!recording.path) throw new Error('There is no file to record into.')
  }
  const started = released.then(start).catch(onFailure)

  const end = async (): Promise<Take | undefined> => {
    const until = Date.now()
    await started
    await running?.recording.stop().catch(error => logger.info('Failed to stop the recording:', error))
    if (!running) return undefined
    const duration = Math.max(until - running.since, 0)
    return {amps: tracker.getBucketedAmps(duration), duration, path: running.recording.path}
  }
  return () => {
    isOver = true
    const ended = end()
    released = ended
    return ended
  }
}
