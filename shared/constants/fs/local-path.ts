/** The name of a file on this device. */
export const getLocalPathName = (path: string) => path.split('/').findLast(part => part !== '') ?? ''

/** What is about to be shared, in a few words. */
export const getSharePathArrayDescription = (paths: ReadonlyArray<string>) =>
  paths.length > 1 ? `${paths.length} items` : getLocalPathName(paths[0] ?? '')
