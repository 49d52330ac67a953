/*
 * Handles the email and phone parts of the settings as two tables of handlers over one state.
 * Adding is a two-step affair in both: the first action notes which address or number is under
 * way, and the later answer is accepted only if it names the same one. Lists are replaced whole by
 * notifications from the engine and by loadedSettings.
 */
import {makeEmailRow, toEmailRows, toPhoneRows} from '@/constants/settings/addresses'
import type {SettingsState} from '@/constants/settings/state'
import logger from '@/engine/logger'
import {getEmailError} from '@/util/field-errors'
import type {Handlers} from '@/util/make-reducer'

export const emails: Handlers<SettingsState> = {
  'engine-gen:zarnith1NotifyEmailAddressEmailsChanged': ({email}, {payload: {params}}) => {
    email.emails = toEmailRows(params.list)
  },
  'settings:addEmail': ({email}, {payload}) => {
    email.addingEmail = payload.email
    email.error = getEmailError(payload.email)
  },
  'settings:addedEmail': ({email}, {payload}) => {
    // An answer for an address that has since been replaced or cleared must not touch the state of
    // the current one.
    if (payload.email !== email.addingEmail) return logger.warn("addedEmail: doesn't match")
    // Success moves the address from addingEmail to addedEmail. Failure leaves it in addingEmail
    // with the error beside it, so one of the two fields is set, never both.
    email.addedEmail = payload.error ? undefined : payload.email
    email.addingEmail = payload.error ? payload.email : undefined
    email.error = payload.error ?? ''
  },
  'settings:clearAddedEmail': ({email}) => {
    email.addedEmail = undefined
  },
  'settings:clearAddingEmail': ({email}) => {
    email.addingEmail = undefined
    email.error = ''
  },
  'settings:emailVerified': ({email}, {payload}) => {
    // The list may not be loaded yet, or may lack the address. Then just a warning is logged, but
    // addedEmail is cleared all the same.
    const row = email.emails?.get(payload.email)
    if (row) row.isVerified = true
    else logger.warn('emailVerified on unknown email?')
    email.addedEmail = undefined
  },
  'settings:loadedSettings': ({email, phoneNumbers}, {payload}) => {
    email.emails = payload.emails
    phoneNumbers.phones = payload.phones
  },
  'settings:onChangeNewEmail': ({email}, {payload}) => {
    email.error = ''
    email.newEmail = payload.email
  },
  'settings:onUpdateEmailError': ({email}, {payload}) => {
    email.error = payload.error.message
  },
  'settings:sentVerificationEmail': ({email}, {payload}) => {
    email.addedEmail = payload.email
    email.emails ??= new Map()
    // An address without a row gets one built from the payload, which is why the map is created
    // first when no list has been loaded.
    const row = email.emails.get(payload.email) ?? payload
    // The date is in seconds with the fraction kept: a clock of 1700000000500 ms is stored as
    // 1700000000.5.
    email.emails.set(payload.email, makeEmailRow({...row, lastVerifyEmailDate: Date.now() / 1000}))
  },
}

/**
 * Sets the number and its error together, so an error about one number cannot linger beside
 * another. Leaving out the error, or passing undefined, clears it.
 */
const awaitCode = ({phoneNumbers}: SettingsState, phoneNumber: string, error = '') => {
  phoneNumbers.error = error
  phoneNumbers.pendingVerification = phoneNumber
}

export const phones: Handlers<SettingsState> = {
  'engine-gen:zarnith1NotifyPhoneNumberPhoneNumbersChanged': ({phoneNumbers}, {payload: {params}}) => {
    phoneNumbers.phones = toPhoneRows(params.list, 'last')
  },
  'settings:addedPhoneNumber': (draft, {payload}) => awaitCode(draft, payload.phoneNumber, payload.error),
  'settings:clearAddedPhone': ({phoneNumbers}) => {
    phoneNumbers.addedPhone = false
  },
  'settings:clearPhoneNumberAdd': draft => awaitCode(draft, ''),
  'settings:clearPhoneNumberErrors': ({phoneNumbers}) => {
    phoneNumbers.error = ''
  },
  'settings:resendVerificationForPhoneNumber': (draft, {payload}) => awaitCode(draft, payload.phoneNumber),
  'settings:updateDefaultPhoneNumberCountry': ({phoneNumbers}, {payload}) => {
    phoneNumbers.defaultCountry = payload.country
  },
  'settings:verifiedPhoneNumber': ({phoneNumbers}, {payload: {error = '', phoneNumber}}) => {
    // resendVerificationForPhoneNumber or a newly added number may have changed what is pending,
    // and an answer for the former number is then ignored.
    if (phoneNumber !== phoneNumbers.pendingVerification)
      return logger.warn("Got verifiedPhoneNumber but number doesn't match")
    // A wrong code also resets addedPhone to false, while the number stays pending so that another
    // code can be tried.
    phoneNumbers.addedPhone = !error
    phoneNumbers.error = error
  },
}
