/** The name of a file on this device. */
export const getLocalPathName = (path: string) => path.split('/').findLast(part => part !== '') ?? ''
