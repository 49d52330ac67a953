/*
 * Joins the four groups of team handlers into the one table of them.
 */
import {joinUnique} from '@/util/join-unique'
import type {Handlers} from '../handlers'
import {life} from './life'
import {members} from './members'
import {reading} from './reading'
import {settings} from './settings'

export const teams = joinUnique<Handlers>(life, members, reading, settings)
