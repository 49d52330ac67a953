/*
 * Holds the client's shape of a wallet account and turns the service's record into it. A record
 * passes through accountResultToAccount, while unknownAccount has the same shape for lookups that
 * find nothing. sortAccounts orders accounts by default flag, then by name.
 */
import {compareCodeUnits} from '@/util/words'
import type {WalletAccountLocal} from '../protocol/calls/wallets'
import {noAccountID} from './ids'

export type Currency = WalletAccountLocal['currencyLocal']

export interface WalletAccount extends Omit<WalletAccountLocal, 'accountModeEditable' | 'currencyLocal'> {
  displayCurrency: Currency
  mobileOnlyEditable: boolean
}

export const unknownAccount: WalletAccount = {
  accountID: noAccountID,
  balanceDescription: '',
  canAddTrustline: false,
  canSubmitTx: false,
  deviceReadOnly: false,
  displayCurrency: {code: '', description: '', name: '', symbol: ''},
  isDefault: false,
  mobileOnlyEditable: false,
  name: '',
}

/**
 * The fields are listed one by one, so a field added to the service's record reaches the client
 * only once it is copied here.
 */
export const accountResultToAccount = (account: WalletAccountLocal): WalletAccount => ({
  accountID: account.accountID,
  balanceDescription: account.balanceDescription,
  canAddTrustline: account.canAddTrustline,
  canSubmitTx: account.canSubmitTx,
  deviceReadOnly: account.deviceReadOnly,
  displayCurrency: account.currencyLocal,
  isDefault: account.isDefault,
  mobileOnlyEditable: account.accountModeEditable,
  name: account.name,
})

/**
 * With a default account a and an ordinary b the difference is 0 - 1 = -1, so a comes first; equal
 * flags give 0 and the names decide. Spreading into a new array leaves the input in its old order.
 */
export const sortAccounts = (accounts: Iterable<WalletAccount>) =>
  [...accounts].sort((a, b) => Number(b.isDefault) - Number(a.isDefault) || compareCodeUnits(a.name, b.name))

export const loadAccountsWaitingKey = 'wallets:loadAccounts'
export const checkOnlineWaitingKey = 'wallets:checkOnline'
export const deleteAccountWaitingKey = 'wallets:deleteAccount'
