/*
 * Computes the frames of the bomb animation from the frame number alone: 8 frames of burning fuse,
 * 4 of growing burst and 6 of flying pieces.
 */
import {type Drawing, type Part, path, thing} from '../art'
import {burst, circle} from '../shapes'
import {scene, sparkle} from './parts'

const frames = 18

/** Points along the fuse, from its end to the bomb. */
const fuse = [
  [222, 62],
  [216, 80],
  [200, 86],
  [184, 76],
  [172, 60],
  [156, 50],
  [140, 54],
  [133, 66],
] as const

const spark = ([x, y]: (typeof fuse)[number], step: number) => sparkle(x, y, 36 + (step % 3) * 10)

/**
 * Ten pieces, 36 degrees apart, move out by 10 a step and shrink by 2. At the last step, 5, they
 * are 124 from the middle with a radius of 3, still inside the frame of 260.
 */
const scattered = (step: number): ReadonlyArray<Part> =>
  Array.from({length: 10}, (_, index) => {
    const angle = (index * Math.PI) / 5
    const far = 74 + step * 10
    const size = Math.max(1, 13 - step * 2)
    const fill = index % 2 ? 'amber' : 'red'
    return path(circle(130 + far * Math.cos(angle), 130 + far * Math.sin(angle), size), {colour: fill, fill})
  })

/** The fuse burns down, the bomb goes off, and nothing is left. */
export const explosion: ReadonlyArray<Drawing> = Array.from({length: frames}, (_, frame) => {
  // Undefined once the frame number passes the last point of the fuse, which starts the explosion.
  const burning = fuse[frame]
  if (burning) {
    const tremble = frame < 4 ? 0 : frame % 2 ? 3 : -3
    return scene(260, 260, thing('bomb', 30 + tremble, 30, 200, 'red'), spark(burning, frame))
  }
  const step = frame - fuse.length
  return step < 4
    ? scene(
        260,
        260,
        path(burst(130, 130, 70 + step * 18, 46 + step * 11, 10), {fill: step % 2 ? 'amber' : 'lemon'})
      )
    : scene(260, 260, ...scattered(step - 4))
})
