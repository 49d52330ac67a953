// Switches for developers.

/** Writes the actions that the store handles to the log. */
export const enableActionLogging = true
/** Does idle work at once, so that the log is complete whenever it is read. */
export const forceImmediateLogging = false

let renderDebug = false
/** For a developer to hang a trace of redraws on. The advanced settings flip it. */
export const getRenderDebug = () => renderDebug
export const toggleRenderDebug = () => {
  renderDebug = !renderDebug
}
