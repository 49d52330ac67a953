export type PushCalls = Record<never, never>
