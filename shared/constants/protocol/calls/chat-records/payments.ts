/*
 * Describes the payments and payment requests that go with a chat message. Amounts and worths are
 * strings, so they must be parsed before any arithmetic.
 */
import type {BalanceDelta, PaymentStatus, RequestStatus} from '../../stellar1'

export interface UIPaymentInfo {
  accountID?: string | null
  amountDescription: string
  delta: BalanceDelta
  fromUsername: string
  issuerDescription: string
  note: string
  paymentID: string
  showCancel: boolean
  sourceAmount: string
  sourceAsset: UIAsset
  status: PaymentStatus
  statusDescription: string
  statusDetail: string
  toUsername: string
  worth: string
  worthAtSendTime: string
}

export interface UIRequestInfo {
  amount: string
  amountDescription: string
  /**
   * `asset` and `currency` can each be absent or null, so check both before showing a unit.
   */
  asset?: UIAsset | null
  currency?: string | null
  status: RequestStatus
  worthAtRequestTime: string
}

export interface UIAsset {
  code: string
  issuer: string
  issuerName: string
  /** 'native' for the ledger's own asset. */
  type: string
  verifiedDomain: string
}
