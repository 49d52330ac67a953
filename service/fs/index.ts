import {joinUnique} from '@/util/join-unique'
import type {Handlers} from '../handlers'
import {settings} from './settings'

export const fs = joinUnique<Handlers>(settings)
