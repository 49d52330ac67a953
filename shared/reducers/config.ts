/*
 * Reduces app-wide state: the start-up and logout handshakes, the accounts and current user, what
 * the app was opened with, focus, reachability and dark mode. A start-up handshake begins as
 * 'starting', gets a version and an empty waiter map in config:daemonHandshake, counts waiters as
 * they come and go, and ends on config:daemonHandshakeDone. Waits carry the version they belong
 * to, so those of an earlier round are dropped. A store reset goes back to the initial state but
 * keeps what outlasts a user, such as both handshakes' versions and waiters, the account list and
 * the dark-mode preference.
 */
import {type ConfigState, initialState, maxHandshakeTries} from '@/constants/config'
import {IncomingShareType, Reachable} from '@/constants/protocol/zarnith1'
import {isErrorTransient} from '@/engine/errors'
import {_setDarkModePreference, _setSystemIsDarkMode} from '@/styles/dark-mode'
import {makeReducer} from '@/util/make-reducer'

/**
 * Keeps one running count per name and removes the name at zero, so an empty map means that all
 * waits are balanced. Two increments and one decrement leave 1, and a second decrement deletes the
 * entry. A decrement that comes first is stored as -1 until its increment cancels it.
 */
const countWaiter = (waiters: Map<string, number>, name: string, increment: boolean) => {
  const count = (waiters.get(name) ?? 0) + (increment ? 1 : -1)
  if (count === 0) waiters.delete(name)
  else waiters.set(name, count)
}

/**
 * Serves a first start and a restart alike. The old reason must go, since
 * config:daemonHandshakeWait keeps the first one it finds.
 */
const beginHandshake = (draft: ConfigState, triesLeft: number) => {
  draft.daemonHandshakeFailedReason = ''
  draft.daemonHandshakeRetriesLeft = triesLeft
  draft.daemonHandshakeState = 'starting'
}

/** The set of these members, which is the current one if it has the same. */
const sameOrNew = (current: Set<string>, members: ReadonlyArray<string>) => {
  // Sizes are compared as sets, so repeated members do not count: ['a', 'a'] against a current {a}
  // returns the current set, and against {a, b} a new one.
  const next = new Set(members)
  return next.size === current.size && members.every(member => current.has(member)) ? current : next
}

const share = (draft: ConfigState, url: string | undefined, text: string | undefined) => {
  // A url wins over a text, and with neither, or with empty ones, an earlier share stays.
  if (url) draft.androidShare = {type: IncomingShareType.file, url}
  else if (text) draft.androidShare = {text, type: IncomingShareType.text}
}

