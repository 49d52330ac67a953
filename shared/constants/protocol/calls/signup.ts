export type SignupCalls = Record<never, never>

export type SignupIncoming = Record<never, never>
