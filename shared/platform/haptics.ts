import {ImpactFeedbackStyle, impactAsync, NotificationFeedbackType, notificationAsync} from 'expo-haptics'

/** Not every phone can vibrate, and nobody misses it. */
const ignore = () => {}

export const vibrateLightly = () => impactAsync(ImpactFeedbackStyle.Light).catch(ignore)

export const vibrateForSuccess = () => notificationAsync(NotificationFeedbackType.Success).catch(ignore)
