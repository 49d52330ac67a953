/*
 * Defines the state of the payment forms as pairs: what the user entered (building) and what the
 * service answered (built), for a plain payment, a request and a payment that converts assets.
 * Most types are derived with typeof from the empty values, so a new field goes into the value and
 * the type follows. Fields that are optional or need a narrower type are added by hand.
 */
import {noText} from '@/util/hidden-string'
import {type Asset, emptyAssetDescription} from './assets'
import {noAccountID} from './ids'

// The forms for sending and asking for money, and what the service has made of them.

export type RecipientType = 'otherAccount' | 'stellarPublicKey' | 'zarnithUser'

/** Records of the service that the client keeps whole. */
export type ServiceRecords = ReadonlyArray<object>

const notes = {publicMemo: noText, secretNote: noText}

/**
 * typeof widens these to string and boolean, so currency accepts other codes than 'XLM' and from
 * accepts any account ID.
 */
const building = {...notes, amount: '', bid: '', currency: 'XLM', from: noAccountID, isRequest: false, to: ''}
export type Building = typeof building & {recipientType: RecipientType; sendAssetChoices?: ServiceRecords}
/**
 * sendAssetChoices is left out, so it is absent until choices are set.
 */
export const emptyBuilding: Building = {...building, recipientType: 'zarnithUser'}

const buildingAdvanced = {...notes, recipient: '', recipientAmount: '', senderAccountID: noAccountID}
/** A payment that changes one asset into another on its way. */
export type BuildingAdvanced = typeof buildingAdvanced & {
  recipientAsset: Asset
  recipientType: RecipientType
  senderAsset: Asset
}
/**
 * Both assets start as the empty description rather than 'native', so an asset not yet chosen can
 * be told from lumens.
 */
export const emptyBuildingAdvanced: BuildingAdvanced = {
  ...buildingAdvanced,
  recipientAsset: emptyAssetDescription,
  recipientType: 'zarnithUser',
  senderAsset: emptyAssetDescription,
}

/**
 * The part of the answer that requests and payments have in common; a field added here appears in
 * both.
 */
const checks = {
  amountErrMsg: '',
  displayAmountFiat: '',
  displayAmountXLM: '',
  secretNoteErrMsg: noText,
  sendingIntentionXLM: false,
  toErrMsg: '',
  worthDescription: '',
  worthInfo: '',
}
export type Checks = typeof checks & {builtBanners?: ServiceRecords}

export type BuiltRequest = Checks & {readyToRequest: boolean}
export const emptyBuiltRequest: BuiltRequest = {...checks, readyToRequest: false}

const builtPayment = {
  amountAvailable: '',
  from: noAccountID,
  publicMemoErrMsg: noText,
  publicMemoOverride: noText,
  readyToReview: false,
  /** The state of the button that sends it. */
  readyToSend: 'spinning',
  worthAmount: '',
  worthCurrency: '',
}
export type BuiltPayment = Checks & typeof builtPayment & {reviewBanners?: ServiceRecords}
/**
 * The two parts have no key in common, so the order of the spreads doesn't matter.
 */
export const emptyBuiltPayment: BuiltPayment = {...checks, ...builtPayment}

const amounts = {destinationAmount: '', sourceAmount: '', sourceAmountMax: '', sourceInsufficientBalance: ''}
type PaymentPath = typeof amounts & {destinationAsset: Asset; path: ReadonlyArray<Asset>; sourceAsset: Asset}
/**
 * The type is written out because inference from the empty value would rule out 'native' as an
 * asset and give path no useful element type. emptyBuiltPaymentAdvanced takes its fullPath type
 * from here.
 */
const emptyPaymentPath: PaymentPath = {
  ...amounts,
  destinationAsset: emptyAssetDescription,
  path: [],
  sourceAsset: emptyAssetDescription,
}

/**
 * readyToSend is a boolean here but a string in BuiltPayment, so code for one form can't read the
 * other's unchanged.
 */
export const emptyBuiltPaymentAdvanced = {
  amountError: '',
  destinationAccount: noAccountID,
  destinationDisplay: '',
  exchangeRate: '',
  findPathError: '',
  fullPath: emptyPaymentPath,
  readyToSend: false,
  sourceDisplay: '',
  sourceMaxDisplay: '',
}
export type BuiltPaymentAdvanced = typeof emptyBuiltPaymentAdvanced

/** What a "web+stellar:" link asks for. */
export interface SEP7ConfirmInfo {
  amount: string
  assetCode: string
  assetIssuer: string
  availableToSendFiat: string
  availableToSendNative: string
  callbackURL: string
  displayAmountFiat: string
  memo: string
  memoType: string
  message: string
  operation: string
  originDomain: string
  recipient: string
  signed: boolean
  /**
   * Unlike the amounts above, which are text, the fee is a number.
   */
  summary: {fee: number; memo: string; memoType: string; operations?: ReadonlyArray<string>; source: string}
  xdr: string
}
