import type {Position} from './types'

/** The browser asks when the page first wants to know where it is. */
export const requestLocationPermission = () =>
  new Promise<boolean>(resolve =>
    navigator.geolocation.getCurrentPosition(
      () => resolve(true),
      ({code, PERMISSION_DENIED}) => resolve(code !== PERMISSION_DENIED)
    )
  )

// Expo's own browser half mixes up the ids of several watches.
export const watchPosition = async (onPosition: (position: Position) => void, _mayAsk?: boolean) => {
  const id = navigator.geolocation.watchPosition(({coords}) => onPosition(coords), undefined, {
    enableHighAccuracy: true,
    // Without a last known position, a second watch says nothing until the first place is left.
    maximumAge: 60_000,
  })
  return () => navigator.geolocation.clearWatch(id)
}
