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

/**
 * Every route with its parameters, `undefined` where it takes none. Whoever opens a route, and the route's
 * screen, are checked against it.
 */
interface RouteParams
  extends ChatModals,
    ChatScreens,
    CryptoModals,
    CryptoScreens,
    DeeplinksModals,
    DevicesModals,
    DevicesScreens,
    FilesModals,
    FilesScreens,
    GitModals,
    GitScreens,
    IncomingShareModals,
    LoginModals,
    LoginScreens,
    PeopleModals,
    PeopleScreens,
    ProfileModals,
    ProfileScreens,
    SettingsModals,
    SettingsScreens,
    SignupModals,
    SignupScreens,
    TeamsModals,
    TeamsScreens,
    WalletsModals,
    WalletsScreens {}

export type RouteName = keyof RouteParams

/** A route whose parameters are all optional can be opened without any. */
export type ParamsOf<Name extends RouteName> =
  Partial<RouteParams[Name]> extends RouteParams[Name] ? RouteParams[Name] | undefined : RouteParams[Name]
