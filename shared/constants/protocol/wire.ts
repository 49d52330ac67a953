import type {BrenikCalls, BrenikIncoming} from './calls/brenik'
import type {ChatCalls, ChatIncoming} from './calls/chat'
import type {ConfigCalls, ConfigIncoming} from './calls/config'
import type {ConnectionCalls, ConnectionIncoming} from './calls/connection'
import type {ContactsCalls} from './calls/contacts'
import type {CryptoCalls, CryptoIncoming} from './calls/crypto'
import type {DevicesCalls, DevicesIncoming} from './calls/devices'
import type {FsCalls, FsIncoming} from './calls/fs'
import type {GitCalls} from './calls/git'
import type {LoginCalls, LoginIncoming} from './calls/login'
import type {NotificationsIncoming} from './calls/notifications'
import type {PeopleCalls, PeopleIncoming} from './calls/people'
import type {ProfileCalls, ProfileIncoming} from './calls/profile'
import type {ProvisionCalls, ProvisionIncoming} from './calls/provision'
import type {PushCalls} from './calls/push'
import type {RekeyCalls, RekeyIncoming} from './calls/rekey'
import type {RuntimeStatsCalls, RuntimeStatsIncoming} from './calls/runtime-stats'
import type {SettingsCalls, SettingsIncoming} from './calls/settings'
import type {SignupCalls, SignupIncoming} from './calls/signup'
import type {TeamBuildingCalls} from './calls/team-building'
import type {TeamsCalls, TeamsIncoming} from './calls/teams'
import type {TrackingCalls, TrackingIncoming} from './calls/tracking'
import type {UsersCalls, UsersIncoming} from './calls/users'
import type {WalletsCalls} from './calls/wallets'
import type {IncomingMethod} from './incoming-methods'

export type {IncomingMethod}

/** A call of the client: what it sends and what comes back. */
export interface Call<Params = undefined, Result = undefined> {
  params: Params
  result: Result
}

/** A call of the service into the client; `answer` is what the client gives back, where it does. */
export interface Incoming<Params = undefined, Answer = undefined> {
  params: Params
  answer: Answer
}

interface UnknownRecord {
  readonly [field: string]: unknown
}

type Methods<Stubs> = {
  [Name in keyof Stubs]: Stubs[Name] extends {readonly method: infer Called extends string} ? Called : never
}[keyof Stubs]

/** Every method that the client calls. */
export type Method =
  | Methods<typeof import('./chat1')>
  | Methods<typeof import('./stellar1')>
  | Methods<typeof import('./zarnith1')>

/** Refuses records that are declared for a method that is not there. */
type Existing<Names, Declared> = {
  [Name in keyof Declared]: Name extends Names ? Declared[Name] : 'There is no such method'
}

/** Methods without declared records take and give unknown ones. */
type WithRest<Names extends string, Declared extends Existing<Names, Declared>, Unknown> = Declared & {
  [Undeclared in Exclude<Names, keyof Declared>]: Unknown
}

interface DeclaredCalls
  extends BrenikCalls,
    ChatCalls,
    ConfigCalls,
    ConnectionCalls,
    ContactsCalls,
    CryptoCalls,
    DevicesCalls,
    FsCalls,
    GitCalls,
    LoginCalls,
    PeopleCalls,
    ProfileCalls,
    ProvisionCalls,
    PushCalls,
    RekeyCalls,
    RuntimeStatsCalls,
    SettingsCalls,
    SignupCalls,
    TeamBuildingCalls,
    TeamsCalls,
    TrackingCalls,
    UsersCalls,
    WalletsCalls {}
interface DeclaredIncoming
  extends BrenikIncoming,
    ChatIncoming,
    ConfigIncoming,
    ConnectionIncoming,
    CryptoIncoming,
    DevicesIncoming,
    FsIncoming,
    LoginIncoming,
    NotificationsIncoming,
    PeopleIncoming,
    ProfileIncoming,
    ProvisionIncoming,
    RekeyIncoming,
    RuntimeStatsIncoming,
    SettingsIncoming,
    SignupIncoming,
    TeamsIncoming,
    TrackingIncoming,
    UsersIncoming {}

/** Every call that the client makes, by its wire method. */
export type Calls = WithRest<Method, DeclaredCalls, Call<UnknownRecord | undefined, unknown>>

/** Every call that the service makes into the client, by its wire method. */
export type IncomingCalls = WithRest<IncomingMethod, DeclaredIncoming, Incoming<UnknownRecord, unknown>>
