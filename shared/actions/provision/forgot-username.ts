/*
 * Asks the service to send a forgotten username to an email address or a phone number, and reports
 * success or a readable error as the result.
 */
import {createForgotUsernameResult} from '@/constants/actions/provision'
import {
  accountRecoverUsernameWithEmailRpcPromise,
  accountRecoverUsernameWithPhoneRpcPromise,
} from '@/constants/protocol/zarnith1'
import {decodeForgotUsernameError, forgotUsernameWaitingKey} from '@/constants/provision'
import {toRPCError} from '@/engine/errors'
import {listenAction} from '@/util/listener'

export const initForgotUsername = () => {
  listenAction('provision:forgotUsername', async (_state, {payload: {email, phone}}) => {
    try {
      // An email wins if both are given, and with neither there is no call and no result. The
      // error text below follows the same choice.
      if (email) await accountRecoverUsernameWithEmailRpcPromise({email}, forgotUsernameWaitingKey)
      else if (phone) await accountRecoverUsernameWithPhoneRpcPromise({phone}, forgotUsernameWaitingKey)
      else return
      return createForgotUsernameResult({result: 'success'})
    } catch (error) {
      const result = decodeForgotUsernameError(toRPCError(error), email ? undefined : 'phone number')
      return createForgotUsernameResult({result})
    }
  })
}
