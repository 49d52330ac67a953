/**
 * Declares no calls in either direction: both types are without keys.
 */
export type AutoresetCalls = Record<never, never>

export type AutoresetIncoming = Record<never, never>
