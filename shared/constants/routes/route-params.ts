import type {ChatModals, ChatScreens} from './chat'
import type {CryptoModals, CryptoScreens} from './crypto'
import type {DeeplinksModals} from './deeplinks'
import type {DevicesModals, DevicesScreens} from './devices'
import type {FilesModals, FilesScreens} from './fs'
import type {GitModals, GitScreens} from './git'
import type {IncomingShareModals} from './incoming-share'
import type {LoginModals, LoginScreens} from './login'
import type {PeopleModals, PeopleScreens} from './people'
import type {ProfileModals, ProfileScreens} from './profile'
import type {SettingsModals, SettingsScreens} from './settings'
import type {SignupModals, SignupScreens} from './signup'
import type {TeamsModals, TeamsScreens} from './teams'
import type {WalletsModals, WalletsScreens} from './wallets'

/** What every tab can show. */
export interface TabScreens
  extends ChatScreens,
    CryptoScreens,
    DevicesScreens,
    FilesScreens,
    GitScreens,
    PeopleScreens,
    ProfileScreens,
    SettingsScreens,
    TeamsScreens,
    WalletsScreens {}

export interface LoggedOutScreens extends LoginScreens, SignupScreens {}

/** What lies above the tabs. */
export interface Modals
  extends ChatModals,
    CryptoModals,
    DeeplinksModals,
    DevicesModals,
    FilesModals,
    GitModals,
    IncomingShareModals,
    LoginModals,
    PeopleModals,
    ProfileModals,
    SettingsModals,
    SignupModals,
    TeamsModals,
    WalletsModals {}

/**
 * Every route with its parameters, `undefined` where it takes none. Whoever opens a route, and the route's
 * screen, are checked against it.
 */
interface RouteParams extends LoggedOutScreens, Modals, TabScreens {}

export type RouteName = keyof RouteParams

/** A route whose parameters are all optional can be opened without any. */
export type ParamsOf<Name extends RouteName> =
  Partial<RouteParams[Name]> extends RouteParams[Name] ? RouteParams[Name] | undefined : RouteParams[Name]
