/*
 * Builds the calls that list, create, link, rename and delete wallet accounts, and those for their
 * assets and display currency. All are one-shot and independent: none reads what another returned,
 * so a caller passes on itself whatever a later call needs. Changing an account here doesn't
 * update account data that was fetched earlier.
 */
import {oneShot} from '../stub'

/**
 * Both uses of the word stay in the name: the interface 'local' comes first and the method
 * 'getWalletAccountsLocal' keeps its ending, giving local + GetWalletAccountsLocal + RpcPromise.
 */
export const localGetWalletAccountsLocalRpcPromise = oneShot('stellar.1.local.getWalletAccountsLocal')
export const localGetWalletAccountLocalRpcPromise = oneShot('stellar.1.local.getWalletAccountLocal')
export const localCreateWalletAccountLocalRpcPromise = oneShot('stellar.1.local.createWalletAccountLocal')
export const localLinkNewWalletAccountLocalRpcPromise = oneShot('stellar.1.local.linkNewWalletAccountLocal')
export const localDeleteWalletAccountLocalRpcPromise = oneShot('stellar.1.local.deleteWalletAccountLocal')
export const localChangeWalletAccountNameLocalRpcPromise = oneShot(
  'stellar.1.local.changeWalletAccountNameLocal'
)
export const localValidateAccountNameLocalRpcPromise = oneShot('stellar.1.local.validateAccountNameLocal')
export const localSetWalletAccountAsDefaultLocalRpcPromise = oneShot(
  'stellar.1.local.setWalletAccountAsDefaultLocal'
)
export const localGetWalletAccountSecretKeyLocalRpcPromise = oneShot(
  'stellar.1.local.getWalletAccountSecretKeyLocal'
)
export const localValidateSecretKeyLocalRpcPromise = oneShot('stellar.1.local.validateSecretKeyLocal')
export const localIsAccountMobileOnlyLocalRpcPromise = oneShot('stellar.1.local.isAccountMobileOnlyLocal')
export const localSetAccountMobileOnlyLocalRpcPromise = oneShot('stellar.1.local.setAccountMobileOnlyLocal')
export const localSetAccountAllDevicesLocalRpcPromise = oneShot('stellar.1.local.setAccountAllDevicesLocal')
export const localGetAccountAssetsLocalRpcPromise = oneShot('stellar.1.local.getAccountAssetsLocal')
/**
 * Chat's threads export a stub of the same name for 'chat.1.local.markAsReadLocal'. Import each
 * through its own protocol's namespace, or the two names collide.
 */
export const localMarkAsReadLocalRpcPromise = oneShot('stellar.1.local.markAsReadLocal')

export const localGetDisplayCurrenciesLocalRpcPromise = oneShot('stellar.1.local.getDisplayCurrenciesLocal')
export const localGetDisplayCurrencyLocalRpcPromise = oneShot('stellar.1.local.getDisplayCurrencyLocal')
export const localChangeDisplayCurrencyLocalRpcPromise = oneShot('stellar.1.local.changeDisplayCurrencyLocal')
