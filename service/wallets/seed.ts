/*
 * Gives two users their first wallets, with ids and keys derived from owner and account name.
 */
import {idOf, toBytes} from '../id'
import type {Seed} from '../world'
import type {Account} from './state'

/**
 * There are 32 characters, so the 256 byte values spread evenly over them: byte 35 gives 35 % 32 =
 * 3, which is "D".
 */
const digits = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ234567'

/** Only looks like a key: 56 capital letters and digits, of which the first tells its kind. */
const keyOf = (kind: 'G' | 'S', words: string) =>
  kind + [...toBytes(idOf(`${kind} ${words}`, 55))].map(byte => digits[byte % digits.length]).join('')

/**
 * The name "main" makes an account the default; more comes last and can override anything.
 */
const accountOf = (owner: string, name: string, balance: string, more?: Partial<Account>): Account => ({
  balance,
  id: keyOf('G', `${owner} ${name}`),
  isDefault: name === 'main',
  isReadOnly: false,
  name,
  secretKey: keyOf('S', `${owner} ${name}`),
  ...more,
})

export const seedWallets: Seed = ({wallets: {accounts}}) => {
  accounts.set('alice', [
    accountOf('alice', 'travel', '40.00 XLM', {isReadOnly: true}),
    accountOf('alice', 'spare', '12.50 XLM'),
    accountOf('alice', 'main', '318.75 XLM'),
  ])
  accounts.set('bob', [accountOf('bob', 'main', '96.00 XLM')])
}
