export type WalletsState = Record<never, never>

export const emptyWallets = (): WalletsState => ({})
