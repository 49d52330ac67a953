// Switches for developers. They are fixed in the build.

/** Writes the actions that the store handles to the log. */
export const enableActionLogging = true
/** Does idle work at once, so that the log is complete whenever it is read. */
export const forceImmediateLogging = false
