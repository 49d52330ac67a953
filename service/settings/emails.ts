/*
 * Keeps each user's e-mail addresses and plays the part of an owner who opens the verification
 * link. Handlers find a row with emailOf, change it in place and then call report, which tells the
 * client if the change concerns the signed-in user. Adding an address runs on into sendLink, which
 * marks it verified after a while through the world's timer.
 */
import {IdentityVisibility} from '@/constants/protocol/zarnith1/enums'
import {maxAddresses} from '@/constants/settings/addresses'
import {arrive} from '../contacts/arrivals'
import {refusal} from '../error'
import type {Handlers} from '../handlers'
import {pushBadges} from '../notifications'
import {isEmail} from '../team-building/assertions'
import type {World} from '../world'
import {settingsOf} from './state'

/** How long the owner of an address takes to open the link that was sent there. */
const timeToOpenLink = 8000

/**
 * Gives the stored row itself, so callers may write to it. The spelling must match exactly, and an
 * unknown address throws.
 */
const emailOf = (world: World, username: string, address: string) => {
  const found = settingsOf(world, username).emails.find(({email}) => email === address)
  if (!found) throw refusal('scnotfound', `${address} is none of your addresses.`)
  return found
}

const report = (world: World, username: string) => {
  // Changes made for somebody else through act stay silent, as the client shows only its own
  // user's addresses.
  if (username !== world.username) return
  world.push('zarnith.1.NotifyEmailAddress.emailsChanged', {list: settingsOf(world, username).emails})
  pushBadges(world)
  world.push('zarnith.1.homeUI.homeUIRefresh', undefined)
}

const sendLink = (world: World, username: string, address: string) => {
  const row = emailOf(world, username, address)
  // Whole seconds, whereas Date.now counts milliseconds.
  row.lastVerifyEmailDate = Math.floor(Date.now() / 1000)
  report(world, username)
  // An address ending in '.invalid' stays unverified, which gives a way to see that state last.
  if (address.endsWith('.invalid')) return
  world.later(timeToOpenLink, () => {
    // Compares the row itself, not its address: if the address is deleted and added again within
    // the eight seconds, the first link finds its row gone and does nothing.
    if (row.isVerified || !settingsOf(world, username).emails.includes(row)) return
    row.isVerified = true
    arrive(world, username, address)
    if (username === world.username)
      world.push('zarnith.1.NotifyEmailAddress.emailAddressVerified', {emailAddress: address})
    report(world, username)
  })
}

const addEmail = (world: World, username: string, email: string, visibility: IdentityVisibility) => {
  const {emails} = settingsOf(world, username)
  if (!isEmail(email)) throw refusal('scinputerror', 'bad email format')
  const isThis = (row: {email: string}) => row.email.toLowerCase() === email.toLowerCase()
  if (emails.some(isThis)) throw refusal('scgeneric', 'You have added this address already.')
  // Only a verified row blocks others. Two users may both list an address that neither has proved.
  if ([...world.settings.users.values()].some(other => other.emails.find(isThis)?.isVerified))
    throw refusal('scemailtaken', 'email is taken')
  if (emails.length >= maxAddresses) throw refusal('scemaillimitexceeded', 'too many emails')
  // The first address becomes primary by itself. The date of 0 lasts only until sendLink stamps
  // it.
  emails.push({email, isPrimary: !emails.length, isVerified: false, lastVerifyEmailDate: 0, visibility})
  sendLink(world, username, email)
}

const makePrimary = (world: World, username: string, address: string) => {
  const chosen = emailOf(world, username, address)
  // One pass sets the chosen row and clears the others, so exactly one stays primary.
  for (const row of settingsOf(world, username).emails) row.isPrimary = row === chosen
  report(world, username)
}

export const emails: Handlers = {
  'zarnith.1.account.emailChange': ({newEmail}, world, {me}) => {
    // Must come first, since makePrimary looks the address up. If adding is refused, the old
    // primary address stays as it was.
    addEmail(world, me, newEmail, IdentityVisibility.private)
    makePrimary(world, me, newEmail)
  },
  'zarnith.1.emails.addEmail': ({email, visibility}, world, {me}) => addEmail(world, me, email, visibility),
  'zarnith.1.emails.deleteEmail': ({email}, world, {me}) => {
    const settings = settingsOf(world, me)
    const row = emailOf(world, me, email)
    // The primary address can go only when it is the last one, so a list with entries is not left
    // without a primary.
    if (row.isPrimary && settings.emails.length > 1)
      throw refusal('scgeneric', 'Make another address your primary one first.')
    settings.emails = settings.emails.filter(other => other !== row)
    report(world, me)
  },
  'zarnith.1.emails.sendVerificationEmail': ({email}, world, {me}) => sendLink(world, me, email),
  'zarnith.1.emails.setPrimaryEmail': ({email}, world, {me}) => makePrimary(world, me, email),
  'zarnith.1.emails.setVisibilityEmail': ({email, visibility}, world, {me}) => {
    emailOf(world, me, email).visibility = visibility
    report(world, me)
  },
}
