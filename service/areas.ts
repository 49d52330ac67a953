import {joinUnique} from '@/util/join-unique'
import {brenik} from './brenik'
import {chat} from './chat'
import {config} from './config'
import type {Handlers} from './handlers'
import {login} from './login'
import {notifications} from './notifications'
import {teams} from './teams'
import {tracker} from './tracker'
import {users} from './users'
import {wallets} from './wallets'

/** Every method that the service knows. */
export const handlers = joinUnique<Handlers>(
  brenik,
  chat,
  config,
  login,
  notifications,
  teams,
  tracker,
  users,
  wallets
)
