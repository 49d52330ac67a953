export type ProvisionCalls = Record<never, never>

export type ProvisionIncoming = Record<never, never>
