/*
 * Loads the list of wallet accounts, deletes an account, and sends payment actions to the
 * onboarding screen. A deletion doesn't touch the list itself: it returns deletedAccount, which
 * the first listener answers with a full load, so the list shown is the service's own.
 */
import {createNavigateAppend} from '@/constants/actions/route-tree'
import {createAccountsReceived, createDeletedAccount} from '@/constants/actions/wallets'
import {
  localDeleteWalletAccountLocalRpcPromise,
  localGetWalletAccountsLocalRpcPromise,
} from '@/constants/protocol/stellar1'
import {
  accountResultToAccount,
  checkOnlineWaitingKey,
  deleteAccountWaitingKey,
  loadAccountsWaitingKey,
} from '@/constants/wallets/accounts'
import logger from '@/engine/logger'
import {latestOnly} from '@/util/latest-only'
import {listenAction} from '@/util/listener'

const loadAccounts = async () => {
  const listed = await localGetWalletAccountsLocalRpcPromise(undefined, [
    checkOnlineWaitingKey,
    loadAccountsWaitingKey,
  ])
  const accounts = (listed ?? []).map(accountResultToAccount)
  // An account without an id is reported in the log but still passed on with the rest.
  for (const {accountID, isDefault} of accounts)
    if (!accountID) logger.error(`Found empty accountID, isDefault: ${isDefault}`)
  return createAccountsReceived({accounts})
}

export const initWallets = () => {
  // Made once and shared by both action types, so a load asked for by a screen and one that
  // follows a deletion are weighed against each other.
  const latest = latestOnly()
  // Without a signed-in user nothing is loaded and the stored accounts stay as they are.
  listenAction(['wallets:loadAccounts', 'wallets:deletedAccount'], ({config}, _action, api) =>
    config.loggedIn ? latest(api, loadAccounts) : logger.error('not logged in')
  )

  listenAction('wallets:deleteAccount', async (_state, {payload: {accountID}}) => {
    await localDeleteWalletAccountLocalRpcPromise(
      {accountID, userAcknowledged: 'yes'},
      deleteAccountWaitingKey
    )
    // Reached only if the call succeeds; a failed deletion triggers no reload.
    return createDeletedAccount()
  })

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
