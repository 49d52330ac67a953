/*
 * Declares the wallet routes: screens that, apart from the team builder, take no parameters, and
 * two modals that need an `AccountID`.
 */
import type {AccountID} from '@/constants/wallets/ids'
import type {TeamBuildingParams} from './team-building'

export interface WalletsScreens {
  chooseAssetForm: undefined
  confirmForm: undefined
  createNewAccount: undefined
  linkExisting: undefined
  pickAssetForm: undefined
  qrScan: undefined
  receive: undefined
  renameAccount: undefined
  sendReceiveForm: undefined
  sep7Confirm: undefined
  setDefaultAccount: undefined
  /**
   * All features' routes merge into one map, so another feature can't declare a `settings` with
   * different parameters.
   */
  settings: undefined
  transactionDetails: undefined
  trustline: undefined
  walletOnboarding: undefined
  walletTeamBuilder: TeamBuildingParams
  walletsRoot: undefined
  whatIsStellarModal: undefined
}

export interface WalletsModals {
  reallyRemoveAccount: {accountID: AccountID}
  removeAccount: {accountID: AccountID}
}
