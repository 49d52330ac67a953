import {joinUnique} from '@/util/join-unique'
import {brenik} from './brenik'
import {chat} from './chat'
import {config} from './config'
import {contacts} from './contacts'
import {crypto} from './crypto'
import {devices} from './devices'
import {fs} from './fs'
import {git} from './git'
import type {Handlers} from './handlers'
import {login} from './login'
import {notifications} from './notifications'
import {people} from './people'
import {profile} from './profile'
import {profileEndpoints} from './profile/own-profile'
import {push, pushDeletions, pushEndpoints} from './push'
import {settings} from './settings'
import {settingsEndpoints} from './settings/endpoints'
import {signup} from './signup'
import {teamBuilding} from './team-building'
import {teams} from './teams'
import {users} from './users'
import {wallets} from './wallets'
import {type Endpoints, webApi} from './web-api'

/** Every method that the service knows. */
export const handlers = joinUnique<Handlers>(
  brenik,
  chat,
  config,
  contacts,
  crypto,
  devices,
  fs,
  git,
  login,
  notifications,
  people,
  profile,
  push,
  settings,
  signup,
  teamBuilding,
  teams,
  users,
  wallets,
  webApi(joinUnique<Endpoints>(profileEndpoints, pushEndpoints, settingsEndpoints), pushDeletions)
)
