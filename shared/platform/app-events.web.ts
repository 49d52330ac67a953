import {Appearance, AppState} from 'react-native'
import {phone} from './simulated-phone'
import type {AppEvents} from './types'

export const isSystemDark = () => Appearance.getColorScheme() === 'dark'

/** The page's own address is none. */
export const getInitialLink = async () => phone.initialLink

/** No other app opens links with a browser's tab, but tests do. */
export const listenToAppEvents = ({appState, colorScheme, url}: AppEvents) => {
  phone.openLink = url
  const subscriptions = [
    AppState.addEventListener('change', appState),
    Appearance.addChangeListener(colorScheme),
  ]
  return () => {
    for (const subscription of subscriptions) subscription.remove()
  }
}
