import {createClearPaymentConfirmInfo, createSetPaymentConfirmInfo} from '@/constants/actions/chat'
import {createNavigateAppend, createNavigateUp} from '@/constants/actions/route-tree'
import type {CustomResponseIncomingCallMap, IncomingCallMap} from '@/engine/types'
import {getVisibleScreen} from '@/router-v2/navigation'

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

export const showPayments = (done: (canceled: boolean) => void): IncomingCallMap => ({
  'chat.1.chatUi.chatStellarDone': ({canceled}) => {
    done(canceled)
    return getVisibleScreen()?.name === 'chatPaymentsConfirm' && createNavigateUp()
  },
  'chat.1.chatUi.chatStellarShowConfirm': () => [
    createClearPaymentConfirmInfo(),
    createNavigateAppend({path: ['chatPaymentsConfirm']}),
  ],
})
