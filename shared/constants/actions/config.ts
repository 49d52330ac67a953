import type {ConfigState, ConfiguredAccount, LoadOnStartPhase, StartupDetails} from '@/constants/config'
import type {BootstrapStatus} from '@/constants/protocol/calls/config'
import type {DarkModePreference} from '@/styles/dark-mode'
import {action} from '@/util/action'
import type {HiddenString} from '@/util/hidden-string'

// Starting up
export const createInitListenerLoops = action('config:initListenerLoops')
export const createInstallerRan = action('config:installerRan')
export const createSetStartupDetails = action('config:setStartupDetails').with<StartupDetails>()
export const createLoadOnStart = action('config:loadOnStart').with<{phase: LoadOnStartPhase}>()

// The handshake with the service. An area joins it before its first wait, and leaves it when it is ready.
interface Waiter {
  name: string
  version: number
  /** true joins, false leaves. */
  increment: boolean
}
export const createStartHandshake = action('config:startHandshake')
export const createRestartHandshake = action('config:restartHandshake')
/** The service is there, but has left a call unanswered that the user waits for. */
export const createReconnect = action('config:reconnect')
export const createDaemonHandshake = action('config:daemonHandshake').with<{
  firstTimeConnecting: boolean
  version: number
}>()
export const createDaemonHandshakeWait = action('config:daemonHandshakeWait').with<
  Waiter & {
    /** The handshake has failed, and is tried again while tries are left. */
    failedReason?: string
    /** There is no use in trying again. */
    failedFatal?: boolean
  }
>()
export const createDaemonHandshakeDone = action('config:daemonHandshakeDone')
export const createDaemonError = action('config:daemonError').withOptional<{daemonError: Error}>()

// The user
export const createBootstrapStatusLoaded = action('config:bootstrapStatusLoaded').with<
  Omit<BootstrapStatus, 'httpSrvInfo'> & {fullname: string}
>()
export const createLoggedIn = action('config:loggedIn').with<{
  causedBySignup: boolean
  /** The first handshake found the user logged in. */
  causedByStartup: boolean
}>()
export const createLoggedOut = action('config:loggedOut')
export const createSetAccounts = action('config:setAccounts').with<{
  configuredAccounts: ReadonlyArray<ConfiguredAccount & {fullname?: string; isCurrent: boolean}>
}>()
export const createSetDefaultUsername = action('config:setDefaultUsername').with<{username: string}>()
export const createSetUserSwitching = action('config:setUserSwitching').with<{userSwitching: boolean}>()
export const createSetDeletedSelf = action('config:setDeletedSelf').with<{deletedUsername: string}>()
export const createFollowerInfoUpdated = action('config:followerInfoUpdated').with<{
  uid: string
  followers: ReadonlyArray<string>
  followees: ReadonlyArray<string>
}>()

// Signing out, once every area has finished its work
export const createLogout = action('config:logout')
export const createLogoutHandshake = action('config:logoutHandshake').with<{version: number}>()
export const createLogoutHandshakeWait = action('config:logoutHandshakeWait').with<Waiter>()
export const createLogoutAndTryToLogInAs = action('config:logoutAndTryToLogInAs').with<{username: string}>()

// The service and its servers
export const createUpdateHTTPSrvInfo = action('config:updateHTTPSrvInfo').with<{
  address: string
  token: string
}>()
export const createUpdateCriticalCheckStatus = action('config:updateCriticalCheckStatus').with<{
  status: Exclude<ConfigState['appOutOfDateStatus'], 'checking'>
  message: string
}>()
export const createToggleRuntimeStats = action('config:toggleRuntimeStats')
export const createSetWhatsNewLastSeenVersion = action('config:setWhatsNewLastSeenVersion').with<{
  lastSeenVersion: string
}>()

/** Shown above every screen. Without an error it takes the banner away. */
export const createGlobalError = action('config:globalError').withOptional<{globalError: Error}>()

// What the phone reports
export const createMobileAppState = action('config:mobileAppState').with<{
  nextAppState: 'active' | 'background' | 'inactive'
}>()
export const createChangedFocus = action('config:changedFocus').with<{appFocused: boolean}>()
export const createOsNetworkStatusChanged = action('config:osNetworkStatusChanged').with<{
  online: boolean
  /** The kind of network, 'none' without one. */
  type: string
  isInit?: boolean
}>()
export const createSetSystemDarkMode = action('config:setSystemDarkMode').with<{dark: boolean}>()
export const createSetDarkModePreference = action('config:setDarkModePreference').with<{
  preference: DarkModePreference
}>()
/** The screens can be navigated. */
export const createSetNavigator = action('config:setNavigator')
export const createPersistRoute = action('config:persistRoute').withOptional<{
  path: ReadonlyArray<{name: string; params?: object}>
}>()

// What other apps hand in
export const createSetStartupFile = action('config:setStartupFile').with<{startupFile: HiddenString}>()
export const createAndroidShare = action('config:androidShare').withOptional<{url: string; text: string}>()
export const createSetIncomingShareUseOriginal = action('config:setIncomingShareUseOriginal').with<{
  useOriginal: boolean
}>()

// What the phone is asked to do
export const createCopyToClipboard = action('config:copyToClipboard').with<{text: string}>()
export const createShowShareActionSheet = action('config:showShareActionSheet').with<{
  filePath?: string
  message?: string
  mimeType: string
}>()
export const createFilePickerError = action('config:filePickerError').with<{error: Error}>()
export const createOpenAppSettings = action('config:openAppSettings')
export const createOpenAppStore = action('config:openAppStore')
/** The service is no longer the user's whose data the store holds, and has told of no logout. */
export const createUserChanged = action('config:userChanged').with<{status: BootstrapStatus}>()
