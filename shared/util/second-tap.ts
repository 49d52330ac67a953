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
/** Whoever taps the same place again so soon after a page has come hasn't read what stands there. */
const reading = 750

/** The upper left one of the window, where a page may have its arrow back. */
interface Corner {
  bottom: number
  right: number
}

let last: Tap | undefined
let arrow: Corner | undefined
/** Until then a tap in the place of the last one is left over, however slow it is. */
let unreadUntil = 0

const isNear = (a: Tap, b: Tap) => Math.hypot(a.x - b.x, a.y - b.y) < farthest

const leaveTime = (duration: number) => {
  unreadUntil = Math.max(unreadUntil, Date.now() + duration)
}

/** Whoever has gone back may have meant to tap the arrow of the page that has come, too. */
export const noteArrow = (next: Corner) => {
  arrow = next
}

/** For a page that wasn't there before, and for a step that takes the place of another one on the same page. */
export const noteNewPage = () => leaveTime(reading)

export const getLastTap = () => last

/** For what stays in its place after a tap, but does something else from now on. */
export const noteNewMeaning = (tap?: Tap) => {
  if (!tap || tap !== last) return
  last = {...tap, target: undefined}
  noteNewPage()
}

/** For a button that goes, or that has stopped waiting: whoever has kept tapping it may well tap once more. */
export const noteChange = (tap?: Tap) => {
  if (tap && last && isNear(tap, last)) leaveTime(longest)
}

/**
 * For a finger that holds something: it takes the last tap's place, though a browser makes no click of it. And for one
 * that scrolls: whoever works off a list taps the same place again, and means what stands there now.
 */
export const forgetLastTap = () => {
  last = undefined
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
    (tap.at - last.at < longest || Date.now() < unreadUntil) &&
    isNear(tap, last)
  arrow = undefined
  if (!isLate) unreadUntil = 0
  // A third tap is as little meant for what has come as the second.
  last = isLate && last ? {...tap, target: last.target} : tap
  return isLate
}
