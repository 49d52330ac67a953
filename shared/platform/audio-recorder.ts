/*
 * Prepares a recorder and hands out its path with `start` and `stop`; the level is watched between
 * the two.
 */
import {AudioModule} from 'expo-audio'
import {watchLevel} from './microphone'
import type {Recording} from './types'

const settings = {
  audioEncoder: 'aac',
  bitRate: 32_000,
  extension: '.m4a',
  isMeteringEnabled: true,
  numberOfChannels: 1,
  outputFormat: 'mpeg4',
  sampleRate: 22_050,
}

export const makeRecording = async (onLevel: (decibels: number) => void): Promise<Recording> => {
  const recorder = new AudioModule.AudioRecorder(settings)
  await recorder.prepareToRecordAsync()
  // Does nothing yet, so that `stop` also works before `start`.
  let endWatch = () => {}
  return {
    path: recorder.uri?.replace('file://', '') ?? '',
    start: () => {
      recorder.record()
      endWatch = watchLevel(recorder, onLevel)
    },
    stop: async () => {
      // The watch holds the recorder, so it ends before the release.
      endWatch()
      // Releases even when stopping fails; the caller still gets the error.
      await recorder.stop().finally(() => recorder.release())
    },
  }
}
