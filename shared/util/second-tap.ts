interface Tap {
  /** In milliseconds. */
  at: number
  x: number
  y: number
}

/** As long as a double tap takes from one press to the next, and about as wide as a fingertip. */
const longest = 400
const farthest = 40

let last: Tap | undefined
let hasAppeared = false

/** Something else is now under the finger: a page or a sheet has come or gone. */
export const noteAppearance = () => {
  hasAppeared = true
}

/**
 * Whether the tap is the rest of a double tap whose beginning has changed what it would hit. "Skip" may stand where
 * the next page has another one.
 */
export const isLeftOver = (tap: Tap) => {
  const isLate =
    hasAppeared &&
    !!last &&
    tap.at - last.at < longest &&
    Math.hypot(tap.x - last.x, tap.y - last.y) < farthest
  hasAppeared = false
  last = tap
  return isLate
}
