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

/** The upper left one of the window, where a page may have its arrow back. */
interface Corner {
  bottom: number
  right: number
}

let last: Tap | undefined
let hasAppeared = false
let arrow: Corner | undefined

/**
 * Something else is now under the finger: a page or a sheet has come or gone. Whoever has gone back may have meant to
 * tap the `next` arrow, too.
 */
export const noteAppearance = (next?: Corner) => {
  arrow = hasAppeared && !arrow ? undefined : next
  hasAppeared = true
}

/**
 * Whether the tap is the rest of a double tap whose beginning has changed what it hits. "Skip" may stand where the
 * next page has another one.
 */
export const isLeftOver = (tap: Tap) => {
  const isAtArrow = !!arrow && tap.x < arrow.right && tap.y < arrow.bottom
  const isLate =
    hasAppeared &&
    !isAtArrow &&
    !!last &&
    tap.target !== last.target &&
    tap.at - last.at < longest &&
    Math.hypot(tap.x - last.x, tap.y - last.y) < farthest
  hasAppeared = false
  arrow = undefined
  last = tap
  return isLate
}
