/** A browser has none; asking for it would load the whole toolkit. */
export const nativeZn = () => undefined
