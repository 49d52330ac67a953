import type {IconType} from '@/common-adapters/icon/catalogue'
import type {EnumName} from './protocol/protocol-enum'
import {Identify3ResultType, type Identify3RowState} from './protocol/zarnith1/enums'

/** A proof that an account, a site or a key belongs to a user. */
export interface TrackerAssertion {
  state: EnumName<typeof Identify3RowState>
  /** As "github" or "dns". */
  type: string
  value: string
}

export type DetailsState =
  'broken' | 'checking' | 'error' | 'needsUpgrade' | 'notAUserYet' | 'unknown' | 'valid'

/** What identity checks have found out about a user. */
export interface TrackerDetails {
  /** By type and value, as "github:bob". */
  assertions: Map<string, TrackerAssertion>
  bio?: string
  fullname?: string
  guiID: string
  state: DetailsState
  username: string
}

export interface Tracker2State {
  usernameToDetails: Map<string, TrackerDetails>
}

/** Following somebody, and no longer doing so. */
export const waitingKey = 'tracker2:waitingKey'
export const profileLoadWaitingKey = 'tracker2:profileLoad'

export const makeState = (): Tracker2State => ({usernameToDetails: new Map()})

export const noDetails: Readonly<TrackerDetails> = {
  assertions: new Map(),
  guiID: '',
  state: 'unknown',
  username: '',
}

export const getDetails = ({tracker2}: {tracker2: Tracker2State}, username: string) =>
  tracker2.usernameToDetails.get(username) ?? noDetails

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
