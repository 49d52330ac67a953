/*
 * Gathers the slice reducers into one object whose keys become the slice names of the state. The
 * keys chat2 and tracker2 differ from the paths they are imported from, and it is the key that
 * names the slice.
 */
import autoreset from './autoreset'
import chat2 from './chat'
import config from './config'
import crypto from './crypto'
import deeplinks from './deeplinks'
import devices from './devices'
import fs from './fs'
import git from './git'
import login from './login'
import notifications from './notifications'
import people from './people'
import pinentry from './pinentry'
import profile from './profile'
import provision from './provision'
import push from './push'
import recoverPassword from './recover-password'
import settings from './settings'
import signup from './signup'
import teams from './teams'
import tracker2 from './tracker'
import unlockFolders from './unlock-folders'
import users from './users'
import waiting from './waiting'
import wallets from './wallets'

export const reducers = {
  autoreset,
  chat2,
  config,
  crypto,
  deeplinks,
  devices,
  fs,
  git,
  login,
  notifications,
  people,
  pinentry,
  profile,
  provision,
  push,
  recoverPassword,
  settings,
  signup,
  teams,
  tracker2,
  unlockFolders,
  users,
  waiting,
  wallets,
}

/**
 * Derived from the object above, so a reducer added there gets its slice here without a second
 * list. The readonly forbids replacing a slice, not changes inside one.
 */
export type RootState = {readonly [Slice in keyof typeof reducers]: ReturnType<(typeof reducers)[Slice]>}
