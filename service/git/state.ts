export type GitState = Record<never, never>

export const emptyGit = (): GitState => ({})
