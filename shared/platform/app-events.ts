import {Appearance, AppState, Linking} from 'react-native'
import {isShareLink} from './share-link'
import type {AppEvents} from './types'

export const isSystemDark = () => Appearance.getColorScheme() === 'dark'

/** The link that the app was opened with. */
export const getInitialLink = async () => {
  const link = await Linking.getInitialURL()
  return isShareLink(link) ? null : link
}

/** Reports what happens to the app from outside; returns what ends that. */
export const listenToAppEvents = ({appState, colorScheme, url}: AppEvents) => {
  const subscriptions = [
    AppState.addEventListener('change', appState),
    Appearance.addChangeListener(colorScheme),
    Linking.addEventListener('url', event => isShareLink(event.url) || url(event.url)),
  ]
  return () => {
    for (const subscription of subscriptions) subscription.remove()
  }
}
