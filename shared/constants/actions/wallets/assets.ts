/*
 * Declares the actions for the assets an account holds and for the trustlines that let it accept
 * more. Lists of asset descriptions share one payload shape, to which each action adds whose they
 * are or how many there are. Search text, its results and their clearing are separate actions, so
 * results can arrive after the text has changed again.
 */
import type {AccountAsset, AssetDescription, AssetID, TrustLimits} from '@/constants/wallets/assets'
import {action} from '@/util/action'
import type {OfAccount} from './accounts'

interface Assets {
  assets: ReadonlyArray<AssetDescription>
}

export const createAssetsReceived = action('wallets:assetsReceived').with<
  OfAccount & {assets: ReadonlyArray<AccountAsset>}
>()
export const createAssetDeposit = action('wallets:assetDeposit')
export const createAssetWithdraw = action('wallets:assetWithdraw')
/**
 * Here error is a flag on the message, whereas the trustline change below carries the error text
 * itself.
 */
export const createSetSEP6Message = action('wallets:setSEP6Message').with<{error: boolean; message: string}>()

/**
 * Sent without a payload when there is no error to report.
 */
export const createChangedTrustline = action('wallets:changedTrustline').withOptional<{error: string}>()
export const createSetTrustlineExpanded = action('wallets:setTrustlineExpanded').with<{
  assetID: AssetID
  expanded: boolean
}>()
export const createSetTrustlineAcceptedAssets = action('wallets:setTrustlineAcceptedAssets').with<
  Assets & OfAccount & {limits: TrustLimits}
>()
/**
 * Keyed by username and not by account ID, for when the assets of another user are wanted.
 */
export const createSetTrustlineAcceptedAssetsByUsername = action(
  'wallets:setTrustlineAcceptedAssetsByUsername'
).with<Assets & {limits: TrustLimits; username: string}>()
/**
 * totalCount is sent apart from the list, so the list may hold fewer assets than there are.
 */
export const createSetTrustlinePopularAssets = action('wallets:setTrustlinePopularAssets').with<
  Assets & {totalCount: number}
>()
export const createSetTrustlineSearchText = action('wallets:setTrustlineSearchText').with<{text: string}>()
export const createSetTrustlineSearchResults = action('wallets:setTrustlineSearchResults').with<Assets>()
export const createClearTrustlineSearchResults = action('wallets:clearTrustlineSearchResults')
