/**
 * Where zoomed content stands: `x` and `y` are how far its centre is from the centre of its box. (An interface
 * could not be animated.)
 */
export type Zoom = {
  scale: number
  x: number
  y: number
}

interface Size {
  height: number
  width: number
}

export interface Sizes {
  box: Size
  /** Not zoomed. */
  content: Size
}

interface Point {
  x: number
  y: number
}

export const unzoomed: Zoom = {scale: 1, x: 0, y: 0}

/** Content may move until its edge has reached that of the box, or of its own place if that is smaller. */
const clamp = (value: number, content: number, box: number, scale: number) => {
  'worklet'
  const limit = Math.max(0, (content * scale - Math.min(content, box)) / 2)
  return Math.max(-limit, Math.min(limit, value))
}

const inBounds = ({scale, x, y}: Zoom, {box, content}: Sizes): Zoom => {
  'worklet'
  return {
    scale,
    x: clamp(x, content.width, box.width, scale),
    y: clamp(y, content.height, box.height, scale),
  }
}

export const move = (zoom: Zoom, by: Point, sizes: Sizes) => {
  'worklet'
  return inBounds({scale: zoom.scale, x: zoom.x + by.x, y: zoom.y + by.y}, sizes)
}

/** What lies between the fingers stays there. `focus` is a point of the box. */
export const pinch = (zoom: Zoom, factor: number, focus: Point, sizes: Sizes) => {
  'worklet'
  const x = focus.x - sizes.box.width / 2
  const y = focus.y - sizes.box.height / 2
  return inBounds(
    {scale: zoom.scale * factor, x: x - factor * (x - zoom.x), y: y - factor * (y - zoom.y)},
    sizes
  )
}

/** Brings a point of the unzoomed box to its centre. */
export const zoomTo = ({x, y}: Point, sizes: Sizes) => {
  'worklet'
  const scale = 3
  return inBounds(
    {scale, x: -scale * (x - sizes.box.width / 2), y: -scale * (y - sizes.box.height / 2)},
    sizes
  )
}

/** The size of the zoomed content, and the point in it that is at the top left corner of the box. */
export interface ZoomReport extends Point, Size {}

export const reportOf = ({scale, x, y}: Zoom, {box, content}: Sizes): ZoomReport => {
  'worklet'
  const height = scale * content.height
  const width = scale * content.width
  return {height, width, x: (width - box.width) / 2 - x, y: (height - box.height) / 2 - y}
}
