import {Alert, type AlertButton} from 'react-native'

export const showAlert = (title: string, message: string, buttons: ReadonlyArray<AlertButton>) =>
  Alert.alert(title, message, [...buttons])
