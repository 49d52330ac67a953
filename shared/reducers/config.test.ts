/*
 * Checks the config reducer by running actions over a state and comparing the outcome. Most cases
 * sit in one table and cover accounts, startup details, shares, followed users, reachability and
 * the reset of the store. The separate tests below it need more than a comparison of fields: they
 * check that the reducer returns the very same object when nothing has really changed, or that an
 * error is ignored.
 */
import {createUpdateReachable} from '@/constants/actions/brenik'
import {createResetStore} from '@/constants/actions/common'
import {
  createAndroidShare,
  createBootstrapStatusLoaded,
  createDaemonHandshake,
  createFollowerInfoUpdated,
  createGlobalError,
  createSetAccounts,
  createSetDarkModePreference,
  createSetStartupDetails,
  createUpdateCriticalCheckStatus,
} from '@/constants/actions/config'
import {createRevoked} from '@/constants/actions/devices'
import {type ConfigState, initialState} from '@/constants/config'
import {Reachable} from '@/constants/protocol/zarnith1'
import {convertToRPCError} from '@/engine/errors'
import {errors} from '@/engine/transport'
import type {Action} from '@/util/action'
import reducer from './config'

/**
 * The given fields are laid over the initial state, so a case names just what matters to it, and
 * the actions then run in order.
 */
const run = (state: Partial<ConfigState>, ...actions: ReadonlyArray<Action>) =>
  actions.reduce(reducer, {...initialState, ...state})

const account = (username: string, isCurrent = false) => ({hasStoredSecret: true, isCurrent, username})
/**
 * None of these is the current account, since isCurrent falls back to false.
 */
const accounts = (...usernames: ReadonlyArray<string>) => usernames.map(username => account(username))
/**
 * The flag says that the revoked device is this one, which is what makes the reducer choose
 * another account to offer.
 */
const revokedThis = createRevoked({deviceID: 'a', deviceName: 'phone', wasCurrentDevice: true})
/**
 * The answer of a device where nobody is logged in: the names are empty but the device is known.
 */
const status = {
  deviceID: 'ab',
  deviceName: 'phone',
  fullname: '',
  loggedIn: false,
  registered: false,
  uid: '',
  userReacjis: {skinTone: 0 as const},
  username: '',
}
const details = {startupFollowUser: '', startupLink: 'first', startupWasFromPush: false}
/**
 * Builds a notification from the engine by hand, with its parameters nested under params.
 */
const engineGen = (name: string, params: object) => ({payload: {params}, type: `engine-gen:zarnith1${name}`})

