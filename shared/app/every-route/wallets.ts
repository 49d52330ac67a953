import type {WalletsModals, WalletsScreens} from '@/constants/routes/wallets'
import {noAccountID} from '@/constants/wallets/ids'
import type {Samples} from './samples'

export const wallets: Samples<WalletsModals & WalletsScreens> = () => ({
  reallyRemoveAccount: {accountID: noAccountID},
  removeAccount: {accountID: noAccountID},
  walletTeamBuilder: {namespace: 'wallets', title: ''},
})
