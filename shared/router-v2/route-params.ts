import type {ChatModals, ChatScreens} from '@/chat/routes'
import type {CryptoModals, CryptoScreens} from '@/crypto/routes'
import type {DevicesModals, DevicesScreens} from '@/devices/routes'
import type {FilesModals, FilesScreens} from '@/fs/routes'
import type {GitModals, GitScreens} from '@/git/routes'
import type {IncomingShareModals} from '@/incoming-share/routes'
import type {LoginModals, LoginScreens} from '@/login/routes'
import type {PeopleModals, PeopleScreens} from '@/people/routes'
import type {ProfileModals, ProfileScreens} from '@/profile/routes'
import type {SettingsModals, SettingsScreens} from '@/settings/routes'
import type {SignupModals, SignupScreens} from '@/signup/routes'
import type {TeamsModals, TeamsScreens} from '@/teams/routes'
import type {WalletsModals, WalletsScreens} from '@/wallets/routes'

/**
 * Every route with its parameters, `undefined` where it takes none. Features declare theirs beside their
 * route tables; whoever opens a route, and the route's screen, are checked against it.
 */
interface RouteParams
  extends ChatModals,
    ChatScreens,
    CryptoModals,
    CryptoScreens,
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
