import {
  createAddedPhoneNumber,
  createUpdateDefaultPhoneNumberCountry,
  createVerifiedPhoneNumber,
} from '@/constants/actions/settings'
import {
  accountGuessCurrentLocationRpcPromise,
  phoneNumbersAddPhoneNumberRpcPromise,
  phoneNumbersDeletePhoneNumberRpcPromise,
  phoneNumbersResendVerificationForPhoneNumberRpcPromise,
  phoneNumbersSetVisibilityPhoneNumberRpcPromise,
  phoneNumbersVerifyPhoneNumberRpcPromise,
} from '@/constants/protocol/zarnith1'
import {makePhoneError, toVisibility} from '@/constants/settings/addresses'
import {
  addPhoneNumberWaitingKey,
  resendVerificationForPhoneWaitingKey,
  verifyPhoneNumberWaitingKey,
} from '@/constants/settings/waiting-keys'
import {convertToError} from '@/engine/errors'
import logger from '@/engine/logger'
import {listenAction} from '@/util/listener'
import {neverThrowPromiseFunc} from '@/util/promises'
import {orGlobalError} from '../or-global-error'

const defaultCountry = 'US'

/** What to tell the user, if the call fails. */
const errorOf = (call: Promise<unknown>) =>
  call.then(
    () => undefined,
    (error: unknown) => makePhoneError(convertToError(error))
  )

export const initPhones = () => {
  listenAction('settings:addPhoneNumber', async (_state, {payload: {phoneNumber, searchable}}) => {
    const params = {phoneNumber, visibility: toVisibility(searchable)}
    const error = await errorOf(phoneNumbersAddPhoneNumberRpcPromise(params, addPhoneNumberWaitingKey))
    return createAddedPhoneNumber({error, phoneNumber, searchable})
  })

  listenAction('settings:verifyPhoneNumber', async (_state, {payload}) => {
    const error = await errorOf(phoneNumbersVerifyPhoneNumberRpcPromise(payload, verifyPhoneNumberWaitingKey))
    return createVerifiedPhoneNumber({error, phoneNumber: payload.phoneNumber})
  })

  listenAction('settings:resendVerificationForPhoneNumber', async (_state, {payload}) => {
    const error = await errorOf(
      phoneNumbersResendVerificationForPhoneNumberRpcPromise(payload, resendVerificationForPhoneWaitingKey)
    )
    return !!error && createVerifiedPhoneNumber({error, phoneNumber: payload.phoneNumber})
  })

  listenAction('settings:editPhone', (_state, {payload}) =>
    orGlobalError(async () => {
      const {phone: phoneNumber, setSearchable} = payload
      if (payload.delete) return phoneNumbersDeletePhoneNumberRpcPromise({phoneNumber})
      if (setSearchable === undefined) return logger.warn('Empty editPhone action')
      return phoneNumbersSetVisibilityPhoneNumberRpcPromise({
        phoneNumber,
        visibility: toVisibility(setSearchable),
      })
    })
  )

  // A phone input waits for a country, so it gets one also when the service can't guess.
  listenAction('settings:loadDefaultPhoneNumberCountry', async ({settings}) => {
    if (settings.phoneNumbers.defaultCountry) return
    const guess = await neverThrowPromiseFunc(() => accountGuessCurrentLocationRpcPromise({defaultCountry}))
    return createUpdateDefaultPhoneNumberCountry({country: guess || defaultCountry})
  })
}
