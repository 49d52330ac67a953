export type DevicesCalls = Record<never, never>

export type DevicesIncoming = Record<never, never>
