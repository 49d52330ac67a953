/** The root of the encrypted file system. */
export const defaultZNFSPath = '/zarnith'
const defaultPrivatePrefix = '/private/'

export const privateFolderWithUsers = (users: ReadonlyArray<string>) =>
  `${defaultZNFSPath}${defaultPrivatePrefix}${[...new Set(users)].join(',')}`

export const teamFolder = (teamname: string) => `${defaultZNFSPath}/team/${teamname}`
