/** What the phone knows before the service has answered anything. */
export interface NativeConstants {
  androidIsDeviceSecure: boolean
  androidIsTestDevice: boolean
  appVersionCode: string
  appVersionName: string
  /** "1" where the system has a dark mode. */
  darkModeSupported: string
  fsCacheDir: string
  fsDownloadDir: string
  /** The service's saved settings of the client, as JSON text. */
  guiConfig: string
  /** The service's server configuration, as JSON text. */
  serverConfig: string
  uses24HourClock: boolean
  version: string
}

export interface CompleteDownload {
  description: string
  mime: string
  path: string
  showNotification: boolean
  title: string
}

/** The app's own native module. */
export interface ZnModule {
  getConstants: () => NativeConstants
  /** Both only tell the system that someone listens to the module's events. */
  addListener: (event: string) => void
  removeListeners: (count: number) => void

  engineStart: () => void
  engineReset: () => void
  getDefaultCountryCode: () => Promise<string>
  logSend: (
    statusJSON: string,
    feedback: string,
    sendLogs: boolean,
    sendMaxBytes: boolean,
    traceDir: string,
    cpuProfileDir: string
  ) => Promise<string>

  iosGetHasShownPushPrompt: () => Promise<boolean>

  androidAddCompleteDownload: (download: CompleteDownload) => Promise<void>
  androidAppColorSchemeChanged: (preference: string) => void
  androidCheckPushPermissions: () => Promise<boolean>
  androidGetInitialBundleFromNotification: () => Promise<object | null>
  androidGetInitialShareFileUrl: () => Promise<string>
  androidGetInitialShareText: () => Promise<string>
  androidGetRegistrationToken: () => Promise<string>
  androidGetSecureFlagSetting: () => Promise<boolean>
  androidOpenSettings: () => void
  androidRequestPushPermissions: () => Promise<boolean>
  androidSetApplicationIconBadgeNumber: (count: number) => void
  androidSetSecureFlagSetting: (secure: boolean) => Promise<boolean>
  androidShare: (path: string, mimeType: string) => Promise<boolean>
  androidShareText: (text: string, mimeType: string) => Promise<boolean>
  androidUnlink: (path: string) => Promise<void>
}

declare global {
  /** Takes the native module's place where the phone offers none. */
  var Zn: ZnModule | undefined
}
