/**
 * Both IDs are plain strings, so the compiler won't notice them swapped; the constants mark
 * "none".
 */
export type AccountID = string
export type PaymentID = string

export const noAccountID: AccountID = 'NOACCOUNTID'
export const noPaymentID: PaymentID = 'NOPAYMENTID'
