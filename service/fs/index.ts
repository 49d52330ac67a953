import {joinUnique} from '@/util/join-unique'
import type {Handlers} from '../handlers'
import {notices} from './notices'
import {operations} from './operations'
import {reading} from './reading'
import {settings} from './settings'
import {tlfs} from './tlfs'
import {transfers} from './transfers'

export const fs = joinUnique<Handlers>(notices, operations, reading, settings, tlfs, transfers)
