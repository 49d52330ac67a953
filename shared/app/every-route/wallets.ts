import type {WalletsModals, WalletsScreens} from '@/constants/routes/wallets'
import {noAccountID} from '@/constants/wallets/ids'
import type {Samples} from './samples'

export const wallets: Samples<WalletsModals & WalletsScreens> = ({world}) => {
  const accountID = world.wallets.accounts.get('alice')?.find(({name}) => name === 'spare')?.id ?? noAccountID
  return {
    reallyRemoveAccount: {accountID},
    removeAccount: {accountID},
    walletTeamBuilder: {namespace: 'wallets', title: ''},
  }
}
