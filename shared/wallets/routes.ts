import type {RouteTable} from '@/constants/routes/route-table'
import type {WalletsModals, WalletsScreens} from '@/constants/routes/wallets'
import {comingScreen} from '@/router-v2/coming-screen'
import {WalletAccountsScreen} from './accounts-screen'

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
  walletOnboarding: {getScreen: () => WalletAccountsScreen},
  walletTeamBuilder: comingScreen,
  walletsRoot: comingScreen,
  whatIsStellarModal: comingScreen,
}

export const newModalRoutes: RouteTable<WalletsModals> = {
  reallyRemoveAccount: comingScreen,
  removeAccount: comingScreen,
}
