/*
 * Declares the actions for an account's payments: showing or cancelling one, and receiving them in
 * pages, as pending ones or one at a time. Pages and pending lists name their account, since
 * several accounts can have payments loaded. A first load and a later update share the page shape,
 * and the cursor in it marks where loading more goes on.
 */
import type {PaymentID} from '@/constants/wallets/ids'
import type {PaymentNews} from '@/constants/wallets/payments'
import {action} from '@/util/action'
import type {OfMessage} from '../chat/of-conversation'
import type {OfAccount} from './accounts'

type Payments = ReadonlyArray<PaymentNews>
interface Page extends OfAccount {
  oldestUnread: PaymentID
  /**
   * Null when there is no cursor to go on from; the object is opaque here.
   */
  paymentCursor: object | null
  payments: Payments
}

export const createShowTransaction = action('wallets:showTransaction').with<
  OfAccount & {paymentID: PaymentID}
>()
export const createCancelPayment = action('wallets:cancelPayment').with<{paymentID: PaymentID}>()
export const createCancelRequest = action('wallets:cancelRequest').with<OfMessage & {requestID: string}>()

/**
 * Brings the page and the pending payments in one action, so that both can be stored in the same
 * step.
 */
export const createPaymentsReceived = action('wallets:paymentsReceived').with<
  Page & {allowClearOldestUnread: boolean; error: string; pending: Payments}
>()
export const createRecentPaymentsReceived = action('wallets:recentPaymentsReceived').with<Page>()
/**
 * Updates the pending payments alone, without touching the page or its cursor.
 */
export const createPendingPaymentsReceived = action('wallets:pendingPaymentsReceived').with<
  OfAccount & {pending: Payments}
>()
export const createPaymentDetailReceived = action('wallets:paymentDetailReceived').with<
  OfAccount & {payment: PaymentNews}
>()
export const createLoadMorePayments = action('wallets:loadMorePayments').with<OfAccount>()
export const createBadgesUpdated = action('wallets:badgesUpdated').with<{
  accounts: ReadonlyArray<OfAccount & {numUnread: number}>
}>()
