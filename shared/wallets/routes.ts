import type {AccountID} from '@/constants/wallets/ids'
import {comingScreen} from '@/router-v2/coming-screen'
import type {RouteTable} from '@/router-v2/route-table'
import type {TeamBuildingParams} from '@/team-building/route-params'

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
  settings: undefined
  transactionDetails: undefined
  trustline: undefined
  walletOnboarding: undefined
  walletTeamBuilder: TeamBuildingParams
  walletsRoot: undefined
  whatIsStellarModal: undefined
  zarnithLinkError: {errorSource: 'app'}
}

export interface WalletsModals {
  reallyRemoveAccount: {accountID: AccountID}
  removeAccount: {accountID: AccountID}
}

export const newRoutes: RouteTable<WalletsScreens> = {
  chooseAssetForm: comingScreen,
  confirmForm: comingScreen,
  createNewAccount: comingScreen,
  linkExisting: comingScreen,
  pickAssetForm: comingScreen,
  qrScan: comingScreen,
  receive: comingScreen,
  renameAccount: comingScreen,
  sendReceiveForm: comingScreen,
  sep7Confirm: comingScreen,
  setDefaultAccount: comingScreen,
  settings: comingScreen,
  transactionDetails: comingScreen,
  trustline: comingScreen,
  walletOnboarding: comingScreen,
  walletTeamBuilder: comingScreen,
  walletsRoot: comingScreen,
  whatIsStellarModal: comingScreen,
  zarnithLinkError: comingScreen,
}

export const newModalRoutes: RouteTable<WalletsModals> = {
  reallyRemoveAccount: comingScreen,
  removeAccount: comingScreen,
}
