/*
 * Types the few wallet requests made here. `getWalletAccountsLocal` comes first in practice, since
 * its entries supply the `accountID` that the calls for deleting an account and for reading its
 * secret key take.
 */
import type {Call} from '../wire'
import type {List} from './chat-records'

export interface WalletAccountLocal {
  accountID: string
  accountModeEditable: boolean
  /** In the service's words. */
  balanceDescription: string
  canAddTrustline: boolean
  /**
   * Separate from `deviceReadOnly`, so check the flag that fits the action.
   */
  canSubmitTx: boolean
  currencyLocal: {code: string; description: string; name: string; symbol: string}
  /** This device may not use its secret key. */
  deviceReadOnly: boolean
  isDefault: boolean
  name: string
}

export interface WalletsCalls {
  'stellar.1.local.deleteWalletAccountLocal': Call<{accountID: string; userAcknowledged: string}>
  'stellar.1.local.getWalletAccountSecretKeyLocal': Call<{accountID: string}, string>
  'stellar.1.local.getWalletAccountsLocal': Call<undefined, List<WalletAccountLocal>>
  'stellar.1.local.hasAcceptedDisclaimerLocal': Call<undefined, boolean>
}