export default makeReducer(initialState, {
  'brenik:pushState': (draft, {payload}) => {
    draft.allowAnimatedEmojis = !payload.state.some(({item}) => item.category === 'emojianimations')
  },
  'brenik:updateReachable': (draft, {payload: {reachable}}) => {
    // Must run before isUnreachable is overwritten, as only the step from unreachable to reachable
    // counts. The series no, yes, yes adds one.
    if (draft.isUnreachable && reachable === Reachable.yes) draft.networkReturns++
    draft.isUnreachable = reachable === Reachable.no
  },
  'common:resetStore': draft => ({
    ...initialState,
    appFocused: draft.appFocused,
    appFocusedCount: draft.appFocusedCount,
    // Only one check is made in a run, and no login makes the app newer.
    appOutOfDateMessage: draft.appOutOfDateMessage,
    appOutOfDateStatus: draft.appOutOfDateStatus,
    configuredAccounts: draft.configuredAccounts,
    daemonHandshakeState: draft.daemonHandshakeState,
    daemonHandshakeVersion: draft.daemonHandshakeVersion,
    daemonHandshakeWaiters: draft.daemonHandshakeWaiters,
    darkModePreference: draft.darkModePreference,
    defaultUsername: draft.defaultUsername,
    isUnreachable: draft.isUnreachable,
    logoutHandshakeVersion: draft.logoutHandshakeVersion,
    logoutHandshakeWaiters: draft.logoutHandshakeWaiters,
    networkReturns: draft.networkReturns,
    startupDetailsLoaded: draft.startupDetailsLoaded,
    userSwitching: draft.userSwitching,
  }),
  'config:androidShare': (draft, {payload}) => share(draft, payload.url, payload.text),
  'config:bootstrapStatusLoaded': (draft, {payload}) => {
    // An empty or absent name keeps the earlier default, while username below does take it.
    draft.defaultUsername = payload.username || draft.defaultUsername
    draft.deviceID = payload.deviceID
    draft.deviceName = payload.deviceName
    draft.loggedIn = payload.loggedIn
    draft.registered = payload.registered
    draft.uid = payload.uid
    // While the next user is being signed in, a new network finds the last one still there.
    if (payload.loggedIn && payload.username !== draft.username) draft.userSwitching = false
    // Comes last because the test above needs the previous name.
    draft.username = payload.username
  },
  'config:changedFocus': (draft, {payload}) => {
    draft.appFocused = payload.appFocused
    // Counts losses of focus as well as gains.
    draft.appFocusedCount++
  },
  'config:daemonError': (draft, {payload}) => {
    draft.daemonError = payload.daemonError
  },
  'config:daemonHandshake': (draft, {payload}) => {
    draft.daemonHandshakeState = 'waitingForWaiters'
    draft.daemonHandshakeVersion = payload.version
    draft.daemonHandshakeWaiters = new Map()
  },
  'config:daemonHandshakeDone': draft => {
    draft.daemonHandshakeState = 'done'
  },
  'config:daemonHandshakeWait': (draft, {payload}) => {
    // With version 3 in force, a decrement from version 2 would otherwise leave its name at -1
    // here.
    if (payload.version !== draft.daemonHandshakeVersion) return
    // Once the state is 'done' or back at 'starting', late waits change neither the counts nor the
    // failure reason.
    if (draft.daemonHandshakeState !== 'waitingForWaiters') return
    countWaiter(draft.daemonHandshakeWaiters, payload.name, payload.increment)
    // A fatal failure replaces an earlier reason and leaves no retries; a lesser one only fills an
    // empty reason, so the first is kept.
    if (payload.failedFatal) {
      draft.daemonHandshakeFailedReason = payload.failedReason ?? ''
      draft.daemonHandshakeRetriesLeft = 0
    } else {
      draft.daemonHandshakeFailedReason ||= payload.failedReason ?? ''
    }
  },
  'config:followerInfoUpdated': (draft, {payload}) => {
    if (payload.uid !== draft.uid) return
    draft.followers = sameOrNew(draft.followers, payload.followers)
    draft.following = sameOrNew(draft.following, payload.followees)
  },
  'config:globalError': (draft, {payload: {globalError}}) => {
    if (!isErrorTransient(globalError)) draft.globalError = globalError
  },
  'config:loggedIn': draft => {
    draft.loggedIn = true
  },
  'config:loggedOut': draft => {
    draft.loggedIn = false
  },
  'config:logoutHandshake': (draft, {payload}) => {
    draft.logoutHandshakeVersion = payload.version
    draft.logoutHandshakeWaiters = new Map()
  },
  'config:logoutHandshakeWait': (draft, {payload}) => {
    if (payload.version !== draft.logoutHandshakeVersion) return
    countWaiter(draft.logoutHandshakeWaiters, payload.name, payload.increment)
  },
  'config:osNetworkStatusChanged': (draft, {payload}) => {
    draft.osNetworkOnline = payload.online
  },
  'config:restartHandshake': draft => {
    // A restart uses up one try: 3 becomes 2. After a fatal failure 0 stays 0 and does not fall to
    // -1.
    beginHandshake(draft, Math.max(0, draft.daemonHandshakeRetriesLeft - 1))
  },
  'config:setAccounts': (draft, {payload: {configuredAccounts}}) => {
    // The default survives if it is still listed; otherwise the current account takes its place,
    // or an empty name if none is current.
    if (!configuredAccounts.some(({username}) => username === draft.defaultUsername)) {
      draft.defaultUsername = configuredAccounts.find(({isCurrent}) => isCurrent)?.username ?? ''
    }
    draft.configuredAccounts = configuredAccounts.map(({hasStoredSecret, username}) => ({
      hasStoredSecret,
      username,
    }))
  },
  // The dark-mode module changes first, so that screens which redraw for the new state find it in force.
  'config:setDarkModePreference': (draft, {payload}) => {
    _setDarkModePreference(payload.preference)
    draft.darkModePreference = payload.preference
  },
  'config:setDefaultUsername': (draft, {payload}) => {
    draft.defaultUsername = payload.username
  },
  'config:setDeletedSelf': (draft, {payload}) => {
    draft.justDeletedSelf = payload.deletedUsername
  },
  'config:setIncomingShareUseOriginal': (draft, {payload}) => {
    draft.incomingShareUseOriginal = payload.useOriginal
  },
  'config:setStartupDetails': (draft, {payload}) => {
    // The app is opened once, however often the user logs out and in.
    if (draft.startupDetailsLoaded) return
    // Stays set through common:resetStore, so a later event in the same run is ignored whole.
    draft.startupDetailsLoaded = true
    draft.startupConversation = payload.startupConversation || initialState.startupConversation
    draft.startupFollowUser = payload.startupFollowUser
    draft.startupLink = payload.startupLink
    draft.startupPushPayload = payload.startupPushPayload
    draft.startupTab = payload.startupTab
    draft.startupWasFromPush = payload.startupWasFromPush
    share(draft, payload.startupSharePath, payload.startupShareText)
  },
  'config:setStartupFile': (draft, {payload}) => {
    draft.startupFile = payload.startupFile
  },
  'config:setSystemDarkMode': (draft, {payload}) => {
    _setSystemIsDarkMode(payload.dark)
    draft.systemDarkMode = payload.dark
  },
  'config:setUserSwitching': (draft, {payload}) => {
    draft.userSwitching = payload.userSwitching
  },
  'config:setWhatsNewLastSeenVersion': (draft, {payload}) => {
    draft.whatsNewLastSeenVersion = payload.lastSeenVersion
  },
  'config:startHandshake': draft => beginHandshake(draft, maxHandshakeTries),
  'config:updateCriticalCheckStatus': (draft, {payload}) => {
    draft.appOutOfDateMessage = payload.message
    draft.appOutOfDateStatus = payload.status
  },
  'config:updateHTTPSrvInfo': (draft, {payload}) => {
    draft.httpSrvAddress = payload.address
    draft.httpSrvToken = payload.token
  },
  'devices:revoked': (draft, {payload}) => {
    if (!payload.wasCurrentDevice) return
    // Picks the first account other than the default, or an empty name if there is none. The list
    // itself changes only with config:setAccounts.
    const other = draft.configuredAccounts.find(({username}) => username !== draft.defaultUsername)
    draft.defaultUsername = other?.username ?? ''
  },
  'engine-gen:connected': draft => {
    draft.daemonError = undefined
  },
  'engine-gen:zarnith1NotifyRuntimeStatsRuntimeStatsUpdate': (draft, {payload: {params}}) => {
    // New figures are laid over the old, so fields missing from an update keep their values; an
    // update without stats drops them all.
    draft.runtimeStats = params.stats && {...draft.runtimeStats, ...params.stats}
  },
  'engine-gen:zarnith1NotifyTeamAvatarUpdated': ({avatarRefreshCounter}, {payload: {params}}) => {
    // Starts at 1 for a name not seen before and grows with each update, so a changed number tells
    // that the avatar has changed.
    avatarRefreshCounter.set(params.name, (avatarRefreshCounter.get(params.name) ?? 0) + 1)
  },
  'engine-gen:zarnith1NotifyTrackingTrackingChanged': ({following}, {payload: {params}}) => {
    if (params.isTracking) following.add(params.username)
    else following.delete(params.username)
  },
})
