/** Values that the phone encrypts with a key of its own, and keeps until the app is removed. */
export {getItemAsync, setItemAsync} from 'expo-secure-store'