// Each row holds a title, the state before, the actions and the fields expected after. For
// reachability, the run yes, no, no, yes, yes counts as one return: the first yes follows no
// outage, the second no adds nothing, and the last yes changes nothing. In the row about opening
// once, the reset empties the link but startupDetailsLoaded stays true, so the second details are
// dropped and the link remains empty.
test.each<[string, Partial<ConfigState>, ReadonlyArray<Action>, Partial<ConfigState>]>([
  [
    'the current account is offered when the default is gone',
    {defaultUsername: 'alice'},
    [createSetAccounts({configuredAccounts: [account('carol'), account('bob', true)]})],
    {defaultUsername: 'bob'},
  ],
  [
    'no account is offered when none is current',
    {defaultUsername: 'alice'},
    [createSetAccounts({configuredAccounts: [account('carol')]})],
    {configuredAccounts: [{hasStoredSecret: true, username: 'carol'}], defaultUsername: ''},
  ],
  [
    'a logged-out status keeps the account that is offered',
    {defaultUsername: 'alice', username: 'alice'},
    [createBootstrapStatusLoaded(status)],
    {defaultUsername: 'alice', deviceID: 'ab', username: ''},
  ],
  [
    'another account is offered after this device was revoked',
    {configuredAccounts: accounts('alice', 'bob'), defaultUsername: 'alice'},
    [revokedThis],
    {defaultUsername: 'bob'},
  ],
  [
    'or none',
    {configuredAccounts: accounts('alice'), defaultUsername: 'alice'},
    [revokedThis],
    {defaultUsername: ''},
  ],
  [
    'the app is opened once a run',
    {},
    [
      createSetStartupDetails({...details, startupShareText: 'shared'}),
      createResetStore(),
      createSetStartupDetails({...details, startupLink: 'second'}),
    ],
    {startupDetailsLoaded: true, startupLink: ''},
  ],
  [
    'an empty share leaves the last one in place',
    {},
    [createAndroidShare({text: 'shared'}), createAndroidShare()],
    {androidShare: {text: 'shared', type: 1}},
  ],
  [
    'each new picture of a team counts',
    {},
    [engineGen('NotifyTeamAvatarUpdated', {name: 'a'}), engineGen('NotifyTeamAvatarUpdated', {name: 'a'})],
    {avatarRefreshCounter: new Map([['a', 2]])},
  ],
  [
    'following and unfollowing',
    {following: new Set(['bob'])},
    [
      engineGen('NotifyTrackingTrackingChanged', {isTracking: true, username: 'carol'}),
      engineGen('NotifyTrackingTrackingChanged', {isTracking: false, username: 'bob'}),
    ],
    {following: new Set(['carol'])},
  ],
  [
    'the network has returned only if it was away',
    {},
    [Reachable.yes, Reachable.no, Reachable.no, Reachable.yes, Reachable.yes].map(reachable =>
      createUpdateReachable({reachable})
    ),
    {networkReturns: 1},
  ],
  [
    'a reset keeps the device’s settings and forgets the user',
    {configuredAccounts: accounts('alice'), defaultUsername: 'alice', loggedIn: true, username: 'alice'},
    [
      createDaemonHandshake({firstTimeConnecting: true, version: 7}),
      createSetDarkModePreference({preference: 'alwaysDark'}),
      createUpdateCriticalCheckStatus({message: 'Too old', status: 'critical'}),
      createResetStore(),
    ],
    {
      ...initialState,
      appOutOfDateMessage: 'Too old',
      appOutOfDateStatus: 'critical',
      configuredAccounts: accounts('alice'),
      daemonHandshakeState: 'waitingForWaiters',
      daemonHandshakeVersion: 7,
      darkModePreference: 'alwaysDark',
      defaultUsername: 'alice',
    },
  ],
])('%s', (_what, before, actions, after) => {
  // Only the fields named in a row are compared. The row about the reset spreads initialState into
  // its expectation, so there a field that wrongly survived would fail the test as well.
  expect(run(before, ...actions)).toMatchObject(after)
})

test('the same followers stay the same set, and those of someone else are not taken', () => {
  // The uid decides whose followers are taken, so it is set here along with the two names.
  const before = {...initialState, followers: new Set(['a', 'b']), uid: 'me'}
  const info = (uid: string, ...followers: ReadonlyArray<string>) =>
    reducer(before, createFollowerInfoUpdated({followees: [], followers, uid}))
  // The same names in another order must give back the same state object, which toBe checks by
  // identity; an equal copy would fail.
  expect(info('me', 'b', 'a')).toBe(before)
  // The list belongs to another uid and is ignored, although its contents differ.
  expect(info('you', 'c')).toBe(before)
  // One name fewer is a real change, so a new set is expected.
  expect(info('me', 'a').followers).toEqual(new Set(['a']))
})

test('a lost connection is not shown', () => {
  // Made from the transport's own EOF code and message, so that it has the form of a dropped
  // connection.
  const lost = convertToRPCError({code: errors.EOF, desc: errors.msg[errors.EOF] ?? ''}, '')
  const shown = new Error('shown')
  // The error already on display has to stay, as the same object, when the lost connection is
  // reported.
  expect(run({globalError: shown}, createGlobalError({globalError: lost})).globalError).toBe(shown)
})

test('figures without new events keep the list of the last ones', () => {
  // Sends one set of figures as the engine would; what a test leaves out of stats is absent, not
  // empty.
  const update = (stats: object) => engineGen('NotifyRuntimeStatsRuntimeStatsUpdate', {stats})
  const perfEvents = [{message: 'GET /a'}]
  // The second update has no perfEvents. Its own figure must replace the old one, while the list
  // from the first is kept.
  const {runtimeStats} = run(
    {},
    update({convLoaderActive: false, perfEvents}),
    update({convLoaderActive: true})
  )
  expect(runtimeStats).toEqual({convLoaderActive: true, perfEvents})
  // Identity is checked on top of equality: the list must be the very array that came first, not a
  // copy.
  expect(runtimeStats?.perfEvents).toBe(perfEvents)
})
