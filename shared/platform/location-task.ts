import {type LocationObject, startLocationUpdatesAsync, stopLocationUpdatesAsync} from 'expo-location'
import {defineTask} from 'expo-task-manager'
import type {Position} from './types'

/**
 * Says what to do with positions that arrive while the app may not be in front. The system can start the
 * app for them alone, so this must be called as soon as the module that needs it is loaded.
 */
export const defineLocationTask = (name: string, onPositions: (positions: ReadonlyArray<Position>) => void) =>
  defineTask<{locations?: ReadonlyArray<LocationObject>}>(name, async ({data, error}) => {
    if (!error && data.locations?.length) onPositions(data.locations.map(({coords}) => coords))
  })

export const startLocationTask = (name: string) =>
  startLocationUpdatesAsync(name, {deferredUpdatesDistance: 65, pausesUpdatesAutomatically: true})

export const stopLocationTask = stopLocationUpdatesAsync
