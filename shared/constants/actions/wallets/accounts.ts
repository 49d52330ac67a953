/*
 * Declares the actions for the wallet's accounts, with a payload type for those that carry data.
 * They fall into requests, such as loading or checking, and the answers that bring the result
 * back. An answer about one account names it by the shape that the asset and payment actions also
 * build on. Secret keys travel wrapped in HiddenString, and a failed check comes back as an error
 * text inside the ordinary answer, not as an action of its own.
 */
import type {Currency, WalletAccount} from '@/constants/wallets/accounts'
import type {ServiceRecords} from '@/constants/wallets/forms'
import type {AccountID} from '@/constants/wallets/ids'
import {action} from '@/util/action'
import type {HiddenString} from '@/util/hidden-string'

export interface OfAccount {
  accountID: AccountID
}
/**
 * Shared by the plain load and the change of default, so a receiver can take in the accounts the
 * same way for both.
 */
interface Accounts {
  accounts: ReadonlyArray<WalletAccount>
}

export const createLoadAccounts = action('wallets:loadAccounts').with<{reason: 'initial-load'}>()
export const createAccountsReceived = action('wallets:accountsReceived').with<Accounts>()
export const createDeleteAccount = action('wallets:deleteAccount').with<OfAccount>()
export const createDeletedAccount = action('wallets:deletedAccount')

export const createDidSetAccountAsDefault = action('wallets:didSetAccountAsDefault').with<Accounts>()
/**
 * The whole payload can be left out here, so a receiver must cope with having none before it looks
 * for the account.
 */
export const createChangedAccountName = action('wallets:changedAccountName').withOptional<{
  account: WalletAccount
}>()
/**
 * Unlike the name change above, this one needs a payload, but the account in it may be missing.
 */
export const createAccountUpdateReceived = action('wallets:accountUpdateReceived').with<{
  account?: WalletAccount
}>()
export const createSelectAccount = action('wallets:selectAccount').with<OfAccount>()
export const createDisplayCurrencyReceived = action('wallets:displayCurrencyReceived').with<
  OfAccount & {currency: Currency}
>()
export const createDisplayCurrenciesReceived = action('wallets:displayCurrenciesReceived').with<{
  currencies: ReadonlyArray<Currency>
}>()
export const createLoadedMobileOnlyMode = action('wallets:loadedMobileOnlyMode').with<
  OfAccount & {enabled: boolean}
>()
export const createSecretKeyReceived = action('wallets:secretKeyReceived').with<{secretKey: HiddenString}>()
export const createSecretKeySeen = action('wallets:secretKeySeen')

// Making and linking an account
export const createValidateAccountName = action('wallets:validateAccountName').with<{name: string}>()
/**
 * The checked name comes back with the verdict, so an answer for "Sav" can be told from one for
 * "Savings" when the user has typed on in the meantime.
 */
export const createValidatedAccountName = action('wallets:validatedAccountName').with<{
  error?: string
  name: string
}>()
export const createValidateSecretKey = action('wallets:validateSecretKey').with<{secretKey: HiddenString}>()
/**
 * Repeats the key that was checked, still wrapped, so that the verdict can be matched to what is
 * in the field now.
 */
export const createValidatedSecretKey = action('wallets:validatedSecretKey').with<{
  error?: string
  secretKey: HiddenString
}>()
/**
 * accountID is required even when error is set, so its presence alone doesn't mean that the
 * account was made.
 */
export const createCreatedNewAccount = action('wallets:createdNewAccount').with<
  OfAccount & {error?: string}
>()
export const createLinkedExistingAccount = action('wallets:linkedExistingAccount').with<
  OfAccount & {error?: string}
>()
export const createClearErrors = action('wallets:clearErrors')

// The wallet as a whole
export const createWalletDisclaimerReceived = action('wallets:walletDisclaimerReceived').with<{
  accepted: boolean
}>()
export const createAcceptDisclaimer = action('wallets:acceptDisclaimer')
export const createResetAcceptingDisclaimer = action('wallets:resetAcceptingDisclaimer')
export const createExternalPartnersReceived = action('wallets:externalPartnersReceived').with<{
  externalPartners: ServiceRecords
}>()
export const createStaticConfigLoaded = action('wallets:staticConfigLoaded').with<{staticConfig: object}>()
