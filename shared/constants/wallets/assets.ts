/*
 * Describes assets, what an account holds of them and which ones people accept. An asset is either
 * a full description or the word 'native', and assetDescriptionToAssetID turns both into one
 * string ID. Trustline keys its descriptions and acceptance limits by that ID, so the data about
 * an asset can be joined across its maps and lists.
 */
import {type AccountID, noAccountID} from './ids'

export interface AssetDescription {
  code: string
  depositButtonText: string
  infoUrl: string
  infoUrlText: string
  issuerAccountID: AccountID
  issuerName: string
  issuerVerifiedDomain: string
  showDepositButton: boolean
  showWithdrawButton: boolean
  withdrawButtonText: string
}

export const emptyAssetDescription: AssetDescription = {
  code: '',
  depositButtonText: '',
  infoUrl: '',
  infoUrlText: '',
  issuerAccountID: noAccountID,
  issuerName: '',
  issuerVerifiedDomain: '',
  showDepositButton: false,
  showWithdrawButton: false,
  withdrawButtonText: '',
}

/**
 * Fields that are given win over the empty ones, and so does a field passed explicitly as
 * undefined.
 */
export const makeAssetDescription = (fields?: Partial<AssetDescription>): AssetDescription => ({
  ...emptyAssetDescription,
  ...fields,
})

/** Lumens have no description. */
export type Asset = AssetDescription | 'native'
export type AssetID = string

/**
 * Issuer 'G1' with code 'USD' gives 'G1-USD'. The issuer has to be in the ID because two issuers
 * can use the same code. The empty description gives 'NOACCOUNTID-', not an empty string.
 */
export const assetDescriptionToAssetID = (asset: Asset): AssetID =>
  asset === 'native' ? 'XLM' : `${asset.issuerAccountID}-${asset.code}`

/** What an account holds of one asset. */
export interface AccountAsset extends Omit<AssetDescription, 'code'> {
  /**
   * Takes the place of code, which the Omit drops.
   */
  assetCode: string
  availableToSendWorth: string
  balanceAvailableToSend: string
  balanceTotal: string
  canAddTrustline: boolean
  name: string
  reserves: ReadonlyArray<{amount: string; description: string}>
  useSep24: boolean
  worth: string
  worthCurrency: string
}

/** How much of each asset somebody accepts. */
export type TrustLimits = ReadonlyMap<AssetID, number>

export interface Trustline {
  acceptedAssets: Map<AccountID, TrustLimits>
  acceptedAssetsByUsername: Map<string, TrustLimits>
  assetMap: Map<AssetID, AssetDescription>
  expandedAssets: Set<AssetID>
  loaded: boolean
  popularAssets: ReadonlyArray<AssetID>
  /** Absent while no search is shown. */
  searchingAssets?: ReadonlyArray<AssetID>
  totalAssetsCount: number
}

/**
 * Builds new maps and sets on every call, so two states don't share them.
 */
export const makeTrustline = (): Trustline => ({
  acceptedAssets: new Map(),
  acceptedAssetsByUsername: new Map(),
  assetMap: new Map(),
  expandedAssets: new Set(),
  loaded: false,
  popularAssets: [],
  totalAssetsCount: 0,
})
