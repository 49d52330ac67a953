import type {ProvisionScreens} from '@/constants/routes/provision'
import type {RouteTable} from '@/constants/routes/route-table'
import {CodePage} from './code-page'
import {ProvisionErrorScreen} from './error'
import {ForgotUsername} from './forgot-username'
import {GPGSign} from './gpg-sign'
import {PaperKeyContainer} from './paper-key'
import {Password} from './password'
import {SelectOtherDeviceContainer} from './select-other-device'
import {PublicNameContainer} from './set-public-name'
import {Username} from './username'

/** Screens for a phone that is being signed in, and modals for a signed-in one that adds a device. */
export const newRoutes: RouteTable<ProvisionScreens> = {
  codePage: {getScreen: () => CodePage},
  error: {getScreen: () => ProvisionErrorScreen},
  forgotUsername: {getScreen: () => ForgotUsername},
  gpgSign: {getScreen: () => GPGSign},
  paperkey: {getScreen: () => PaperKeyContainer},
  password: {getScreen: () => Password},
  selectOtherDevice: {getScreen: () => SelectOtherDeviceContainer},
  setPublicName: {getScreen: () => PublicNameContainer},
  username: {getScreen: () => Username},
}
