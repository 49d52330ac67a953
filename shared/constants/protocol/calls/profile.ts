export type ProfileCalls = Record<never, never>

export type ProfileIncoming = Record<never, never>
