export type ProfileState = Record<never, never>

export const emptyProfile = (): ProfileState => ({})
