export type CryptoCalls = Record<never, never>

export type CryptoIncoming = Record<never, never>
