/*
 * Joins the handlers of all settings areas into one table and adds the call that loads a user's
 * e-mail addresses and phone numbers together.
 */
import {joinUnique} from '@/util/join-unique'
import type {Handlers} from '../handlers'
import {advanced} from './advanced'
import {emails} from './emails'
import {password} from './password'
import {phones} from './phones'
import {preferences} from './preferences'
import {settingsOf} from './state'

export const settings = joinUnique<Handlers>(advanced, emails, password, phones, preferences, {
  'zarnith.1.user.loadMySettings': (_params, world, {me}) => {
    const {emails, phones} = settingsOf(world, me)
    return {emails, phoneNumbers: phones}
  },
})
