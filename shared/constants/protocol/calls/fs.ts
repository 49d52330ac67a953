export type FsCalls = Record<never, never>

export type FsIncoming = Record<never, never>
