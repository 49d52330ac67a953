import {Alert, type AlertButton, AppState} from 'react-native'

/** The system takes an alert away when another one comes, which is a `onDismiss`. */
export const showAlert = (
  title: string,
  message: string,
  buttons: ReadonlyArray<AlertButton>,
  onDismiss?: () => void
) => {
  const show = () => Alert.alert(title, message, [...buttons], {onDismiss})
  if (AppState.currentState !== 'background') return show()
  // Android forgets what it is to show meanwhile.
  const waiting = AppState.addEventListener('change', () => {
    waiting.remove()
    show()
  })
}
