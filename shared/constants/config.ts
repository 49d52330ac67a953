import type {DarkModePreference} from '@/styles/dark-mode'
import {type HiddenString, noText} from '@/util/hidden-string'
import {type ConversationIDKey, noConversationIDKey} from './chat/ids'
import type {RuntimeStats} from './protocol/calls/runtime-stats'
import type {IncomingShareType} from './protocol/zarnith1'
import type {Tab} from './tabs'

export interface ConfiguredAccount {
  username: string
  /** The service can log this account in without a password. */
  hasStoredSecret: boolean
}

/** Something that another app shared into this one. */
export type AndroidShareItem =
  {type: typeof IncomingShareType.file; url: string} | {type: typeof IncomingShareType.text; text: string}

export type LoadOnStartPhase =
  | 'connectedToDaemonForFirstTime'
  | 'reloggedIn'
  /** The moment for whatever can wait until the first screen stands. */
  | 'startupOrReloginButNotInARush'

/** How the app was opened. */
export interface StartupDetails {
  startupConversation?: ConversationIDKey
  startupFollowUser: string
  startupLink: string
  /** The message that came with the push notification. */
  startupPushPayload?: string
  startupSharePath?: string
  startupShareText?: string
  startupTab?: Tab
  startupWasFromPush: boolean
}

export interface ConfigState {
  allowAnimatedEmojis: boolean
  androidShare?: AndroidShareItem
  appFocused: boolean
  appFocusedCount: number
  appOutOfDateMessage: string
  appOutOfDateStatus: 'checking' | 'critical' | 'ok' | 'suggested'
  /** Part of a team's avatar address, so that a changed picture is fetched again. */
  avatarRefreshCounter: Map<string, number>
  configuredAccounts: Array<ConfiguredAccount>
  /** The connection to the service is down. */
  daemonError?: Error
  /** Why the current handshake can't succeed, until it is tried again. */
  daemonHandshakeFailedReason: string
  daemonHandshakeRetriesLeft: number
  daemonHandshakeState: 'done' | 'starting' | 'waitingForWaiters'
  daemonHandshakeVersion: number
  /** How often each name has joined the handshake and not yet left it. */
  daemonHandshakeWaiters: Map<string, number>
  darkModePreference: DarkModePreference
  /** The account that the login screen offers first. */
  defaultUsername: string
  deviceID: string
  deviceName: string
  followers: Set<string>
  following: Set<string>
  /** Shown above every screen until the user dismisses it. */
  globalError?: Error
  httpSrvAddress: string
  httpSrvToken: string
  incomingShareUseOriginal?: boolean
  /** The service can't get through to its servers. */
  isUnreachable: boolean
  justDeletedSelf: string
  loggedIn: boolean
  logoutHandshakeVersion: number
  logoutHandshakeWaiters: Map<string, number>
  /** How often the service has got through again. */
  networkReturns: number
  osNetworkOnline: boolean
  registered: boolean
  runtimeStats?: RuntimeStats
  startupConversation: ConversationIDKey
  startupDetailsLoaded: boolean
  /** An encrypted file that was opened while logged out. */
  startupFile: HiddenString
  startupFollowUser: string
  startupLink: string
  startupPushPayload?: string
  startupTab?: Tab
  startupWasFromPush: boolean
  systemDarkMode: boolean
  uid: string
  userSwitching: boolean
  username: string
  /** Empty until the service has told. */
  whatsNewLastSeenVersion: string
}

export const maxHandshakeTries = 3

/** The what's-new version of a user who has seen no release notes. */
export const noVersion = '0.0.0'

export const initialState: ConfigState = {
  allowAnimatedEmojis: true,
  appFocused: true,
  appFocusedCount: 0,
  appOutOfDateMessage: '',
  appOutOfDateStatus: 'checking',
  avatarRefreshCounter: new Map(),
  configuredAccounts: [],
  daemonHandshakeFailedReason: '',
  daemonHandshakeRetriesLeft: maxHandshakeTries,
  daemonHandshakeState: 'starting',
  daemonHandshakeVersion: 1,
  daemonHandshakeWaiters: new Map(),
  darkModePreference: 'system',
  defaultUsername: '',
  deviceID: '',
  deviceName: '',
  followers: new Set(),
  following: new Set(),
  httpSrvAddress: '',
  httpSrvToken: '',
  isUnreachable: false,
  justDeletedSelf: '',
  loggedIn: false,
  logoutHandshakeVersion: 1,
  logoutHandshakeWaiters: new Map(),
  networkReturns: 0,
  osNetworkOnline: false,
  registered: false,
  startupConversation: noConversationIDKey,
  startupDetailsLoaded: false,
  startupFile: noText,
  startupFollowUser: '',
  startupLink: '',
  startupWasFromPush: false,
  systemDarkMode: false,
  uid: '',
  userSwitching: false,
  username: '',
  whatsNewLastSeenVersion: '',
}

export const loginAsOtherUserWaitingKey = 'config:loginAsOther'
export const createOtherAccountWaitingKey = 'config:createOther'

/** Holds the handshake until the first screen is there. */
export const navigationWaiter = 'mobileNav'

/** Every area has finished its part of the handshake, with or without success. */
export const isNavigationAwaited = ({daemonHandshakeWaiters: waiters}: ConfigState) =>
  waiters.size === 1 && waiters.has(navigationWaiter)

/** All that the first screen depends on is known. */
export const isReadyForScreens = (config: ConfigState) =>
  config.daemonHandshakeState === 'done' ||
  (isNavigationAwaited(config) && !config.daemonHandshakeFailedReason)

/** The accounts that the user can switch to. */
export const prepareAccountRows = <Account extends {username: string}>(
  accounts: ReadonlyArray<Account>,
  username: string
) => accounts.filter(account => account.username !== username)

const darkModePreferences: ReadonlyArray<DarkModePreference> = ['alwaysDark', 'alwaysLight', 'system']

/** The preference that a saved setting holds, if it holds one. */
export const toDarkModePreference = (saved: unknown) => darkModePreferences.find(known => known === saved)
