export type ContactsCalls = Record<never, never>
