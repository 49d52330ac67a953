import {getRecordingPermissionsAsync, requestRecordingPermissionsAsync} from 'expo-audio'
import type {Permission} from './types'

export const readMicrophonePermission = async (): Promise<Permission> =>
  (await getRecordingPermissionsAsync()).status

export const requestMicrophonePermission = async (): Promise<Permission> =>
  (await requestRecordingPermissionsAsync()).status

interface Metered {
  getStatus: () => {metering?: number}
}

/** Tells the level ten times a second, in decibels: 0 at full scale, less below. Returns what ends it. */
export const watchLevel = (recorder: Metered, onLevel: (decibels: number) => void) => {
  const timer = setInterval(() => {
    const {metering} = recorder.getStatus()
    if (metering !== undefined) onLevel(metering)
  }, 100)
  return () => clearInterval(timer)
}
