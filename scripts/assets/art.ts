import {createHash} from 'node:crypto'
import {grid, readLogo, readOutline, shape} from './outlines'

export type Theme = 'dark' | 'light'

/** What a part is drawn with. A point on the screen is `unit` long in the drawing. */
export type Pen = {ink: number; theme: Theme; unit: number}
export type Part = (pen: Pen) => string
export type Drawing = {height: number; parts: ReadonlyArray<Part>; width: number}

/** One set of colours for every picture, light and dark. */
const colours = {
  amber: ['#FFB800', '#FFB800'],
  azure: ['#73A6FF', '#4C8EFF'],
  blue: ['#A8CCFF', '#3663EA'],
  brown: ['#75574E', '#75574E'],
  green: ['#37BD99', '#189e7a'],
  grey: ['#cccccc', '#666666'],
  haze: ['rgba(76, 142, 255, 0.16)', 'rgba(76, 142, 255, 0.24)'],
  ink: ['#1036AC', '#FFFFFF'],
  lemon: ['#FFF75A', '#FFB800'],
  lilac: ['#E8DEFF', '#6d3fd1'],
  mars: ['rgba(255, 111, 33, 0.2)', 'rgba(255, 111, 33, 0.2)'],
  mint: ['#B7EED9', '#12785d'],
  orange: ['#ff6f21', '#ff6f21'],
  page: ['#FFFFFF', '#191919'],
  paper: ['#FFFFFF', '#182D6E'],
  pink: ['#FFCAC1', '#bd0b1f'],
  purple: ['#9d70ff', '#8852ff'],
  red: ['#ff4d61', '#ff4d61'],
  royal: ['#3663EA', '#3663EA'],
  silver: ['#e6e6e6', '#444444'],
  sky: ['#EBF2FC', '#182D6E'],
  veil: ['rgba(255, 255, 255, 0.22)', 'rgba(255, 255, 255, 0.12)'],
  white: ['#FFFFFF', '#FFFFFF'],
} as const satisfies Record<string, readonly [light: string, dark: string]>

export type Colour = keyof typeof colours

export const colour = (name: Colour, theme: Theme) => colours[name][theme === 'dark' ? 1 : 0]

/** A rim of the page's colour sets things apart from what lies behind them, whatever that is. */
const rim = 1

type ThingOptions = {
  /** What the untinted parts are made of. */
  base?: Colour
  flip?: boolean
  /** Holes are filled, unless it is `open`. Things made of nothing but lines have none. */
  body?: 'none' | 'open'
  turn?: number
}

const place = (x: number, y: number, size: number, {flip, turn}: ThingOptions, from = grid) =>
  `translate(${x} ${y}) scale(${size / from})` +
  (turn ? ` rotate(${turn} ${from / 2} ${from / 2})` : '') +
  (flip ? ` translate(${from} 0) scale(-1 1)` : '')

/** Every outline is this wide on the grid. A stroke around it makes it wider, one cut out of it thinner. */
const outlineWidth = 8

/** The shapes, less a border of this width. */
const trimmed = (paths: string, border: number, fill: string) => {
  const id = createHash('md5').update(`${paths}${border}`).digest('hex')
  return (
    `<mask id="${id}"><g fill="#fff" stroke="#000" stroke-width="${2 * border}">${paths}</g></mask>` +
    `<g fill="${fill}" mask="url(#${id})">${paths}</g>`
  )
}

/** A thing with an ink outline, tinted in one colour. */
export const thing =
  (
    name: string,
    x: number,
    y: number,
    size: number,
    tint: Colour = 'blue',
    options: ThingOptions = {}
  ): Part =>
  ({ink, theme, unit}) => {
    const {filled, line, silhouette, tinted} = shape(name)
    const point = (unit * grid) / size
    const extra = ink * point - outlineWidth
    const page = colour('page', theme)
    const inkColour = colour('ink', theme)
    const outline = `<path d="${line}"/>`
    const body = options.body === 'none' ? [] : options.body === 'open' ? [filled] : silhouette
    return [
      `<g transform="${place(x, y, size, options)}" stroke-linejoin="round">`,
      `<path d="${line}" fill="${page}" stroke="${page}" stroke-width="${extra + 2 * rim * point}"/>`,
      // The body reaches beyond the outline and is trimmed to the middle of it.
      body.length
        ? trimmed(
            body.map(d => `<path d="${d}"/>`).join(''),
            outlineWidth,
            colour(options.base ?? 'paper', theme)
          )
        : '',
      `<path d="${tinted}" fill="${colour(tint, theme)}"/>`,
      extra < 0
        ? trimmed(outline, -extra / 2, inkColour)
        : `<g fill="${inkColour}" stroke="${inkColour}" stroke-width="${extra}">${outline}</g>`,
      '</g>',
    ].join('')
  }

/** A flat symbol in one colour, for the face of a thing. */
export const symbol =
  (
    name: string,
    x: number,
    y: number,
    size: number,
    fill: Colour = 'ink',
    weight: 'bold' | 'fill' | 'regular' = 'fill'
  ): Part =>
  ({theme}) => {
    const paths = readOutline(name, weight).replace(/<\/?svg[^>]*>/g, '')
    return `<g transform="${place(x, y, size, {})}" fill="${colour(fill, theme)}">${paths}</g>`
  }

export const logo =
  (name: string, x: number, y: number, size: number, fill: string): Part =>
  () =>
    `<path transform="${place(x, y, size, {}, 24)}" d="${readLogo(name)}" fill="${fill}"/>`

/** The part as it looks in the light theme, whatever the theme. */
export const inLight =
  (part: Part): Part =>
  pen =>
    part({...pen, theme: 'light'})

type LineOptions = {colour?: Colour; dashed?: boolean; fill?: Colour; width?: number}

/** A line or a closed shape of our own, with the family's ink. */
export const path =
  (data: string, {colour: stroke = 'ink', dashed, fill, width = 1}: LineOptions = {}): Part =>
  ({ink, theme, unit}) => {
    const thick = ink * unit * width
    return (
      `<path d="${data}" fill="${fill ? colour(fill, theme) : 'none'}" stroke="${colour(stroke, theme)}" ` +
      `stroke-width="${thick}" stroke-linecap="round" stroke-linejoin="round"` +
      `${dashed ? ` stroke-dasharray="${thick * 0.01} ${thick * 2.4}"` : ''}/>`
    )
  }

/** A shape without an outline. */
export const flat =
  (data: string, fill: Colour): Part =>
  ({theme}) =>
    `<path d="${data}" fill="${colour(fill, theme)}"/>`

export const text =
  (words: string, x: number, y: number, size: number, fill: string): Part =>
  () =>
    `<text x="${x}" y="${y}" font-family="Inter" font-weight="800" font-size="${size}" text-anchor="middle" fill="${fill}">${words}</text>`
