import type {AlertButton} from 'react-native'
import {addAlert} from './open-alerts'

/** A browser has no alert with buttons of one's own, so `AlertHost` draws it. */
export const showAlert = (title: string, message: string, buttons: ReadonlyArray<AlertButton>) =>
  addAlert({buttons, message, title})
