import {nativeBuildVersion} from 'expo-application'
import {getIsoCountryCodeAsync} from 'expo-cellular'
import Constants from 'expo-constants'
import {File, Paths} from 'expo-file-system'
import {getCalendars} from 'expo-localization'
import * as Notifications from 'expo-notifications'
import * as ScreenCapture from 'expo-screen-capture'
import * as Sharing from 'expo-sharing'
import {Appearance, AppState, Linking, Share} from 'react-native'
import {deleteFile, uriOf} from '@/platform/files'
import {isShareLink} from '@/platform/share-link'
import type {SharedItem} from '@/platform/types'
import {MemoryZn} from './memory-zn'
import {dismissReadMessages} from './read-messages'
import {readSharedItem} from './shared-item'
import type {CompleteDownload} from './types'

interface Settings {
  darkMode?: string
  secure?: boolean
}

const version = Constants.expoConfig?.version ?? ''
const pathOf = (uri: string) => decodeURI(uri.replace('file://', ''))
const colorSchemes = new Map([
  ['alwaysDark', 'dark' as const],
  ['alwaysLight', 'light' as const],
])

/** What must hold at the next start, before the service answers. */
const settingsFile = new File(Paths.document, 'zn.json')
const readSettings = (): Settings => {
  try {
    return JSON.parse(settingsFile.textSync())
  } catch {
    return {}
  }
}

/** While the app is in front it shows the news itself. Only its own notifications, as of a download, appear. */
const handleNotification = async ({request: {trigger}}: Notifications.Notification) => {
  const isOwn = !(trigger && 'type' in trigger && trigger.type === 'push')
  return {shouldPlaySound: false, shouldSetBadge: false, shouldShowBanner: isOwn, shouldShowList: isOwn}
}

/** The native module's operations as far as Expo's modules reach. */
class PhoneZn extends MemoryZn {
  #settings = readSettings()
  #badge?: number
  #initialShare?: Promise<SharedItem>
  #isListenedTo = false
  #lastTap = ''

  constructor() {
    super(
      {
        appVersionCode: nativeBuildVersion ?? '',
        appVersionName: version,
        fsCacheDir: pathOf(Paths.cache.uri),
        // "/storage/emulated/0" would fail for a phone's second user.
        fsDownloadDir: '/sdcard/Download',
        guiConfig: JSON.stringify({ui: {darkMode: readSettings().darkMode}}),
        uses24HourClock: getCalendars()[0].uses24hourClock ?? false,
        version,
      },
      process.env.EXPO_PUBLIC_SERVICE_URL ?? 'ws://localhost:8080/rpc'
    )
    Notifications.setNotificationHandler({handleNotification})
    // The one that app.json names. The system's own would make a sound, and show nothing.
    Notifications.setNotificationChannelAsync('news', {
      importance: Notifications.AndroidImportance.HIGH,
      name: 'Messages and other news',
    })
    Notifications.addNotificationResponseReceivedListener(response => {
      // One that comes before anybody listens is found again as the one that has opened the app.
      const data = this.#isListenedTo && this.#takeTap(response)
      if (data) this.fire('initialIntentFromNotification', data)
    })
    Linking.addEventListener('url', async ({url}) => {
      if (isShareLink(url)) this.fire('onShareData', await readSharedItem())
    })
    AppState.addEventListener('change', state => state === 'active' && this.#protectScreen())
    this.#protectScreen()
  }

  /** Android forgets it with each window. The module asks for it again only after it has allowed it. */
  #protectScreen() {
    if (!this.#settings.secure) return
    ScreenCapture.allowScreenCaptureAsync()
    ScreenCapture.preventScreenCaptureAsync()
  }

  #save(settings: Settings) {
    this.#settings = {...this.#settings, ...settings}
    settingsFile.write(JSON.stringify(this.#settings))
  }

  /** The tap that opens the app is told both ways, and counts once. */
  #takeTap({notification: {date, request}}: Notifications.NotificationResponse) {
    const tap = `${request.identifier} ${date}`
    if (tap === this.#lastTap) return null
    this.#lastTap = tap
    Notifications.clearLastNotificationResponse()
    return {...request.content.data, userInteraction: true}
  }

  #readInitialShare() {
    this.#initialShare ??= Linking.getInitialURL().then(async link => {
      if (!isShareLink(link)) return {}
      const item = await readSharedItem()
      // The start would pass over it in silence.
      if (!item.localPath && !item.text) this.fire('onShareData', item)
      return item
    })
    return this.#initialShare
  }

  override addListener(event: string) {
    if (event === 'initialIntentFromNotification') this.#isListenedTo = true
  }
  /** The SIM's, as the language says nothing of where its user's contacts live. Without one there is none. */
  override async getDefaultCountryCode() {
    return (await getIsoCountryCodeAsync())?.toUpperCase() ?? ''
  }
  override async androidAddCompleteDownload({description, showNotification, title}: CompleteDownload) {
    // Without a type it would count as a message, and go with those that have been read.
    const content = {body: description, data: {type: 'download'}, title}
    if (showNotification) await Notifications.scheduleNotificationAsync({content, trigger: null})
  }
  override androidAppColorSchemeChanged(preference: string) {
    Appearance.setColorScheme(colorSchemes.get(preference) ?? 'unspecified')
    this.#save({darkMode: preference})
  }
  override async androidCheckPushPermissions() {
    return (await Notifications.getPermissionsAsync()).granted
  }
  override async androidGetInitialBundleFromNotification() {
    const response = Notifications.getLastNotificationResponse()
    return response && this.#takeTap(response)
  }
  override async androidGetInitialShareFileUrl() {
    return (await this.#readInitialShare()).localPath ?? ''
  }
  override async androidGetInitialShareText() {
    return (await this.#readInitialShare()).text ?? ''
  }
  override async androidGetRegistrationToken() {
    return String((await Notifications.getDevicePushTokenAsync()).data)
  }
  override async androidGetSecureFlagSetting() {
    return this.#settings.secure ?? false
  }
  override androidOpenSettings() {
    Linking.openSettings()
  }
  override async androidRequestPushPermissions() {
    const {canAskAgain, granted} = await Notifications.getPermissionsAsync()
    if (granted || canAskAgain) return (await Notifications.requestPermissionsAsync()).granted
    // The system no longer shows its question to whoever has refused twice.
    this.androidOpenSettings()
    return false
  }
  override androidSetApplicationIconBadgeNumber(count: number) {
    if (count === this.#badge) return
    this.#badge = count
    // All that Expo does for a 0 is to take every notification away.
    if (count) Notifications.setBadgeCountAsync(count)
    else dismissReadMessages()
  }
  override async androidSetSecureFlagSetting(secure: boolean) {
    if (secure) await ScreenCapture.preventScreenCaptureAsync()
    else await ScreenCapture.allowScreenCaptureAsync()
    this.#save({secure})
    return true
  }
  override async androidShare(path: string, mimeType: string) {
    await Sharing.shareAsync(uriOf(path), {mimeType})
    return true
  }
  override async androidShareText(text: string) {
    await Share.share({message: text})
    return true
  }
  override androidUnlink(path: string) {
    return deleteFile(path)
  }
}

globalThis.Zn ??= new PhoneZn()
