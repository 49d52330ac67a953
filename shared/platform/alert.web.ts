import type {AlertButton} from 'react-native'
import {addAlert} from './open-alerts'

/** A browser has no alert with buttons of one's own, so `AlertHost` draws it, and keeps it until it is answered. */
export const showAlert = (
  title: string,
  message: string,
  buttons: ReadonlyArray<AlertButton>,
  _onDismiss?: () => void
) => addAlert({buttons, message, title})
