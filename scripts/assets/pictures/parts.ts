/*
 * Supplies the building blocks that the picture modules share. Parts are gathered into a scene
 * with a size of its own, and a small icon is a scene of 64 by 64. Discs with symbols are the base
 * of the marks, which stand alone or sit on the corner of a thing.
 */
import {type Colour, type Drawing, flat, group, type Part, symbol, thing} from '../art'
import {box, circle} from '../shapes'

/**
 * Width and height are drawing units; the size in pixels is given separately at rendering.
 */
export const scene = (width: number, height: number, ...parts: ReadonlyArray<Part>): Drawing => ({
  height,
  parts,
  width,
})

/** Small pictures are drawn on a square of 64. */
export const icon = (...parts: ReadonlyArray<Part>) => scene(64, 64, ...parts)

type ThingOptions = Parameters<typeof thing>[5]

/**
 * Spans -2 to 66, so the thing is centred and reaches 2 units past each edge of the square.
 */
export const one = (name: string, tint?: Colour, options?: ThingOptions) =>
  icon(thing(name, -2, -2, 68, tint, options))

/** A disc with a white symbol. */
export const disc = (x: number, y: number, radius: number, fill: Colour, name: string): Part => {
  const size = radius * 1.35
  // Small discs need the heavier strokes to stay readable; a check is bold at any size.
  const weight = radius > 24 && name !== 'check' ? 'regular' : 'bold'
  const face = symbol(name, x - size / 2, y - size / 2, size, 'white', weight)
  // A ring in the page's colour sets the disc off from what lies beneath. Its width depends on the
  // pen's unit, so it can only be worked out while drawing.
  const rim: Part = pen => flat(circle(x, y, radius + 1.5 * pen.unit), 'page')(pen)
  return group(rim, flat(circle(x, y, radius), fill), face)
}

/**
 * The satisfies clause checks colours yet keeps the literal keys, from which the type of mark
 * names is made.
 */
const marks = {
  add: ['royal', 'plus'],
  broken: ['red', 'x'],
  camera: ['royal', 'camera'],
  copy: ['royal', 'copy'],
  delete: ['red', 'trash'],
  export: ['royal', 'arrow-up'],
  leave: ['red', 'sign-out'],
  move: ['royal', 'arrow-right'],
  receive: ['green', 'arrow-down'],
  remove: ['red', 'minus'],
  revoke: ['red', 'x'],
  rise: ['green', 'trend-up'],
  search: ['royal', 'magnifying-glass'],
  send: ['royal', 'arrow-up'],
  shout: ['royal', 'megaphone-simple'],
  success: ['green', 'check'],
  swap: ['royal', 'arrows-left-right'],
  wait: ['slate', 'clock'],
} as const satisfies Record<string, readonly [Colour, string]>

export type Mark = keyof typeof marks

/**
 * By default the disc ends at 49 + 13 = 62, which leaves 2 units for its rim.
 */
export const mark = (name: Mark, x = 49, y = 49, radius = 13) => {
  const [fill, face] = marks[name]
  return disc(x, y, radius, fill, face)
}

/** A mark that stands alone, as on the corner of another picture. */
export const alone = (name: Mark) => icon(mark(name, 32, 32, 29))

/** A thing with a mark in its lower right corner. */
export const marked = (name: string, tint: Colour, kind: Mark, options?: ThingOptions) =>
  icon(thing(name, -3, -4, 63, tint, options), mark(kind))

/** Soft shapes that hold a scene together. */
export const ground = (
  ...boxes: ReadonlyArray<readonly [x: number, y: number, width: number, height: number]>
) => flat(boxes.map(([x, y, width, height]) => box(x, y, width, height, height / 2)).join(''), 'haze')

/**
 * Takes the centre, unlike a symbol, which takes its upper left corner: 52, 24 with size 18 starts
 * at 43, 15.
 */
export const sparkle = (x: number, y: number, size: number, fill: Colour = 'amber') =>
  symbol('star-four', x - size / 2, y - size / 2, size, fill)
