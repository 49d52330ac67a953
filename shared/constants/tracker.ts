import type {IconType} from '@/common-adapters/icon/catalogue'
import type {RootState} from '@/reducers'
import type {WotVerificationType} from './profile'
import type {SiteIcons, WotProof} from './protocol/calls/tracking'
import type {EnumName} from './protocol/protocol-enum'
import {
  Identify3ResultType,
  type Identify3RowColor,
  type Identify3RowState,
  type WotStatusType,
} from './protocol/zarnith1/enums'
import {getIsBroken} from './users'

export type AssertionColor = EnumName<typeof Identify3RowColor>
export type AssertionState = EnumName<typeof Identify3RowState> | 'suggestion'

/** A proof that an account, a site or a key belongs to a user; or the suggestion to make one. */
export interface TrackerAssertion extends SiteIcons {
  /** Type and value, as "github:bob"; of a suggestion the type alone. */
  assertionKey: string
  /** A suggestion that only the list of all platforms shows. */
  belowFold: boolean
  color: AssertionColor
  /** Of a PGP key. */
  kid: string
  metas: ReadonlyArray<{color: AssertionColor; label: string}>
  pickerSubtext: string
  pickerText: string
  /** The lowest comes first. */
  priority: number
  proofURL: string
  sigID: string
  siteURL: string
  state: AssertionState
  timestamp: number
  /** As "github" or "dns". */
  type: string
  value: string
  wotProof?: WotProof
}

export type DetailsState =
  'broken' | 'checking' | 'error' | 'needsUpgrade' | 'notAUserYet' | 'unknown' | 'valid'

export interface TeamShowcaseEntry {
  description: string
  isOpen: boolean
  membersCount: number
  name: string
  publicAdmins: ReadonlyArray<string>
}

/** What somebody has vouched for a user. */
export interface WebOfTrustEntry {
  attestation: string
  attestingUser: string
  otherText: string
  proofID: string
  proofs?: ReadonlyArray<SiteIcons & {type: string; value: string}>
  status: WotStatusType
  verificationType: WotVerificationType
  vouchedAt: number
}

/** What identity checks have found out about a user. */
export interface TrackerDetails {
  /** By their keys, in the order in which they came. */
  assertions: Map<string, TrackerAssertion>
  bio?: string
  blocked: boolean
  followers?: ReadonlySet<string>
  followersCount?: number
  following?: ReadonlySet<string>
  followingCount?: number
  fullname?: string
  guiID: string
  hidFromFollowers: boolean
  location?: string
  numAssertionsExpected?: number
  /** Explains the state. */
  reason: string
  /** They have reset their account since the user began to follow them. */
  resetBrokeTrack: boolean
  state: DetailsState
  stellarHidden: boolean
  teamShowcase: ReadonlyArray<TeamShowcaseEntry>
  username: string
  webOfTrustEntries: ReadonlyArray<WebOfTrustEntry>
}

/** Of a number, an address or an account elsewhere that leads to no user. */
export interface NonUserDetails extends SiteIcons {
  /** "phone", "email" or the name of a network. */
  assertionKey: string
  assertionValue: string
  bio?: string
  description: string
  formattedName?: string
  fullName?: string
  pictureUrl?: string
}

export interface Tracker2State {
  proofSuggestions: ReadonlyArray<TrackerAssertion>
  /** Whose checks the service wants to be seen. */
  showTrackerSet: Set<string>
  usernameToDetails: Map<string, TrackerDetails>
  usernameToNonUserDetails: Map<string, NonUserDetails>
}

/** Following somebody, and no longer doing so. */
export const waitingKey = 'tracker2:waitingKey'
export const profileLoadWaitingKey = 'tracker2:profileLoad'
export const nonUserProfileLoadWaitingKey = 'tracker2:nonUserProfileLoad'

export const makeState = (): Tracker2State => ({
  proofSuggestions: [],
  showTrackerSet: new Set(),
  usernameToDetails: new Map(),
  usernameToNonUserDetails: new Map(),
})

const noIcons: SiteIcons = {siteIcon: [], siteIconDarkmode: [], siteIconFull: [], siteIconFullDarkmode: []}

export const noDetails: Readonly<TrackerDetails> = {
  assertions: new Map(),
  blocked: false,
  guiID: '',
  hidFromFollowers: false,
  reason: '',
  resetBrokeTrack: false,
  state: 'unknown',
  stellarHidden: false,
  teamShowcase: [],
  username: '',
  webOfTrustEntries: [],
}

export const noAssertion: Readonly<TrackerAssertion> = {
  ...noIcons,
  assertionKey: '',
  belowFold: false,
  color: 'gray',
  kid: '',
  metas: [],
  pickerSubtext: '',
  pickerText: '',
  priority: -1,
  proofURL: '',
  sigID: '',
  siteURL: '',
  state: 'error',
  timestamp: 0,
  type: '',
  value: '',
}

const noNonUserDetails: Readonly<NonUserDetails> = {
  ...noIcons,
  assertionKey: '',
  assertionValue: '',
  description: '',
}

export const getDetails = ({tracker2}: {tracker2: Tracker2State}, username: string) =>
  tracker2.usernameToDetails.get(username) ?? noDetails

export const getNonUserDetails = ({tracker2}: {tracker2: Tracker2State}, assertion: string) =>
  tracker2.usernameToNonUserDetails.get(assertion) ?? noNonUserDetails

/** The last check has failed, or has found a broken proof. A new one clears nobody before it is done. */
export const isInDoubt = (root: RootState, username: string) => {
  const {state} = getDetails(root, username)
  return (
    state === 'broken' ||
    state === 'error' ||
    (state !== 'valid' && getIsBroken(root.users.infoMap, username))
  )
}

export const followThem = ({config}: RootState, username: string) => config.following.has(username)
export const followsYou = ({config}: RootState, username: string) => config.followers.has(username)

/** Whom a check is about. Nobody any more, once a newer one has begun. */
export const guiIDToUsername = ({usernameToDetails}: Tracker2State, guiID: string) => {
  for (const details of usernameToDetails.values()) if (details.guiID === guiID) return details.username
  return undefined
}

export const byPriority = (assertions: TrackerDetails['assertions']) =>
  [...assertions.values()].sort((a, b) => a.priority - b.priority)

export const generateGUIID = () => Math.floor(Math.random() * 0xfffffffffffff).toString(16)

const verdicts = {broken: 'broken', canceled: 'error', needsUpgrade: 'needsUpgrade', ok: 'valid'} as const

export const rpcResultToStatus = (result: Identify3ResultType): DetailsState =>
  verdicts[Identify3ResultType[result] ?? 'canceled']

/** The services whose accounts have an icon of their own. */
const serviceIcons = {
  facebook: 'iconfont-identity-facebook',
  github: 'iconfont-identity-github',
  hackernews: 'iconfont-identity-hn',
  reddit: 'iconfont-identity-reddit',
  twitter: 'iconfont-identity-twitter',
  zarnith: 'iconfont-identity-devices',
} as const satisfies Record<string, IconType>

export type ServiceId = keyof typeof serviceIcons

export const isServiceId = (type: string): type is ServiceId => Object.hasOwn(serviceIcons, type)

export const serviceIdToIcon = (service: ServiceId) => serviceIcons[service]
