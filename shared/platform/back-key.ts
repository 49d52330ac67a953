import {BackHandler} from 'react-native'

/** The newest listener is asked first; when none has taken the key, the app is left. */
export const listenToBackKey = (takes: () => boolean) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', takes)
  return () => subscription.remove()
}
