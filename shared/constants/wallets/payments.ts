/*
 * Defines an entry of an account's history and how to make one from partial knowledge. The plain
 * fields and their defaults come from one object, and the fields with narrower types are added in
 * Payment. PaymentNews may lack anything but the id, which is what ties it to an entry already
 * held.
 */
import {noText} from '@/util/hidden-string'
import type {EnumName} from '../protocol/protocol-enum'
import type {BalanceDelta, PaymentStatus} from '../protocol/stellar1/enums'
import type {AssetDescription} from './assets'
import {type AccountID, noAccountID, noPaymentID, type PaymentID} from './ids'

/**
 * Adding a field here gives it both its type and its default. It suits strings, booleans and
 * hidden texts; a union such as section would widen to string.
 */
const blank = {
  amountDescription: '',
  assetCode: '',
  error: '',
  externalTxURL: '',
  feeChargedDescription: '',
  fromAirdrop: false,
  id: noPaymentID,
  isAdvanced: false,
  issuerDescription: '',
  note: noText,
  noteErr: noText,
  publicMemo: noText,
  publicMemoType: '',
  showCancel: false,
  source: '',
  sourceAccountID: '',
  sourceAmount: '',
  sourceAsset: '',
  sourceConvRate: '',
  sourceIssuer: '',
  sourceIssuerAccountID: noAccountID,
  sourceType: '',
  statusDescription: '',
  statusDetail: '',
  summaryAdvanced: '',
  target: '',
  targetAccountID: '',
  targetType: '',
  txID: '',
  unread: false,
  worth: '',
  worthAtSendTime: '',
}

/** An entry of an account's history. */
export type Payment = typeof blank & {
  delta: EnumName<typeof BalanceDelta>
  issuerAccountID?: AccountID
  operations: ReadonlyArray<string>
  pathIntermediate: ReadonlyArray<AssetDescription>
  section: 'history' | 'none' | 'pending'
  statusSimplified: EnumName<typeof PaymentStatus>
  /**
   * Optional fields get no default, so a reader has to expect undefined even from makePayment.
   */
  time?: number
  trustline?: object
}

/** A list and a payment's own page each know only some of it. */
export type PaymentNews = Partial<Payment> & {id: PaymentID}

/**
 * The given fields come last and win: {section: 'pending'} gives a pending entry whose status is
 * still 'none'. An explicit undefined would also replace its default.
 */
export const makePayment = (fields?: Partial<Payment>): Payment => ({
  ...blank,
  delta: 'none',
  operations: [],
  pathIntermediate: [],
  section: 'none',
  statusSimplified: 'none',
  ...fields,
})
