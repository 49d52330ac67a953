/*
 * Serves a user's wallet accounts from the world. Calls that name an account go through
 * ownAccount, which searches only the caller's list, so an account of somebody else is refused
 * just like one that doesn't exist.
 */
import {refusal} from '../error'
import type {Handlers} from '../handlers'
import type {World} from '../world'

/**
 * The empty list is not stored. A user without a wallet therefore stays absent from the map, and
 * absence is what hasAcceptedDisclaimerLocal reports as false.
 */
const accountsOf = ({wallets}: World, me: string) => wallets.accounts.get(me) ?? []

const ownAccount = (world: World, me: string, accountID: string) => {
  const account = accountsOf(world, me).find(({id}) => id === accountID)
  if (account) return account
  throw refusal('scnotfound', 'You have no such account.')
}

export const wallets: Handlers = {
  'stellar.1.local.deleteWalletAccountLocal': ({accountID, userAcknowledged}, world, {me}) => {
    const account = ownAccount(world, me, accountID)
    if (userAcknowledged !== 'yes') throw refusal('scinputerror', 'The user has not agreed.')
    if (account.isDefault) throw refusal('scgeneric', 'The default account can’t be removed.')
    // Comparing by identity works because ownAccount returns the very object in the list. A new
    // array replaces the old one, which is left unchanged.
    world.wallets.accounts.set(
      me,
      accountsOf(world, me).filter(other => other !== account)
    )
  },
  'stellar.1.local.getWalletAccountSecretKeyLocal': ({accountID}, world, {me}) => {
    const {isReadOnly, secretKey} = ownAccount(world, me, accountID)
    // The seeded "travel" account of alice ends here, while "spare" gives its key.
    if (isReadOnly) throw refusal('scgeneric', 'This device may not use the key of this account.')
    return secretKey
  },
  'stellar.1.local.getWalletAccountsLocal': (_params, world, {me}) =>
    accountsOf(world, me).map(({balance, id, isDefault, isReadOnly, name}) => ({
      accountID: id,
      accountModeEditable: false,
      balanceDescription: balance,
      canAddTrustline: false,
      canSubmitTx: false,
      currencyLocal: {code: 'USD', description: 'USD ($)', name: 'US Dollar', symbol: '$'},
      deviceReadOnly: isReadOnly,
      isDefault,
      name,
    })),
  'stellar.1.local.hasAcceptedDisclaimerLocal': (_params, world, {me}) => world.wallets.accounts.has(me),
}
