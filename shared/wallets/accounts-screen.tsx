/*
 * Shows the user's wallet accounts, or a short text for somebody who never set up a wallet. The
 * load has two results that travel separately: the accounts go through the store, where `Accounts`
 * selects them, while the accepted disclaimer comes back as the data of `useLoad` and decides
 * which of the two is drawn.
 */
import {Banner, LoadFailed, LoadingLine, ScrollView, Text} from '@/common-adapters'
import {createLoadAccounts} from '@/constants/actions/wallets'
import {localHasAcceptedDisclaimerLocalRpcPromise} from '@/constants/protocol/stellar1'
import type {RouteOptions} from '@/constants/routes/route-table'
import {loadAccountsWaitingKey, sortAccounts} from '@/constants/wallets/accounts'
import {globalMargins, styleSheetCreate} from '@/styles'
import {carryOut} from '@/util/carry-out'
import {useDispatch, useSelector} from '@/util/container'
import {useInView} from '@/util/use-in-view'
import {useLoad} from '@/util/use-load'
import {AccountRow} from './account-row'

const Accounts = () => {
  // `values()` gives an iterator over the map, which `sortAccounts` turns into the list that is
  // drawn.
  const accounts = sortAccounts(useSelector(({wallets}) => wallets.accountMap).values())
  return (
    <>
      <Text type="Body">
        Please export your stellar balances to alternative wallets using your secret keys below.
      </Text>
      <Banner inline color="yellow">
        Only paste your secret key in 100% safe places. Anyone with this key could steal your Stellar account.
      </Banner>
      {accounts.map(account => (
        <AccountRow key={account.accountID} account={account} />
      ))}
    </>
  )
}

/** Where everything that would move money ends. */
export const WalletAccountsScreen = () => {
  const styles = useStyles()
  const dispatch = useDispatch()
  const load = async () => {
    // Both calls run side by side, and if either fails the whole load does. The first result is
    // skipped, as the accounts are read from the store.
    const [, accepted] = await Promise.all([
      carryOut(dispatch, () => createLoadAccounts({reason: 'initial-load'})),
      localHasAcceptedDisclaimerLocalRpcPromise(undefined, loadAccountsWaitingKey),
    ])
    return accepted
  }
  // With `onlyOnRequest` the hook starts nothing by itself, neither on mounting nor on a new
  // connection; `useInView` and the retry button are what call `reload`.
  const {data: accepted, error, loading, reload} = useLoad(load, '', {onlyOnRequest: true})
  useInView(reload)
  // `accepted` is undefined until the first answer, so neither the accounts nor the empty text
  // shows too early; hence the comparison with false. After a failed reload the earlier data
  // remains, and the accounts stay below the error.
  return (
    <>
      <ScrollView contentContainerStyle={styles.page}>
        <Text type="BodyBig">Stellar Transactions Are No Longer Supported in the Zarnith App</Text>
        {error && <LoadFailed flush error={error} what="your accounts" onRetry={reload} />}
        {accepted && <Accounts />}
        {!error && accepted === false && (
          <Text type="Body">
            It looks like you never setup your Stellar wallet, enjoy this empty space for a little while
          </Text>
        )}
      </ScrollView>
      {loading && <LoadingLine />}
    </>
  )
}

WalletAccountsScreen.navigationOptions = {headerShown: true, title: 'Wallet'} satisfies RouteOptions

const useStyles = styleSheetCreate(() => ({
  page: {gap: globalMargins.small, padding: globalMargins.small},
}))
