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
import logger from '@/engine/logger'
import {type ListenerApi, listenAction} from '@/util/listener'
import {neverThrowPromiseFunc} from '@/util/promises'
import {noteFailure} from '../note-failure'
import {untilBack} from '../until'
import {listenToWish} from '../wishes'

const defaultCountry = 'US'

const codeFailed = (api: ListenerApi, phoneNumber: string) =>
  noteFailure(api, ({error}) => createVerifiedPhoneNumber({error: makePhoneError(error), phoneNumber}))

export const initPhones = () => {
  listenAction('settings:addPhoneNumber', async (_state, {payload}, api) => {
    const params = {phoneNumber: payload.phoneNumber, visibility: toVisibility(payload.searchable)}
    // Once the form has gone, the user may be asked for another number's code.
    const note = (error?: string) => api.place.isOpen() && createAddedPhoneNumber({...payload, error})
    await phoneNumbersAddPhoneNumberRpcPromise(params, addPhoneNumberWaitingKey).catch(
      noteFailure(api, ({error}) => note(makePhoneError(error)))
    )
    // The form then leads on to the code.
    await untilBack(api)
    return note()
  })

  listenAction('settings:verifyPhoneNumber', async (_state, {payload}, api) => {
    const {phoneNumber} = payload
    const call = phoneNumbersVerifyPhoneNumberRpcPromise(payload, verifyPhoneNumberWaitingKey)
    await call.catch(codeFailed(api, phoneNumber))
    return createVerifiedPhoneNumber({phoneNumber})
  })

  listenAction('settings:resendVerificationForPhoneNumber', async (_state, {payload}, api) => {
    const call = phoneNumbersResendVerificationForPhoneNumberRpcPromise(
      payload,
      resendVerificationForPhoneWaitingKey
    )
    await call.catch(codeFailed(api, payload.phoneNumber))
  })

  listenToWish('settings:editPhone', async (_state, {payload}) => {
    const {phone: phoneNumber, setSearchable} = payload
    if (payload.delete) {
      await phoneNumbersDeletePhoneNumberRpcPromise({phoneNumber})
      return
    }
    if (setSearchable === undefined) return logger.warn('Empty editPhone action')
    const visibility = toVisibility(setSearchable)
    return phoneNumbersSetVisibilityPhoneNumberRpcPromise({phoneNumber, visibility})
  })

  // A phone input waits for a country, so it gets one also when the service can't guess.
  listenAction('settings:loadDefaultPhoneNumberCountry', async ({settings}) => {
    if (settings.phoneNumbers.defaultCountry) return
    const guess = await neverThrowPromiseFunc(() => accountGuessCurrentLocationRpcPromise({defaultCountry}))
    return createUpdateDefaultPhoneNumberCountry({country: guess || defaultCountry})
  })
}
