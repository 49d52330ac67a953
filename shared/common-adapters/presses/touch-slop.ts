/** Of a fingertip. */
const touchSize = 44

const missing = (size: number) => Math.max(0, (touchSize - size) / 2)

/** The room around something low that takes presses, too. Without a width it is taken to be wide enough. */
export const touchSlop = (height: number, width = touchSize) => ({
  bottom: missing(height),
  left: missing(width),
  right: missing(width),
  top: missing(height),
})
