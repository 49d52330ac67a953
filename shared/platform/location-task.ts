import {
  hasServicesEnabledAsync,
  type LocationObject,
  startLocationUpdatesAsync,
  stopLocationUpdatesAsync,
} from 'expo-location'
import {defineTask} from 'expo-task-manager'
import {neverThrowPromiseFunc} from '@/util/promises'
import type {PositionsHandler} from './types'

const task = 'background-location-task'
let receiver: PositionsHandler | undefined

/** The system can start the app for this task alone, so the entry file defines it. */
export const defineLocationTask = () => {
  defineTask<{locations?: ReadonlyArray<LocationObject>} | undefined>(task, async ({data, error}) => {
    // The system takes a task up again after the app has been ended, when nobody watches any more.
    if (!receiver) return stopLocationTask()
    if (!error && data?.locations?.length) receiver(data.locations.map(({coords}) => coords))
  })
  // One left over from an ended process keeps its notification. Mostly there is none, which is refused.
  neverThrowPromiseFunc(stopLocationTask)
}

/** Goes on while the app is not in front, which the system allows only with a notification. */
export const startLocationTask = async (onPositions: PositionsHandler) => {
  // The task would start all the same, and never tell anything.
  if (!(await hasServicesEnabledAsync())) throw new Error("The phone's location is turned off")
  receiver = onPositions
  await startLocationUpdatesAsync(task, {
    deferredUpdatesDistance: 65,
    foregroundService: {
      notificationBody: 'Zarnith is sharing your location in a chat.',
      notificationTitle: 'Sharing your location',
    },
    pausesUpdatesAutomatically: true,
  })
}

export const stopLocationTask = () => {
  receiver = undefined
  return stopLocationUpdatesAsync(task)
}
