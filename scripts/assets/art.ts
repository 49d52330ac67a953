import {createHash} from 'node:crypto'
import {darkColors as dark, colors as light} from '../../shared/styles/colors'
import {grid, readLogo, readOutline, shape} from './outlines'

export type Theme = 'dark' | 'light'

/** What a part is drawn with. A point on the screen is `unit` long in the drawing. */
type Pen = {ink: number; theme: Theme; unit: number}
export type Part = (pen: Pen) => string
export type Drawing = {height: number; parts: ReadonlyArray<Part>; width: number}

const bothThemes = (value: string) => [value, value] as const

/** One set of colours for every picture, in the light theme and in the dark one. */
const colours = {
  amber: bothThemes(light.yellowDark),
  azure: [light.blueLight, light.blue],
  blue: [light.blueLighter, light.blueDark],
  brown: bothThemes(light.brown_75_on_white),
  green: [light.green, light.greenDark],
  grey: [light.greyDark, dark.greyDark],
  haze: ['rgba(76, 142, 255, 0.16)', 'rgba(76, 142, 255, 0.24)'],
  ink: [light.blueDarker, light.white],
  lemon: [light.yellow, light.yellowDark],
  lilac: [light.purpleLighter, light.purpleDark],
  mars: bothThemes('rgba(255, 111, 33, 0.2)'),
  mint: [light.greenLight, light.greenDarker],
  orange: bothThemes(light.orange),
  page: [light.white, dark.white],
  paper: [light.white, light.blueDarker2],
  pink: [light.redLight, light.redDarker],
  purple: [light.purpleLight, light.purple],
  red: bothThemes(light.red),
  royal: bothThemes(light.blueDark),
  silver: [light.grey, dark.greyLight],
  sky: [light.blueLighter2, light.blueDarker2],
  slate: [light.black_50_on_white, dark.greyDarker],
  veil: ['rgba(255, 255, 255, 0.22)', 'rgba(255, 255, 255, 0.12)'],
  white: bothThemes(light.white),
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

export const group =
  (...parts: ReadonlyArray<Part>): Part =>
  pen =>
    parts.map(part => part(pen)).join('')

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
