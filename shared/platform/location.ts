import {Accuracy, requestForegroundPermissionsAsync, watchPositionAsync} from 'expo-location'
import type {Position} from './types'

export const requestLocationPermission = async () => (await requestForegroundPermissionsAsync()).granted

/**
 * As exactly as the phone can, while the app is in front. Yields what ends the watch. With `mayAsk` the system offers to
 * turn location on, which puts the app behind for as long.
 */
export const watchPosition = async (onPosition: (position: Position) => void, mayAsk: boolean) => {
  const watch = await watchPositionAsync(
    {accuracy: Accuracy.Highest, mayShowUserSettingsDialog: mayAsk},
    ({coords}) => onPosition(coords)
  )
  return () => watch.remove()
}
