/** What the client uses of it, so that checks run before it is installed. */
declare module 'expo-secure-store' {
  export const getItemAsync: (key: string) => Promise<string | null>
  export const setItemAsync: (key: string, value: string) => Promise<void>
}
