import {File} from 'expo-file-system'

/** Where a "file:" address can be drawn or played from. */
export const sourceOf = (uri: string) => uri

export const deleteFile = async (path: string) => {
  const file = new File(`file://${path}`)
  if (file.exists) file.delete()
}
