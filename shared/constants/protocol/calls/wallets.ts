import type {Call} from '../wire'
import type {List} from './chat-records'

export interface WalletAccountLocal {
  accountID: string
  accountModeEditable: boolean
  /** In the service's words. */
  balanceDescription: string
  canAddTrustline: boolean
  canSubmitTx: boolean
  currencyLocal: {code: string; description: string; name: string; symbol: string}
  deviceReadOnly: boolean
  isDefault: boolean
  name: string
}

export interface WalletsCalls {
  'stellar.1.local.getWalletAccountSecretKeyLocal': Call<{accountID: string}, string>
  'stellar.1.local.getWalletAccountsLocal': Call<undefined, List<WalletAccountLocal>>
}
