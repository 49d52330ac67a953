/*
 * Handles the accounts of the wallet: their map, the selected one, the forms that create or link
 * one, and the exported secret key. Handlers built with sets return the fields to change, while
 * the others edit the draft directly. Successful creation or linking blanks the form fields and
 * selects the account, whereas a failure sets just its error.
 */
import type {WalletAccount} from '@/constants/wallets/accounts'
import {noAccountID} from '@/constants/wallets/ids'
import type {WalletsState} from '@/constants/wallets/state'
import logger from '@/engine/logger'
import {noText} from '@/util/hidden-string'
import {sets, type WalletsHandlers} from './handlers'

/**
 * The new map takes the place of the old one, so an account that is not in the list disappears.
 */
const replaceAll = sets(({accounts}: {accounts: ReadonlyArray<WalletAccount>}) => ({
  accountMap: new Map(accounts.map(account => [account.accountID, account])),
}))

/**
 * Replaces an account that is already in the map. News of an unknown account is dropped and
 * doesn't add it, and a payload without an account changes nothing.
 */
const update = ({accountMap}: WalletsState, {payload: {account}}: {payload: {account?: WalletAccount}}) => {
  if (account && accountMap.has(account.accountID)) accountMap.set(account.accountID, account)
}

/**
 * Shared by the forms for creating and for linking an account, so finishing either one resets
 * both.
 */
const blankForms: Partial<WalletsState> = {
  accountName: '',
  accountNameError: '',
  accountNameValidationState: 'none',
  createNewAccountError: '',
  linkExistingAccountError: '',
  secretKey: noText,
  secretKeyError: '',
  secretKeyValidationState: 'none',
}

/**
 * Names and secret keys are checked in two steps. The request stores the text as 'waiting', and
 * the answer counts only while its text equals the stored one; it then empties that text and sets
 * 'error' or 'valid'. If 'a' and then 'ab' is sent, the answer for 'a' yields false, which assigns
 * nothing.
 */
export const accounts: WalletsHandlers = {
  'wallets:acceptDisclaimer': sets(() => ({acceptingDisclaimerDelay: true})),
  'wallets:accountsReceived': replaceAll,
  'wallets:accountUpdateReceived': update,
  'wallets:changedAccountName': update,
  'wallets:clearErrors': sets((_payload, {builtPayment}) => ({
    ...blankForms,
    builtPayment: {...builtPayment, readyToSend: 'spinning'},
    changeTrustlineError: '',
    sentPaymentError: '',
  })),
  'wallets:createdNewAccount': sets(({accountID, error}) =>
    error
      ? {createNewAccountError: error}
      : {...blankForms, changeTrustlineError: '', selectedAccount: accountID}
  ),
  'wallets:didSetAccountAsDefault': replaceAll,
  'wallets:displayCurrenciesReceived': sets(({currencies}) => ({currencies})),
  'wallets:displayCurrencyReceived': ({accountMap}, {payload: {accountID, currency}}) => {
    // An empty ID is looked up as noAccountID, and a currency for an account that isn't in the map
    // is ignored.
    const account = accountMap.get(accountID || noAccountID)
    if (account) account.displayCurrency = currency
  },
  'wallets:externalPartnersReceived': sets(({externalPartners}) => ({externalPartners})),
  'wallets:linkedExistingAccount': sets(({accountID, error}) =>
    error ? {linkExistingAccountError: error} : {...blankForms, selectedAccount: accountID}
  ),
  'wallets:loadedMobileOnlyMode': ({mobileOnlyMap}, {payload: {accountID, enabled}}) => {
    mobileOnlyMap.set(accountID, enabled)
  },
  'wallets:resetAcceptingDisclaimer': sets(() => ({acceptingDisclaimerDelay: false})),
  'wallets:secretKeyReceived': sets(({secretKey}, {selectedAccount}) => ({
    exportedSecretKey: secretKey,
    exportedSecretKeyAccountID: selectedAccount,
  })),
  'wallets:secretKeySeen': sets(() => ({exportedSecretKey: noText, exportedSecretKeyAccountID: noAccountID})),
  'wallets:selectAccount': (draft, {payload: {accountID}}) => {
    if (!accountID) logger.error('Selecting empty account ID')
    // These deletions need the previous selection, so they must come before selectedAccount
    // changes. Cursor and payments go together, because recentPaymentsReceived keeps an existing
    // cursor, and an old one would then stand beside a list that starts afresh.
    draft.paymentCursorMap.delete(draft.selectedAccount)
    draft.paymentsMap.delete(draft.selectedAccount)
    // Otherwise the key exported for the previous account would still be there under the new one.
    draft.exportedSecretKey = noText
    draft.selectedAccount = accountID
  },
  'wallets:staticConfigLoaded': sets(({staticConfig}) => ({staticConfig})),
  'wallets:validateAccountName': sets(({name}) => ({
    accountName: name,
    accountNameValidationState: 'waiting',
  })),
  'wallets:validatedAccountName': sets(
    ({error = '', name}, {accountName}) =>
      name === accountName && {
        accountName: '',
        accountNameError: error,
        accountNameValidationState: error ? 'error' : 'valid',
      }
  ),
  'wallets:validatedSecretKey': sets(
    ({error = '', secretKey}, stored) =>
      secretKey.stringValue() === stored.secretKey.stringValue() && {
        secretKey: noText,
        secretKeyError: error,
        secretKeyValidationState: error ? 'error' : 'valid',
      }
  ),
  'wallets:validateSecretKey': sets(({secretKey}) => ({secretKey, secretKeyValidationState: 'waiting'})),
  'wallets:walletDisclaimerReceived': sets(({accepted}) => ({acceptedDisclaimer: accepted})),
}
