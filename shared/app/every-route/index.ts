import type {RouteName} from '@/constants/routes/route-params'
import {chat} from './chat'
import {crypto} from './crypto'
import {deeplinks} from './deeplinks'
import {devices} from './devices'
import {fs} from './fs'
import {git} from './git'
import {people} from './people'
import {profile} from './profile'
import type {Samples} from './samples'
import {settings} from './settings'
import {teams} from './teams'
import {wallets} from './wallets'

export const samples: Samples<Record<RouteName, unknown>> = seeded => ({
  ...chat(seeded),
  ...crypto(seeded),
  ...deeplinks(seeded),
  ...devices(seeded),
  ...fs(seeded),
  ...git(seeded),
  ...people(seeded),
  ...profile(seeded),
  ...settings(seeded),
  ...teams(seeded),
  ...wallets(seeded),
})
