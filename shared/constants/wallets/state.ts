/*
 * Builds the starting state of the wallet part of the store. Fields whose type can be read off
 * their first value stand in makePlainFields, and WalletsState extends its return type with those
 * that need a wider or optional type. makeState joins the two, so a required field added to the
 * interface must get a value there.
 */
import {noText} from '@/util/hidden-string'
import {makeSubState} from '../team-building'
import type {Currency, WalletAccount} from './accounts'
import {type AccountAsset, makeTrustline} from './assets'
import {
  emptyBuilding,
  emptyBuildingAdvanced,
  emptyBuiltPayment,
  emptyBuiltPaymentAdvanced,
  emptyBuiltRequest,
  type SEP7ConfirmInfo,
  type ServiceRecords,
} from './forms'
import {type AccountID, noAccountID, type PaymentID} from './ids'
import type {Payment} from './payments'

/**
 * A function rather than a constant, so that each state gets its own maps. The empty forms,
 * however, are shared objects from the module: replace them to change a form, as writing into one
 * would alter the empty value for every later state.
 */
const makePlainFields = () => ({
  acceptedDisclaimer: false,
  acceptingDisclaimerDelay: false,
  accountMap: new Map<AccountID, WalletAccount>(),
  accountName: '',
  accountNameError: '',
  assetsMap: new Map<AccountID, ReadonlyArray<AccountAsset>>(),
  /** Counts the checks of the form, so that only the newest answer is taken. */
  buildCounter: 0,
  building: emptyBuilding,
  buildingAdvanced: emptyBuildingAdvanced,
  builtPayment: emptyBuiltPayment,
  builtPaymentAdvanced: emptyBuiltPaymentAdvanced,
  builtRequest: emptyBuiltRequest,
  changeTrustlineError: '',
  createNewAccountError: '',
  exportedSecretKey: noText,
  exportedSecretKeyAccountID: noAccountID,
  lastSentXLM: false,
  linkExistingAccountError: '',
  loadPaymentsError: '',
  mobileOnlyMap: new Map<AccountID, boolean>(),
  /** Where the next page of a history begins. */
  paymentCursorMap: new Map<AccountID, object | null>(),
  paymentLoadingMoreMap: new Map<AccountID, boolean>(),
  paymentOldestUnreadMap: new Map<AccountID, PaymentID>(),
  paymentsMap: new Map<AccountID, Map<PaymentID, Payment>>(),
  reviewCounter: 0,
  secretKey: noText,
  secretKeyError: '',
  selectedAccount: noAccountID,
  sentPaymentError: '',
  sep6Error: false,
  sep6Message: '',
  sep7ConfirmError: '',
  sep7ConfirmFromQR: false,
  sep7ConfirmPath: emptyBuiltPaymentAdvanced,
  sep7ConfirmURI: '',
  sep7SendError: '',
  teamBuilding: makeSubState(),
  trustline: makeTrustline(),
  unreadPaymentsMap: new Map<AccountID, number>(),
})

/**
 * Inferred from 'none' alone, such a field would become a plain string, which is why the two
 * validation fields are declared in the interface.
 */
type ValidationState = 'error' | 'none' | 'valid' | 'waiting'

/** This app moves no money: its screens show `accountMap` alone. */
export interface WalletsState extends ReturnType<typeof makePlainFields> {
  accountNameValidationState: ValidationState
  currencies: ReadonlyArray<Currency>
  externalPartners: ServiceRecords
  /**
   * Absent at first, as makeState sets no value; a reader must tell undefined from a real 0.
   */
  reviewLastSeqno?: number
  secretKeyValidationState: ValidationState
  sep7ConfirmInfo?: SEP7ConfirmInfo
  /** The same for every user. */
  staticConfig?: object
}

/**
 * sep7ConfirmInfo and staticConfig are likewise left out here and stay undefined until something
 * sets them.
 */
export const makeState = (): WalletsState => ({
  ...makePlainFields(),
  accountNameValidationState: 'none',
  currencies: [],
  externalPartners: [],
  secretKeyValidationState: 'none',
})
