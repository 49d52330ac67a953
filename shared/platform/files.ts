import {File} from 'expo-file-system'

/** Where a file can be drawn or played from, given its path or its "file:" address. Other addresses stay. */
export const sourceOf = (file: string) =>
  /^\/(?!\/)/.test(file)
    ? // The pickers give paths that are escaped already.
      `file://${file.replace(/%(?![\da-f]{2})|[^%/]+/gi, encodeURIComponent)}`
    : file

/** The phone reads no type from an address that holds one of these. */
const escapeMark = (mark: string) => `%${mark.charCodeAt(0).toString(16)}`

/** The address of a file whose name may hold anything, also "#", "?" or "%". */
export const uriOf = (path: string) =>
  `file://${path.replace(/[^/]+/g, encodeURIComponent).replace(/[!'*~]/g, escapeMark)}`

export const deleteFile = async (path: string) => {
  const file = new File(uriOf(path))
  if (file.exists) file.delete()
}
