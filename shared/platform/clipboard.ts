import {setStringAsync} from 'expo-clipboard'

/** Fails unless the text is on the clipboard. */
export const copyText = async (text: string) => {
  if (!(await setStringAsync(text))) throw new Error("The text couldn't be copied.")
}
