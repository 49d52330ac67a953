/*
 * Turns the service's records of e-mail addresses and phone numbers into rows, keyed by address or
 * by E.164 number, and its errors into texts for the user. A list that is null or absent gives an
 * empty map. Phone rows hold their visibility as the boolean `searchable`, and `toVisibility`
 * turns such a boolean back into the enum. Both error makers are built by `explainedBy` from a
 * table of their own.
 */
import {niceError} from '@/engine/errors'
import {e164ToDisplay} from '@/util/phone-numbers'
import type {Email, UserPhoneNumber} from '../protocol/calls/settings-records'
import {IdentityVisibility} from '../protocol/zarnith1/enums'
import {StatusCode} from '../protocol/zarnith1/status-code'

export type EmailRow = Email

export interface PhoneRow {
  displayNumber: string
  e164: string
  searchable: boolean
  superseded: boolean
  verified: boolean
}

/** Of e-mail addresses, and again of phone numbers. */
export const maxAddresses = 10

export const toVisibility = (searchable: boolean) =>
  searchable ? IdentityVisibility.public : IdentityVisibility.private

/**
 * `fields` is spread last, so it wins over the defaults; a key that is present but `undefined`
 * overwrites its default too.
 */
export const makeEmailRow = (fields: Partial<EmailRow>): EmailRow => ({
  email: '',
  isPrimary: false,
  isVerified: false,
  lastVerifyEmailDate: 0,
  visibility: IdentityVisibility.private,
  ...fields,
})

/**
 * An address listed twice keeps its first place in the order but takes the last record.
 */
export const toEmailRows = (emails?: ReadonlyArray<Email> | null) =>
  new Map(emails?.map(email => [email.email, makeEmailRow(email)]))

const toPhoneRow = ({phoneNumber, superseded, verified, visibility}: UserPhoneNumber): PhoneRow => ({
  displayNumber: e164ToDisplay(phoneNumber),
  e164: phoneNumber,
  searchable: visibility === IdentityVisibility.public,
  superseded,
  verified,
})

/** A number may be listed twice. Whichever record is to count, a superseded one never hides a live one. */
export const toPhoneRows = (
  phones: ReadonlyArray<UserPhoneNumber> | null | undefined,
  counts: 'first' | 'last'
) => {
  const rows = new Map<string, PhoneRow>()
  for (const phone of phones ?? []) {
    // Comparing with `false` tells a live row both from a superseded one and from none at all, for
    // which the chain gives `undefined`.
    const isTaken = rows.get(phone.phoneNumber)?.superseded === false
    // Take one number listed as live A, superseded B, live C: 'first' keeps A, while 'last' passes
    // over B and ends with C. If all its records are superseded, the last of them stays in either
    // mode.
    if (!isTaken || (counts === 'last' && !phone.superseded)) rows.set(phone.phoneNumber, toPhoneRow(phone))
  }
  return rows
}

/**
 * An error without a code is looked up as 0. Whatever the table doesn't list falls through to
 * `niceError`.
 */
const explainedBy = (texts: Readonly<Record<number, string>>) => (error: {code?: number; message: string}) =>
  texts[error.code ?? 0] ?? niceError(error)

export const makePhoneError = explainedBy({
  [StatusCode.scphonenumberalreadyverified]: 'This phone number is already verified.',
  [StatusCode.scphonenumberverificationcodeexpired]: 'Verification code expired, resend and try again.',
  [StatusCode.scphonenumberwrongverificationcode]: 'Incorrect code, please try again.',
  [StatusCode.scratelimit]:
    'Sorry, tried too many guesses in a short period of time. Please try again later.',
})

/**
 * The rate-limit code has another text here than in `makePhoneError`, so the two tables can't
 * simply be merged.
 */
export const makeAddEmailError = explainedBy({
  [StatusCode.scemaillimitexceeded]: 'You have too many emails, delete one and try again.',
  [StatusCode.scemailtaken]: 'This email is already claimed by another user.',
  [StatusCode.scinputerror]: 'Invalid email.',
  [StatusCode.scratelimit]: "Sorry, you've added too many email addresses lately. Please try again later.",
})
