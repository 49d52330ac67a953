import {
  Appearance,
  AppState,
  type ColorSchemeName,
  DeviceEventEmitter,
  Linking,
  type TurboModule,
  TurboModuleRegistry,
} from 'react-native'
import {isShareLink} from './share-link'
import type {AppEvents} from './types'

interface PhoneAppearance extends TurboModule {
  getColorScheme: () => ColorSchemeName | null
}

/** Asks the phone: `Appearance` keeps what it knows, and hears of no change while there is no window. */
export const isSystemDark = () =>
  TurboModuleRegistry.get<PhoneAppearance>('Appearance')?.getColorScheme() === 'dark'

/** The link that the app was opened with. */
export const getInitialLink = async () => {
  const link = await Linking.getInitialURL()
  return isShareLink(link) ? null : link
}

let hasHadWindow = false

/** The system can close the window and leave the client running. What opens the next one, it tells nobody. */
const announceOpening = async () => {
  const url = await Linking.getInitialURL()
  if (url) DeviceEventEmitter.emit('url', {url})
}

/** Reports what happens to the app from outside; returns what ends that. */
export const listenToAppEvents = ({appState, colorScheme, url}: AppEvents) => {
  const subscriptions = [
    AppState.addEventListener('change', appState),
    Appearance.addChangeListener(colorScheme),
    Linking.addEventListener('url', event => isShareLink(event.url) || url(event.url)),
  ]
  if (hasHadWindow) {
    appState(AppState.currentState)
    announceOpening()
  }
  hasHadWindow = true
  return () => {
    for (const subscription of subscriptions) subscription.remove()
  }
}
