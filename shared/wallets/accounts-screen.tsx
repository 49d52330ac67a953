import {Box, Text} from '@/common-adapters'
import type {RouteOptions} from '@/constants/routes/route-table'
import {globalMargins} from '@/styles'

/** Where everything that would move money ends. */
export const WalletAccountsScreen = () => (
  <Box style={{padding: globalMargins.small}}>
    <Text type="BodyBig">Stellar Transactions Are No Longer Supported in the Zarnith App</Text>
  </Box>
)

WalletAccountsScreen.navigationOptions = {headerShown: true, title: 'Wallet'} satisfies RouteOptions
