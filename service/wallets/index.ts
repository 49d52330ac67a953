import {createHash} from 'node:crypto'
import {refusal} from '../error'
import type {Handlers} from '../handlers'

/** Keys of the wallet's network are 56 capital letters and digits; the first letter tells their kind. */
const keyOf = (kind: 'G' | 'S', words: string) => {
  const digits = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ234567'
  const bytes = [...createHash('sha512').update(`${kind} ${words}`).digest()]
  return (
    kind +
    bytes
      .slice(0, 55)
      .map(byte => digits[byte % digits.length])
      .join('')
  )
}

/** Everybody has one account, with nothing in it. */
export const wallets: Handlers = {
  'stellar.1.local.getWalletAccountSecretKeyLocal': ({accountID}, _world, {me}) => {
    if (accountID !== keyOf('G', me)) throw refusal('scnotfound', 'This account is not yours.')
    return keyOf('S', me)
  },
  'stellar.1.local.getWalletAccountsLocal': (_params, _world, {me}) => [
    {
      accountID: keyOf('G', me),
      accountModeEditable: false,
      balanceDescription: '0 XLM',
      canAddTrustline: false,
      canSubmitTx: false,
      currencyLocal: {code: 'XLM', description: 'XLM', name: 'XLM', symbol: 'XLM'},
      deviceReadOnly: false,
      isDefault: true,
      name: `${me}’s account`,
    },
  ],
}
