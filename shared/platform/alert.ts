import {Alert, type AlertButton, AppState} from 'react-native'

/** Calls `onDismiss` when it goes without an answer, as when another alert takes its place. */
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
