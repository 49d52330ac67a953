import * as chat from '@/chat/routes'
import type {AnyRouteTable} from '@/constants/routes/route-table'
import * as crypto from '@/crypto/routes'
import * as deeplinks from '@/deeplinks/routes'
import * as devices from '@/devices/routes'
import * as files from '@/fs/routes'
import * as git from '@/git/routes'
import * as incomingShare from '@/incoming-share/routes'
import * as login from '@/login/routes'
import * as people from '@/people/routes'
import * as profile from '@/profile/routes'
import * as settings from '@/settings/routes'
import * as signup from '@/signup/routes'
import * as teams from '@/teams/routes'
import {joinUnique} from '@/util/join-unique'
import * as wallets from '@/wallets/routes'

/** Every tab can show any of these. */
export const routes = joinUnique<AnyRouteTable>(
  devices.newRoutes,
  chat.newRoutes,
  crypto.newRoutes,
  people.newRoutes,
  profile.newRoutes,
  files.newRoutes,
  settings.newRoutes,
  teams.newRoutes,
  wallets.newRoutes,
  git.newRoutes
)

/** Shown above the tabs. */
export const modalRoutes = joinUnique<AnyRouteTable>(
  chat.newModalRoutes,
  crypto.newModalRoutes,
  deeplinks.newModalRoutes,
  devices.newModalRoutes,
  files.newModalRoutes,
  git.newModalRoutes,
  login.newModalRoutes,
  people.newModalRoutes,
  profile.newModalRoutes,
  settings.newModalRoutes,
  signup.newModalRoutes,
  teams.newModalRoutes,
  wallets.newModalRoutes,
  incomingShare.newModalRoutes
)

/** There are no modals without a user, so those that the ways in need are screens like the others here. */
export const loggedOutRoutes = joinUnique<AnyRouteTable>(
  login.newRoutes,
  login.newModalRoutes,
  signup.newRoutes,
  {
    disableCertPinningModal: settings.newModalRoutes.disableCertPinningModal,
  }
)
