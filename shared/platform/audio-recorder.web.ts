/*
 * Records in the browser, then stores the sound under a path chosen beforehand.
 */
import {AudioModule} from 'expo-audio'
import {newPath, writeFile} from './files'
import {watchLevel} from './microphone'
import type {Recording} from './types'

export const makeRecording = async (onLevel: (decibels: number) => void): Promise<Recording> => {
  const recorder = new AudioModule.AudioRecorderWeb({bitRate: 32_000, isMeteringEnabled: true})
  await recorder.prepareToRecordAsync()
  // Fixed early so the caller has it at once, though the file is written only during `stop`.
  const path = newPath('recording.webm')
  let endWatch = () => {}
  return {
    path,
    start: () => {
      recorder.record()
      endWatch = watchLevel(recorder, onLevel)
    },
    stop: async () => {
      endWatch()
      await recorder.stop()
      // Without an address from the recorder, nothing is written.
      if (recorder.uri) await writeFile(path, await (await fetch(recorder.uri)).blob())
    },
  }
}
