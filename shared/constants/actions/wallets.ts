import type {AccountID, PaymentID} from '@/constants/wallets/ids'
import {action} from '@/util/action'
import type {HiddenString} from '@/util/hidden-string'
import type {OfMessage} from './chat/of-conversation'

/** Opens the form to send money, filled in. */
export const createOpenSendRequestForm = action('wallets:openSendRequestForm').with<{
  amount?: string
  /** A code such as "USD", or "XLM". */
  currency?: string
  from?: AccountID
  /** Asks for money instead. */
  isRequest?: boolean
  recipientType: 'zarnithUser'
  secretNote?: HiddenString
  to: string
}>()
export const createShowTransaction = action('wallets:showTransaction').with<{
  accountID: AccountID
  paymentID: PaymentID
}>()
export const createCancelPayment = action('wallets:cancelPayment').with<{paymentID: PaymentID}>()
export const createCancelRequest = action('wallets:cancelRequest').with<OfMessage & {requestID: string}>()
