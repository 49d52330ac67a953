/*
 * Finds the phone's native module while loading and puts typed functions in front of it for the
 * rest of the program. Its constants are read once at that point, whereas the functions call the
 * module anew each time. Those meant for one system test the platform first and elsewhere give a
 * fixed answer or do nothing, so callers need no test of their own.
 */
import {NativeEventEmitter, Platform} from 'react-native'
import {nativeZn} from './zn/native-zn'
import type {CompleteDownload, ZnModule} from './zn/types'

/**
 * Throws when neither source has a module. As this runs during loading, the import itself then
 * fails, rather than some later call.
 */
const findZn = () => {
  const found = nativeZn() ?? globalThis.Zn
  if (found) return found
  const checks = [
    ...(Platform.OS === 'ios' ? ["You have run 'pod install'"] : []),
    'You rebuilt the app after installing the package',
    'You are not using the managed workflow',
  ]
  throw new Error(
    `The package 'zarnith-native' doesn't seem to be linked. Make sure: \n\n${checks
      .map(check => `- ${check}\n`)
      .join('')}`
  )
}

/**
 * Looked up once: replacing `globalThis.Zn` afterwards has no effect on the functions below.
 */
const Zn = findZn()

export const {
  androidIsDeviceSecure,
  androidIsTestDevice,
  appVersionCode,
  appVersionName,
  darkModeSupported,
  fsCacheDir,
  fsDownloadDir,
  guiConfig,
  uses24HourClock,
  version,
} = Zn.getConstants()

export const getDefaultCountryCode = () => Zn.getDefaultCountryCode()
/** Resolves to the id of the upload. */
export const logSend: ZnModule['logSend'] = (...report) => Zn.logSend(...report)
/**
 * The engine's transport uses this to prepare its channel, and `engineReset` to renew it.
 */
export const engineStart = () => Zn.engineStart()
export const engineReset = () => Zn.engineReset()
/** Tells "initialIntentFromNotification" and "onShareData". */
export const getNativeEmitter = () => new NativeEventEmitter(Zn)

// The browser takes the Android way, whatever the toolkit calls it.
const isIOS = () => Platform.OS === 'ios'
/**
 * Takes a function rather than a promise, so that on iOS the module isn't called at all.
 */
const onAndroid = <Result>(run: () => Promise<Result>, otherwise: Result) =>
  isIOS() ? Promise.resolve(otherwise) : run()

/**
 * The reverse of `onAndroid`: every system but iOS gets false.
 */
export const iosGetHasShownPushPrompt = () =>
  isIOS() ? Zn.iosGetHasShownPushPrompt() : Promise.resolve(false)

/**
 * Returns nothing on either system, so a caller can't tell whether the call was passed on.
 */
export const androidOpenSettings = () => {
  if (!isIOS()) Zn.androidOpenSettings()
}
export const androidAppColorSchemeChanged = (preference: '' | 'system' | 'alwaysDark' | 'alwaysLight') => {
  if (!isIOS()) Zn.androidAppColorSchemeChanged(preference)
}
export const androidSetApplicationIconBadgeNumber = (count: number) => {
  if (!isIOS()) Zn.androidSetApplicationIconBadgeNumber(count)
}

/** Whether the window is kept out of screenshots and the app switcher. */
export const androidGetSecureFlagSetting = () => onAndroid(() => Zn.androidGetSecureFlagSetting(), false)
/**
 * On iOS this resolves to false even when `secure` is true, and no flag is set.
 */
export const androidSetSecureFlagSetting = (secure: boolean) =>
  onAndroid(() => Zn.androidSetSecureFlagSetting(secure), false)

/** Both reject when the share fails. */
export const androidShareText = (text: string, mimeType: string) =>
  onAndroid(() => Zn.androidShareText(text, mimeType), false)
export const androidShare = (path: string, mimeType: string) =>
  onAndroid(() => Zn.androidShare(path, mimeType), false)

export const androidCheckPushPermissions = () => onAndroid(() => Zn.androidCheckPushPermissions(), false)
export const androidRequestPushPermissions = () => onAndroid(() => Zn.androidRequestPushPermissions(), false)
/**
 * On iOS the token is an empty string, not null, so test for emptiness before using it.
 */
export const androidGetRegistrationToken = () => onAndroid(() => Zn.androidGetRegistrationToken(), '')

/**
 * On iOS this resolves without passing the path on, so its success doesn't prove that anything was
 * done.
 */
export const androidUnlink = (path: string) => onAndroid(() => Zn.androidUnlink(path), undefined)
export const androidAddCompleteDownload = (download: CompleteDownload) =>
  onAndroid(() => Zn.androidAddCompleteDownload(download), undefined)

/** The notification and the shared data that the app was launched with. */
export const androidGetInitialBundleFromNotification = () =>
  onAndroid(() => Zn.androidGetInitialBundleFromNotification(), null)
/**
 * An empty string is also the answer on iOS, where the launch notification above gives null
 * instead.
 */
export const androidGetInitialShareFileUrl = () => onAndroid(() => Zn.androidGetInitialShareFileUrl(), '')
export const androidGetInitialShareText = () => onAndroid(() => Zn.androidGetInitialShareText(), '')
