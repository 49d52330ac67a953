import {createClearPaymentConfirmInfo, createSetPaymentConfirmInfo} from '@/constants/actions/chat'
import {createNavigateAppend} from '@/constants/actions/route-tree'
import type {CustomResponseIncomingCallMap, IncomingCallMap} from '@/engine/types'

/** A text may name payments. They can't be confirmed in this app, so the service sends neither. */
export const declinePayments: CustomResponseIncomingCallMap = {
  'chat.1.chatUi.chatStellarDataConfirm': ({summary}, response) => {
    response.result(false)
    return createSetPaymentConfirmInfo({summary})
  },
  'chat.1.chatUi.chatStellarDataError': ({error}, response) => {
    response.result(false)
    return createSetPaymentConfirmInfo({error})
  },
}

/** Opens the page that says why, for the user to close. */
export const explainPayments = (canceled: () => void): IncomingCallMap => ({
  'chat.1.chatUi.chatStellarDone': params => {
    if (params.canceled) canceled()
  },
  'chat.1.chatUi.chatStellarShowConfirm': () => [
    createClearPaymentConfirmInfo(),
    createNavigateAppend({path: ['chatPaymentsConfirm']}),
  ],
})
