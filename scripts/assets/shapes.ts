/** Paths of the plain shapes that our own drawings are made of. */

type Point = readonly [x: number, y: number]

/**
 * Two half circles, because an SVG arc that ends where it starts draws nothing. For circle(32, 32,
 * 29) the path starts at 3, 32, goes 58 to the right and comes back.
 */
export const circle = (x: number, y: number, radius: number) =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 1 ${2 * radius} 0a${radius} ${radius} 0 1 1 ${-2 * radius} 0z`

/**
 * The radius may be half the shorter side at most, or the straight runs turn negative. A box of 26
 * by 21 with radius 10.5 has runs of 5 and 0.
 */
export const box = (x: number, y: number, width: number, height: number, radius = 0) => {
  const arc = (dx: number, dy: number) => `a${radius} ${radius} 0 0 1 ${dx} ${dy}`
  const across = width - 2 * radius
  const down = height - 2 * radius
  return (
    `M${x + radius} ${y}h${across}${arc(radius, radius)}v${down}${arc(-radius, radius)}` +
    `h${-across}${arc(-radius, -radius)}v${-down}${arc(radius, -radius)}z`
  )
}

/** A polygon with round corners. */
export const polygon = (points: ReadonlyArray<Point>, radius: number) => {
  const towards = ([x, y]: Point, [toX, toY]: Point) => {
    const length = Math.hypot(toX - x, toY - y)
    // Stops halfway along an edge at most, so that the curves of two neighbouring corners can't
    // overlap. Neighbouring points must differ, since a length of 0 gives NaN.
    const part = Math.min(radius, length / 2) / length
    return `${x + (toX - x) * part} ${y + (toY - y) * part}`
  }
  const corners = points.map((corner, index) => {
    const before = points.at(index - 1) ?? corner
    const after = points[(index + 1) % points.length] ?? corner
    return `${towards(corner, before)}Q${corner.join(' ')} ${towards(corner, after)}`
  })
  return `M${corners.join('L')}z`
}

/** A jagged star, as of an explosion. */
export const burst = (x: number, y: number, outer: number, inner: number, rays: number) =>
  polygon(
    Array.from({length: 2 * rays}, (_, index): Point => {
      // The quarter turn back makes the first ray point straight up, as y grows downwards.
      const angle = (index * Math.PI) / rays - Math.PI / 2
      // Every second ray is shorter.
      const radius = index % 2 ? inner : index % 4 ? outer * 0.82 : outer
      return [x + radius * Math.cos(angle), y + radius * Math.sin(angle)]
    }),
    outer / 20
  )
