/** A browser has no place to keep secrets in, so this goes with the tab. */
export const getItemAsync = async (key: string) => sessionStorage.getItem(key)
export const setItemAsync = async (key: string, value: string) => sessionStorage.setItem(key, value)
