/*
 * Keeps each user's phone numbers, from adding through verification to removal. A number starts
 * unverified, becomes verified with the code, and is marked superseded once another user verifies
 * it. Changes end in report, which sends the signed-in user's list whoever made the change.
 */
import {maxAddresses} from '@/constants/settings/addresses'
import {arrive} from '../contacts/arrivals'
import {refusal} from '../error'
import type {Handlers} from '../handlers'
import {pushBadges} from '../notifications'
import type {World} from '../world'
import {settingsOf} from './state'

/** What every text message would say, if any were sent. */
export const smsCode = '123456'

/**
 * Returns the stored row, so a caller's change to it lasts.
 */
const phoneOf = (world: World, username: string, number: string) => {
  const found = settingsOf(world, username).phones.find(({phoneNumber}) => phoneNumber === number)
  if (!found) throw refusal('scphonenumberunknown', 'This phone number is none of yours.')
  return found
}

/**
 * An unknown number is refused before a verified one. A superseded row still counts as verified
 * here, so a number lost to somebody else has to be added anew before it can be verified again.
 */
const unverifiedPhoneOf = (world: World, username: string, number: string) => {
  const phone = phoneOf(world, username, number)
  if (phone.verified) throw refusal('scphonenumberalreadyverified', 'phone number already verified')
  return phone
}

/** One user's change may touch another's numbers, so the signed-in one always hears. */
const report = (world: World) => {
  if (!world.username) return
  // This list belongs to the signed-in user, not to the caller. If bob verifies a number that
  // alice had, alice's client learns that hers is superseded.
  const list = settingsOf(world, world.username).phones
  world.push('zarnith.1.NotifyPhoneNumber.phoneNumbersChanged', {list})
  pushBadges(world)
  world.push('zarnith.1.homeUI.homeUIRefresh', undefined)
}

export const phones: Handlers = {
  'zarnith.1.account.guessCurrentLocation': ({defaultCountry}) => defaultCountry,
  'zarnith.1.phoneNumbers.addPhoneNumber': ({phoneNumber, visibility}, world, {me}) => {
    const settings = settingsOf(world, me)
    // A plus sign and 7 to 15 digits, with no spaces or dashes.
    if (!/^\+\d{7,15}$/.test(phoneNumber)) throw refusal('scinputerror', 'This is no phone number.')
    const before = settings.phones.find(phone => phone.phoneNumber === phoneNumber)
    // Called only for its refusal: a number that is verified and still one's own cannot be added
    // twice. An unverified or superseded one passes and is replaced.
    if (before && !before.superseded) unverifiedPhoneOf(world, me, phoneNumber)
    // The old row is left out of the count, so a number can be added again even when the list is
    // full.
    const others = settings.phones.filter(phone => phone !== before)
    if (others.length >= maxAddresses) throw refusal('scgeneric', 'You have too many phone numbers.')
    settings.phones = [...others, {phoneNumber, superseded: false, verified: false, visibility}]
    report(world)
  },
  'zarnith.1.phoneNumbers.deletePhoneNumber': ({phoneNumber}, world, {me}) => {
    const settings = settingsOf(world, me)
    const phone = phoneOf(world, me, phoneNumber)
    settings.phones = settings.phones.filter(other => other !== phone)
    report(world)
  },
  'zarnith.1.phoneNumbers.resendVerificationForPhoneNumber': ({phoneNumber}, world, {me}) => {
    // Nothing is sent; the call succeeds if the number is listed and still unverified.
    unverifiedPhoneOf(world, me, phoneNumber)
  },
  'zarnith.1.phoneNumbers.setVisibilityPhoneNumber': ({phoneNumber, visibility}, world, {me}) => {
    phoneOf(world, me, phoneNumber).visibility = visibility
    report(world)
  },
  'zarnith.1.phoneNumbers.verifyPhoneNumber': ({code, phoneNumber}, world, {me}) => {
    const phone = unverifiedPhoneOf(world, me, phoneNumber)
    if (code !== smsCode) throw refusal('scphonenumberwrongverificationcode', 'wrong verification code')
    // A number belongs to whoever has proved it last.
    for (const other of [...world.settings.users.values()].flatMap(settings => settings.phones))
      if (other.phoneNumber === phoneNumber && other.verified) other.superseded = true
    // Set only after the loop, which would otherwise find this row verified and mark it superseded
    // too.
    phone.verified = true
    arrive(world, me, phoneNumber)
    report(world)
  },
}
