import {createNavigateAppend} from '@/constants/actions/route-tree'
import {listenAction} from '@/util/listener'

export const initWallets = () => {
  // This app moves no money, which the wallet's screen says.
  listenAction(
    [
      'wallets:cancelPayment',
      'wallets:cancelRequest',
      'wallets:openSendRequestForm',
      'wallets:showTransaction',
    ],
    () => createNavigateAppend({path: ['walletOnboarding']})
  )
}
