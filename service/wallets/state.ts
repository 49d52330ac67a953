export interface Account {
  balance: string
  id: string
  isDefault: boolean
  /** Its key is kept from this device. */
  isReadOnly: boolean
  name: string
  secretKey: string
}

export interface WalletsState {
  /** Of the users who have set up a wallet. */
  accounts: Map<string, Array<Account>>
}

export const emptyWallets = (): WalletsState => ({accounts: new Map()})
