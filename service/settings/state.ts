export type SettingsState = Record<never, never>

export const emptySettings = (): SettingsState => ({})
