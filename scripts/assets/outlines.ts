/*
 * Reads icon outlines and logos from installed packages and reduces them to bare path data. For an
 * icon it gathers the layers that a drawing is built from: filled shape, thin line, tinted area
 * and a silhouette without holes. The silhouette comes from cutting the filled path into parts and
 * dropping those that lie within another. Results are kept by name, so a shape used by many
 * pictures is read and measured once.
 */
import {readFileSync} from 'node:fs'
import {join} from 'node:path'
import {Resvg} from '@resvg/resvg-js'

/** Outlines come from Phosphor, drawn on a square of this width. */
export const grid = 256

export type Weight = 'bold' | 'duotone' | 'fill' | 'regular' | 'thin'

const packages = join(__dirname, '../../node_modules')
const phosphor = join(packages, '@phosphor-icons/core/assets')
const simpleIcons = join(packages, 'simple-icons/icons')

/**
 * The regular weight has no suffix in its file name: bell.svg, but bell-bold.svg.
 */
export const readOutline = (name: string, weight: Weight) =>
  readFileSync(join(phosphor, weight, weight === 'regular' ? `${name}.svg` : `${name}-${weight}.svg`), 'utf8')

/**
 * Matches only paths whose first attribute is d; what follows it is handed to the filter. Without
 * a match the result is an empty string.
 */
const pathData = (svg: string, filter: (attributes: string) => boolean = () => true) =>
  [...svg.matchAll(/<path d="([^"]+)"([^>]*)>/g)]
    .filter(([, , attributes = '']) => filter(attributes))
    .map(([, data = '']) => data)
    .join('')

/** The logo of another service, on a square of 24. */
export const readLogo = (name: string) => pathData(readFileSync(join(simpleIcons, `${name}.svg`), 'utf8'))

const number = /[-+]?(?:\d+\.?\d*|\.\d+)(?:e[-+]?\d+)?/g

/** Cuts a path into its closed parts, each with an absolute start. */
const closedParts = (data: string) => {
  // Start of the previous part. Closing a part returns the pen there, so a relative start counts
  // from this point: after M10,10h5v5z, m2,3 becomes M12,13.
  let x = 0
  let y = 0
  return data.split(/(?=[Mm])/).map(part => {
    const [first, second] = [...part.matchAll(number)]
    if (!first || !second) throw new Error(`Not a path: ${part}`)
    const relative = part.startsWith('m')
    x = Number(first[0]) + (relative ? x : 0)
    y = Number(second[0]) + (relative ? y : 0)
    const rest = part.slice(second.index + second[0].length)
    // Further pairs after a relative start are relative lines.
    return `M${x},${y}${relative ? rest.replace(/^,?(?=[-.\d])/, 'l') : rest}`
  })
}

/**
 * Lets the renderer measure the path, so curves count by their true extent and not by their
 * control points.
 */
const boundsOf = (data: string) => {
  const box = new Resvg(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${grid}" height="${grid}"><path d="${data}"/></svg>`
  ).getBBox()
  if (!box) throw new Error(`Empty path: ${data}`)
  return {bottom: box.y + box.height, left: box.x, right: box.x + box.width, top: box.y}
}

/** The shape as if cut out of paper, with its holes filled. */
const silhouetteOf = (data: string) => {
  const parts = closedParts(data).map(part => ({bounds: boundsOf(part), part}))
  // Compares bounding boxes, not outlines. The test for identity keeps a part from counting as
  // inside itself.
  const inside = (a: (typeof parts)[number], b: (typeof parts)[number]) =>
    a !== b &&
    a.bounds.left >= b.bounds.left &&
    a.bounds.right <= b.bounds.right &&
    a.bounds.top >= b.bounds.top &&
    a.bounds.bottom <= b.bounds.bottom
  return parts.filter(part => !parts.some(other => inside(part, other))).map(({part}) => part)
}

const readShape = (name: string) => {
  const duotone = readOutline(name, 'duotone')
  const filled = pathData(readOutline(name, 'fill'))
  return {
    filled,
    line: pathData(readOutline(name, 'thin')),
    silhouette: silhouetteOf(filled),
    tinted: pathData(duotone, attributes => attributes.includes('opacity')),
  }
}

const shapes = new Map<string, ReturnType<typeof readShape>>()

export const shape = (name: string) => {
  const known = shapes.get(name) ?? readShape(name)
  shapes.set(name, known)
  return known
}
