interface Tap {
  /** In milliseconds. */
  at: number
  /** Whatever tells what has been hit from everything else. */
  target: unknown
  x: number
  y: number
}

/** As long as a double tap takes from one press to the next, and as far as it strays: neighbours are farther apart. */
const longest = 400
const farthest = 20

/** The upper left one of the window, where a page may have its arrow back. */
interface Corner {
  bottom: number
  right: number
}

let last: Tap | undefined
let arrow: Corner | undefined

/** Whoever has gone back may have meant to tap the arrow of the page that has come, too. */
export const noteArrow = (next: Corner) => {
  arrow = next
}

/**
 * Whether the tap is the rest of a double tap whose beginning has changed what it hits: a page may have come, or the
 * next row moved up, and "Skip" may stand where the last one did.
 */
export const isLeftOver = (tap: Tap) => {
  const isAtArrow = !!arrow && tap.x < arrow.right && tap.y < arrow.bottom
  const isLate =
    !isAtArrow &&
    !!last &&
    tap.target !== last.target &&
    tap.at - last.at < longest &&
    Math.hypot(tap.x - last.x, tap.y - last.y) < farthest
  arrow = undefined
  last = tap
  return isLate
}
