/** The few pieces of the vector-animation format that our animations are made of. */

/** All animations are drawn on a square of this width, around its middle. */
const size = 64
const framesPerSecond = 60

type Value = number | ReadonlyArray<number>

/** A value that stays, or values by frame, between which the player moves. */
type Moving = Value | ReadonlyArray<readonly [frame: number, value: Value]>

const isMoving = (value: Moving): value is ReadonlyArray<readonly [number, Value]> =>
  Array.isArray(value) && Array.isArray(value[0])

const property = (value: Moving, isLinear = false) => {
  if (!isMoving(value)) return {a: 0, k: value}
  const [leave, arrive] = isLinear ? [0, 1] : [0.4, 0.6]
  return {
    a: 1,
    k: value.map(([frame, reached]) => ({
      i: {x: [arrive], y: [1]},
      o: {x: [leave], y: [0]},
      s: typeof reached === 'number' ? [reached] : reached,
      t: frame,
    })),
  }
}

/** "#4C8EFF" as three parts of one. */
const rgb = (hex: string) => [1, 3, 5].map(start => Number.parseInt(hex.slice(start, start + 2), 16) / 255)

export const ellipse = (diameter: number, x = 0, y = 0) => ({
  p: property([x, y]),
  s: property([diameter, diameter]),
  ty: 'el',
})

export const rectangle = (width: number, height: number, radius: number, y = 0) => ({
  p: property([0, y]),
  r: property(radius),
  s: property([width, height]),
  ty: 'rc',
})

export const line = (...points: ReadonlyArray<readonly [x: number, y: number]>) => ({
  ks: {a: 0, k: {c: false, i: points.map(() => [0, 0]), o: points.map(() => [0, 0]), v: points}},
  ty: 'sh',
})

/** Only this part of the line before it is drawn, in percent. */
export const trim = (start: Moving, end: Moving) => ({
  e: property(end),
  m: 1,
  o: property(0),
  s: property(start),
  ty: 'tm',
})

export const stroke = (colour: string, width: number, opacity = 100) => ({
  c: property(rgb(colour)),
  lc: 2,
  lj: 2,
  o: property(opacity),
  ty: 'st',
  w: property(width),
})

export const fill = (colour: string) => ({c: property(rgb(colour)), o: property(100), r: 1, ty: 'fl'})

interface Motion {
  opacity?: Moving
  position?: Moving
  /** Turns evenly. */
  rotation?: Moving
  scale?: Moving
}

/** Shapes that move together around the middle. */
export const layer = (
  shapes: ReadonlyArray<object>,
  {opacity = 100, position = [0, 0], rotation = 0, scale = [100, 100]}: Motion = {}
) => {
  const motion = {
    a: property([0, 0]),
    o: property(opacity),
    p: property(position),
    r: property(rotation, true),
    s: property(scale),
    ty: 'tr',
  }
  return {
    ip: 0,
    ks: {p: property([size / 2, size / 2])},
    shapes: [{it: [...shapes, motion], ty: 'gr'}],
    st: 0,
    ty: 4,
  }
}

/** Layers over each other, the first on top, for so many frames. */
export const animation = (frames: number, ...layers: ReadonlyArray<object>) => ({
  assets: [],
  fr: framesPerSecond,
  h: size,
  ip: 0,
  layers: layers.map((shapes, index) => ({...shapes, ind: index + 1, op: frames})),
  op: frames,
  v: '5.7.4',
  w: size,
})
