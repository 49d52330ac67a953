interface Tap {
  /** In milliseconds. */
  at: number
  /** Whatever tells what has been hit from everything else. */
  target: unknown
  x: number
  y: number
}

/** As long as a double tap takes from one press to the next, and about as wide as a fingertip. */
const longest = 400
const farthest = 40

let last: Tap | undefined
let newFrom = Infinity

/**
 * Something else is now under the finger: a page or a sheet has come or gone. What stands above `from` the user may
 * have meant to tap next.
 */
export const noteAppearance = (from = 0) => {
  newFrom = Math.min(newFrom, from)
}

/**
 * Whether the tap is the rest of a double tap whose beginning has changed what it hits. "Skip" may stand where the
 * next page has another one.
 */
export const isLeftOver = (tap: Tap) => {
  const isLate =
    !!last &&
    tap.y >= newFrom &&
    tap.target !== last.target &&
    tap.at - last.at < longest &&
    Math.hypot(tap.x - last.x, tap.y - last.y) < farthest
  newFrom = Infinity
  last = tap
  return isLate
}
