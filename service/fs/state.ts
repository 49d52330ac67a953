export type FsState = Record<never, never>

export const emptyFs = (): FsState => ({})
