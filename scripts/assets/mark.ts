import {circle, polygon} from './shapes'

/** The product's mark, on a square of 64: a speech bubble that says Z. */
export const bubble = `${circle(33, 31, 28)}${polygon(
  [
    [8, 36],
    [34, 56],
    [4, 60],
  ],
  3
)}`

const corners: ReadonlyArray<readonly [x: number, y: number]> = [
  [21, 18],
  [45, 18],
  [45, 25],
  [32, 37],
  [45, 37],
  [45, 44],
  [20, 44],
  [20, 37],
  [33, 25],
  [21, 25],
]

export const letter = polygon(corners, 1.5)

/** Drawn the other way round, it is cut out of the bubble. */
export const hollowLetter = polygon(corners.toReversed(), 1.5)
