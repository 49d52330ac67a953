import {Accuracy, requestForegroundPermissionsAsync, watchPositionAsync} from 'expo-location'
import type {Position} from './types'

export const requestLocationPermission = async () => (await requestForegroundPermissionsAsync()).granted

/** As exactly as the phone can, while the app is in front. Yields what ends the watch. */
export const watchPosition = async (onPosition: (position: Position) => void) => {
  const watch = await watchPositionAsync({accuracy: Accuracy.Highest}, ({coords}) => onPosition(coords))
  return () => watch.remove()
}
