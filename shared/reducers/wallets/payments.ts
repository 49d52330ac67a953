/*
 * Keeps each account's payments in a map by ID, along with unread marks and the cursor for loading
 * older ones. Full pages and details are merged into what is known, while recent and pending lists
 * replace the entries they name.
 */
import {type AccountID, noPaymentID, type PaymentID} from '@/constants/wallets/ids'
import {makePayment, type Payment, type PaymentNews} from '@/constants/wallets/payments'
import type {WalletsState} from '@/constants/wallets/state'
import type {WalletsHandlers} from './handlers'

/**
 * Creates the history on first use, so even an empty answer leaves a map for the account.
 */
const historyOf = ({paymentsMap}: WalletsState, accountID: AccountID) => {
  const history = paymentsMap.get(accountID) ?? new Map<PaymentID, Payment>()
  // Storing a new map before the caller fills it is what makes the later writes part of the draft.
  paymentsMap.set(accountID, history)
  return history
}

/**
 * Fields missing from the news survive: a txID from one detail and a worth from the next end up in
 * the same payment.
 */
const merge = (draft: WalletsState, accountID: AccountID, news: ReadonlyArray<PaymentNews>) => {
  const history = historyOf(draft, accountID)
  for (const payment of news) history.set(payment.id, makePayment({...history.get(payment.id), ...payment}))
}

/**
 * Nothing of the earlier entry is carried over, but payments that aren't in the news stay.
 */
const replace = (draft: WalletsState, accountID: AccountID, news: ReadonlyArray<PaymentNews>) => {
  const history = historyOf(draft, accountID)
  for (const payment of news) history.set(payment.id, makePayment(payment))
}

export const payments: WalletsHandlers = {
  'wallets:badgesUpdated': ({unreadPaymentsMap}, {payload}) => {
    for (const {accountID, numUnread} of payload.accounts) unreadPaymentsMap.set(accountID, numUnread)
  },
  'wallets:loadMorePayments': (draft, {payload: {accountID}}) => {
    // Without a cursor the loading mark isn't set.
    if (draft.paymentCursorMap.get(accountID)) draft.paymentLoadingMoreMap.set(accountID, true)
  },
  'wallets:paymentDetailReceived': (draft, {payload}) => merge(draft, payload.accountID, [payload.payment]),
  'wallets:paymentsReceived': (draft, {payload}) => {
    const {accountID, oldestUnread} = payload
    // Pending ones come last, so their fields win if an ID is in both lists.
    merge(draft, accountID, [...payload.payments, ...payload.pending])
    draft.loadPaymentsError = payload.error
    draft.paymentCursorMap.set(accountID, payload.paymentCursor)
    draft.paymentLoadingMoreMap.set(accountID, false)
    // A missing or blank ID may overwrite the mark only when the payload allows clearing it.
    if (payload.allowClearOldestUnread || (oldestUnread && oldestUnread !== noPaymentID))
      draft.paymentOldestUnreadMap.set(accountID, oldestUnread)
  },
  'wallets:pendingPaymentsReceived': (draft, {payload: {accountID, pending}}) => {
    const history = historyOf(draft, accountID)
    // Pending payments absent from the new list must vanish, so all of them go before the new ones
    // are put in.
    for (const [id, {section}] of [...history]) if (section === 'pending') history.delete(id)
    replace(draft, accountID, pending)
  },
  'wallets:recentPaymentsReceived': (draft, {payload}) => {
    const {accountID} = payload
    replace(draft, accountID, payload.payments)
    // Older pages may be loaded already, and the cursor of the recent page would then step back.
    if (!draft.paymentCursorMap.get(accountID)) draft.paymentCursorMap.set(accountID, payload.paymentCursor)
    draft.paymentOldestUnreadMap.set(accountID, payload.oldestUnread)
  },
}
