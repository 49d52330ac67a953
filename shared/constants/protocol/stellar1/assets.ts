/*
 * Builds the calls for asset trustlines, asset search, deposits and withdrawals, each a single
 * request with a single answer.
 */
import {oneShot} from '../stub'

export const localGetTrustlinesLocalRpcPromise = oneShot('stellar.1.local.getTrustlinesLocal')
export const localGetTrustlinesForRecipientLocalRpcPromise = oneShot(
  'stellar.1.local.getTrustlinesForRecipientLocal'
)
/**
 * Resolves with the service's answer and leaves alone any list that
 * localGetTrustlinesLocalRpcPromise returned before.
 */
export const localAddTrustlineLocalRpcPromise = oneShot('stellar.1.local.addTrustlineLocal')
export const localDeleteTrustlineLocalRpcPromise = oneShot('stellar.1.local.deleteTrustlineLocal')
export const localListPopularAssetsLocalRpcPromise = oneShot('stellar.1.local.listPopularAssetsLocal')
export const localFuzzyAssetSearchLocalRpcPromise = oneShot('stellar.1.local.fuzzyAssetSearchLocal')
export const localAssetDepositLocalRpcPromise = oneShot('stellar.1.local.assetDepositLocal')
export const localAssetWithdrawLocalRpcPromise = oneShot('stellar.1.local.assetWithdrawLocal')
