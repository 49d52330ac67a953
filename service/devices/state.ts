export type DevicesState = Record<never, never>

export const emptyDevices = (): DevicesState => ({})
