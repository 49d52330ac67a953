/**
 * Recognises a Tarnwrap file by its ending alone; upper and lower case differ.
 */
const tarnwrapEncryptedExtension = '.encrypted.tarnwrap'
const tarnwrapSignedExtension = '.signed.tarnwrap'

export const isPathTarnwrap = (path: string) =>
  path.endsWith(tarnwrapEncryptedExtension) || path.endsWith(tarnwrapSignedExtension)
