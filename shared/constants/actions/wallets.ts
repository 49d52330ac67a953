import type {AccountID} from '@/constants/wallets/ids'
import {action} from '@/util/action'
import type {HiddenString} from '@/util/hidden-string'

/** Opens the form to send money, filled in. */
export const createOpenSendRequestForm = action('wallets:openSendRequestForm').with<{
  amount: string
  /** A code such as "USD", or "XLM". */
  currency: string
  from: AccountID
  recipientType: 'zarnithUser'
  secretNote: HiddenString
  to: string
}>()
