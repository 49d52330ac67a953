/*
 * Draws two background patterns, one from computed flakes and one from two symbols.
 */
import {type Drawing, flat, symbol} from '../art'
import {circle} from '../shapes'
import {scene} from './parts'

/** Evenly spread without a pattern that the eye could find. */
const flakes = (from: number, count: number, radius: number) =>
  Array.from({length: count}, (_, index) => {
    // The second layer starts at 260, where the first ends, so it continues the series instead of
    // repeating its places. Nothing is random, so each run gives the same picture.
    const turn = from + index
    const wobble = Math.sin(turn * turn) * 3
    return circle(((turn * 0.7549) % 1) * 400 + wobble, 2 + ((turn * 0.5698) % 1) * 76, radius)
  }).join('')

export const patterns: Record<string, Drawing> = {
  'pattern-ashes': scene(400, 80, flat(flakes(0, 260, 1.5), 'silver'), flat(flakes(260, 420, 0.7), 'grey')),
  'payment-pattern': scene(80, 80, symbol('planet', 8, 8, 24, 'haze'), symbol('coins', 48, 48, 24, 'haze')),
}
