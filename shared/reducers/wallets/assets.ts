/*
 * Handles the assets of accounts, the trustline data and the messages of deposits and withdrawals.
 * Trustline descriptions are kept once, in assetMap, while the popular and found lists hold just
 * ids into it. A handler that receives descriptions passes them to store, which files them and
 * returns those ids in the same order.
 */
import {type AssetDescription, assetDescriptionToAssetID, type Trustline} from '@/constants/wallets/assets'
import {keepSame} from '@/util/keep-same'
import {sets, type WalletsHandlers} from './handlers'

/**
 * keepSame gets the present value first, which is undefined for a new key, and its result is what
 * the map keeps.
 */
const put = <Value>(map: Map<string, Value>, key: string, value: Value) => {
  map.set(key, keepSame(map.get(key), value))
}

/** Returns their ids. */
const store = ({assetMap}: Trustline, descriptions: ReadonlyArray<AssetDescription>) =>
  descriptions.map(asset => {
    const id = assetDescriptionToAssetID(asset)
    put(assetMap, id, asset)
    return id
  })

/**
 * A new deposit or withdrawal starts without the message and error of the one before.
 */
const beginTransfer = sets(() => ({sep6Error: false, sep6Message: ''}))

export const assets: WalletsHandlers = {
  'wallets:assetDeposit': beginTransfer,
  'wallets:assetsReceived': ({assetsMap}, {payload}) => put(assetsMap, payload.accountID, payload.assets),
  'wallets:assetWithdraw': beginTransfer,
  'wallets:changedTrustline': sets(({error = ''}) => ({changeTrustlineError: error})),
  'wallets:clearTrustlineSearchResults': ({trustline}) => {
    // Cleared results are undefined, while an emptied search text leaves an empty list, so the two
    // can be told apart.
    trustline.searchingAssets = undefined
  },
  'wallets:setSEP6Message': sets(({error, message}) => ({sep6Error: error, sep6Message: message})),
  'wallets:setTrustlineAcceptedAssets': ({trustline}, {payload}) => {
    put(trustline.acceptedAssets, payload.accountID, payload.limits)
    // Called to file the descriptions; the returned ids aren't needed here.
    store(trustline, payload.assets)
  },
  'wallets:setTrustlineAcceptedAssetsByUsername': ({trustline}, {payload}) => {
    put(trustline.acceptedAssetsByUsername, payload.username, payload.limits)
    store(trustline, payload.assets)
  },
  'wallets:setTrustlineExpanded': ({trustline}, {payload: {assetID, expanded}}) => {
    trustline.expandedAssets[expanded ? 'add' : 'delete'](assetID)
  },
  'wallets:setTrustlinePopularAssets': ({trustline}, {payload}) => {
    trustline.loaded = true
    trustline.popularAssets = store(trustline, payload.assets)
    trustline.totalAssetsCount = payload.totalCount
  },
  'wallets:setTrustlineSearchResults': ({trustline}, {payload}) => {
    trustline.searchingAssets = store(trustline, payload.assets)
  },
  'wallets:setTrustlineSearchText': ({trustline}, {payload}) => {
    // With a text, the earlier results stay until setTrustlineSearchResults replaces them.
    if (!payload.text) trustline.searchingAssets = []
  },
}
