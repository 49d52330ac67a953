/*
 * Binds the calls that change the user's email addresses and phone numbers to their protocol
 * names, one constant per call. What `oneShot` receives is the string and not the constant's name,
 * so renaming a constant leaves its call as it was, while editing the string makes it name a
 * different call.
 */
import {oneShot} from '../stub'

export const emailsAddEmailRpcPromise = oneShot('zarnith.1.emails.addEmail')
export const emailsDeleteEmailRpcPromise = oneShot('zarnith.1.emails.deleteEmail')
export const emailsSendVerificationEmailRpcPromise = oneShot('zarnith.1.emails.sendVerificationEmail')
export const emailsSetPrimaryEmailRpcPromise = oneShot('zarnith.1.emails.setPrimaryEmail')
export const emailsSetVisibilityEmailRpcPromise = oneShot('zarnith.1.emails.setVisibilityEmail')

export const phoneNumbersAddPhoneNumberRpcPromise = oneShot('zarnith.1.phoneNumbers.addPhoneNumber')
export const phoneNumbersDeletePhoneNumberRpcPromise = oneShot('zarnith.1.phoneNumbers.deletePhoneNumber')
export const phoneNumbersResendVerificationForPhoneNumberRpcPromise = oneShot(
  'zarnith.1.phoneNumbers.resendVerificationForPhoneNumber'
)
export const phoneNumbersSetVisibilityPhoneNumberRpcPromise = oneShot(
  'zarnith.1.phoneNumbers.setVisibilityPhoneNumber'
)
export const phoneNumbersVerifyPhoneNumberRpcPromise = oneShot('zarnith.1.phoneNumbers.verifyPhoneNumber')
