import {Appearance, AppState, Linking} from 'react-native'
import type {AppEvents} from './types'

export const isSystemDark = () => Appearance.getColorScheme() === 'dark'

/** The link that the app was opened with. */
export const getInitialLink = () => Linking.getInitialURL()

/** Reports what happens to the app from outside; returns what ends that. */
export const listenToAppEvents = ({appState, colorScheme, url}: AppEvents) => {
  const subscriptions = [
    AppState.addEventListener('change', appState),
    Appearance.addChangeListener(colorScheme),
    Linking.addEventListener('url', event => url(event.url)),
  ]
  return () => {
    for (const subscription of subscriptions) subscription.remove()
  }
}
