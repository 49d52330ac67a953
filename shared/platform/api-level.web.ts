/** The browser stands in for a phone with Android 14. */
export const apiLevel = 34
