/*
 * Maps the wallet's route names to what they draw. The screens all share one entry, while the two
 * modals are the successive steps of removing an account.
 */
import type {RouteTable} from '@/constants/routes/route-table'
import type {WalletsModals, WalletsScreens} from '@/constants/routes/wallets'
import {colors} from '@/styles'
import {WalletAccountsScreen} from './accounts-screen'
import {ReallyRemoveAccountPopup} from './really-remove-account'
import {RemoveAccountPopup} from './remove-account'

/**
 * One object stands behind every screen route, so an option added here would apply to all of them.
 */
const accounts = {getScreen: () => WalletAccountsScreen}

/** Whatever would move money ends on the screen that says why it can't. */
export const newRoutes: RouteTable<WalletsScreens> = {
  chooseAssetForm: accounts,
  confirmForm: accounts,
  createNewAccount: accounts,
  linkExisting: accounts,
  pickAssetForm: accounts,
  qrScan: accounts,
  receive: accounts,
  renameAccount: accounts,
  sendReceiveForm: accounts,
  sep7Confirm: accounts,
  setDefaultAccount: accounts,
  settings: accounts,
  transactionDetails: accounts,
  trustline: accounts,
  walletOnboarding: accounts,
  walletTeamBuilder: accounts,
  walletsRoot: accounts,
  whatIsStellarModal: accounts,
}

/**
 * The yellow matches the popup's own background, so the safe area around it doesn't stand out in
 * another colour.
 */
export const newModalRoutes: RouteTable<WalletsModals> = {
  reallyRemoveAccount: {
    getOptions: {safeAreaStyle: {backgroundColor: colors.yellow}},
    getScreen: () => ReallyRemoveAccountPopup,
  },
  removeAccount: {getScreen: () => RemoveAccountPopup},
}
