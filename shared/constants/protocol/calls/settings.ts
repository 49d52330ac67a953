export type SettingsCalls = Record<never, never>

export type SettingsIncoming = Record<never, never>
