import {getItemAsync, setItemAsync} from 'expo-secure-store'

const key = 'unsent'

/** What the phone encrypts with a key of its own, and keeps until the app is removed. */
export const readSafe = async () => (await getItemAsync(key)) ?? ''

export const writeSafe = (text: string) => setItemAsync(key, text)
