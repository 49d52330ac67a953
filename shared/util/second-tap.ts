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
let hasAppeared = false
let isRepeatable = false

/** Something else is now under the finger: a page or a sheet has come or gone. */
export const noteAppearance = () => {
  hasAppeared = true
}

/** The tap that is being carried out leads to where another of its kind is likely, such as one more step back. */
export const expectAnother = () => {
  isRepeatable = true
}

/**
 * Whether the tap is the rest of a double tap whose beginning has changed what it hits. "Skip" may stand where the
 * next page has another one.
 */
export const isLeftOver = (tap: Tap) => {
  const isLate =
    hasAppeared &&
    !isRepeatable &&
    !!last &&
    tap.target !== last.target &&
    tap.at - last.at < longest &&
    Math.hypot(tap.x - last.x, tap.y - last.y) < farthest
  hasAppeared = false
  isRepeatable = false
  last = tap
  return isLate
}
