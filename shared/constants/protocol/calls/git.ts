export type GitCalls = Record<never, never>
