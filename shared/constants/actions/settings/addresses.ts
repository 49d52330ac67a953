/*
 * Declares the creators for adding, verifying, editing and clearing the user's e-mail addresses
 * and phone numbers. A request such as addEmail is answered by addedEmail, which repeats the
 * address so that the answer can be matched to it.
 */
import type {EmailRow, PhoneRow} from '@/constants/settings/addresses'
import {action} from '@/util/action'

/** Loads the user's e-mail addresses and phone numbers. */
export const createLoadSettings = action('settings:loadSettings')
/**
 * Both maps come together or not at all, so a handler has to cope with a missing payload.
 */
export const createLoadedSettings = action('settings:loadedSettings').withOptional<{
  emails: Map<string, EmailRow>
  /** By their E.164 number. */
  phones: ReadonlyMap<string, PhoneRow>
}>()

export const createAddEmail = action('settings:addEmail').with<{email: string; searchable: boolean}>()
/**
 * Tells of success and failure alike: without an error the address was added.
 */
export const createAddedEmail = action('settings:addedEmail').with<{email: string; error?: string}>()
export const createClearAddingEmail = action('settings:clearAddingEmail')
export const createClearAddedEmail = action('settings:clearAddedEmail')
/** Does the first of these things that it is asked for. */
export const createEditEmail = action('settings:editEmail').with<{
  email: string
  delete?: boolean
  makePrimary?: boolean
  verify?: boolean
  makeSearchable?: boolean
}>()
export const createSentVerificationEmail = action('settings:sentVerificationEmail').with<{email: string}>()
export const createEmailVerified = action('settings:emailVerified').with<{email: string}>()
export const createOnChangeNewEmail = action('settings:onChangeNewEmail').with<{email: string}>()
export const createOnSubmitNewEmail = action('settings:onSubmitNewEmail')
/**
 * Takes an Error object, where addedEmail has a string.
 */
export const createOnUpdateEmailError = action('settings:onUpdateEmailError').with<{error: Error}>()

/** In E.164 form. */
interface OfNumber {
  phoneNumber: string
}

export const createAddPhoneNumber = action('settings:addPhoneNumber').with<OfNumber & {searchable: boolean}>()
/**
 * Repeats `searchable` from the request, even when there is an error.
 */
export const createAddedPhoneNumber = action('settings:addedPhoneNumber').with<
  OfNumber & {error?: string; searchable: boolean}
>()
/**
 * The code is a string, so that leading zeros survive: "0123" as a number would be 123.
 */
export const createVerifyPhoneNumber = action('settings:verifyPhoneNumber').with<OfNumber & {code: string}>()
export const createVerifiedPhoneNumber = action('settings:verifiedPhoneNumber').with<
  OfNumber & {error?: string}
>()
export const createResendVerificationForPhoneNumber = action(
  'settings:resendVerificationForPhoneNumber'
).with<OfNumber>()
export const createClearPhoneNumberAdd = action('settings:clearPhoneNumberAdd')
export const createClearPhoneNumberErrors = action('settings:clearPhoneNumberErrors')
export const createClearAddedPhone = action('settings:clearAddedPhone')
/**
 * The key is `phone` here, not the `phoneNumber` of OfNumber, so that payload can't be reused.
 */
export const createEditPhone = action('settings:editPhone').with<{
  phone: string
  delete?: boolean
  setSearchable?: boolean
}>()
export const createLoadDefaultPhoneNumberCountry = action('settings:loadDefaultPhoneNumberCountry')
export const createUpdateDefaultPhoneNumberCountry = action('settings:updateDefaultPhoneNumberCountry').with<{
  country: string
}>()
