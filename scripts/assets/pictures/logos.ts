/*
 * Draws logos of services, the product's own mark and a set of letter tiles. A part is a function
 * of the pen, so whatever depends on the theme is decided when the picture is drawn, not when this
 * module loads. Records of services and letters are expanded into named icons, and the rest are
 * listed singly.
 */
import {type Colour, colour, type Drawing, flat, group, logo, type Part, symbol, text} from '../art'
import {bubble, letter} from '../mark'
import {box, circle} from '../shapes'
import {icon, one, scene} from './parts'

/**
 * The letter is painted white on the bubble, so it stays white on any ground instead of letting it
 * show through.
 */
const zarnith = (fill: Colour = 'royal') => group(flat(bubble, fill), flat(letter, 'white'))

/** Many logos are cut out of a shape: what shows through them is white in every theme. */
const cutOut = (back: string, name: string, fill: string) =>
  group(flat(back, 'white'), logo(name, 4, 4, 56, fill))

/** The black one turns white in the dark theme. */
const github: Part = pen => {
  const draw =
    pen.theme === 'dark'
      ? logo('github', 4, 4, 56, '#FFFFFF')
      : cutOut(circle(32, 32, 29), 'github', '#181717')
  return draw(pen)
}

/**
 * Each entry yields three icons: the logo, an active search icon that looks the same, and a faded
 * inactive one.
 */
const services: Record<string, Part> = {
  facebook: cutOut(circle(32, 32, 26), 'facebook', '#0866FF'),
  github,
  'hacker-news': cutOut(box(6, 6, 52, 52), 'ycombinator', '#F0652F'),
  reddit: cutOut(circle(32, 36, 18), 'reddit', '#FF4500'),
  twitter: symbol('twitter-logo', -2, -2, 68, 'azure'),
  zarnith: zarnith(),
}

/**
 * The opacity is on the group, so a logo and its white backing fade as one picture and the backing
 * does not show through the logo.
 */
const faded =
  (part: Part): Part =>
  pen =>
    `<g opacity="0.35">${part(pen)}</g>`

const letters = Array.from('abcdefghijklmnopqrstuvwxyz')
/**
 * Used in turn: a is royal, e is red, and f, at index 5, starts again with royal.
 */
const letterColours: ReadonlyArray<Colour> = ['royal', 'green', 'purple', 'orange', 'red']

/**
 * Letters with a tail, such as g, have their baseline at 41 instead of 46, so the tail stays
 * within the tile. The wordmark looks up its colour inside a function because it needs the theme
 * of the pen.
 */
export const logos: Record<string, Drawing> = {
  ...Object.fromEntries(
    Object.entries(services).flatMap(
      ([name, part]): Array<[string, Drawing]> => [
        [`${name}-logo`, icon(part)],
        [`search-${name}-active`, icon(part)],
        [`search-${name}-inactive`, icon(faded(part))],
      ]
    )
  ),
  ...Object.fromEntries(
    letters.map((character, index): [string, Drawing] => [
      `emoji-quorel-${character}`,
      icon(
        flat(box(4, 4, 56, 56, 14), letterColours[index % letterColours.length] ?? 'royal'),
        text(character, 32, /[gjpqy]/.test(character) ? 41 : 46, 42, '#FFFFFF')
      ),
    ])
  ),
  'airdrop-logo': one('parachute', 'azure'),
  'bitcoin-logo': icon(cutOut(circle(32, 32, 26), 'bitcoin', '#F7931A')),
  'emoji-zarnith': icon(zarnith()),
  'facebook-continue': scene(
    240,
    40,
    () => `<path d="${box(0, 0, 240, 40, 6)}" fill="#0866FF"/>`,
    logo('facebook', 12, 8, 24, '#FFFFFF'),
    text('Continue with Facebook', 134, 25.5, 15, '#FFFFFF')
  ),
  'pgp-key': one('key', 'amber', {body: 'open'}),
  'powered-by-giphy': scene(
    120,
    26,
    text('Powered by', 32, 17, 11, '#999999'),
    logo('giphy', 66, 6, 14, '#FF6666'),
    text('GIPHY', 102, 17.5, 12, '#999999')
  ),
  website: one('globe', 'azure'),
  'windows-badge': icon(flat(circle(32, 32, 28), 'red')),
  'zarnith-logo-logged-out': icon(zarnith('grey')),
  'zarnith-wordmark': scene(128, 48, pen => text('zarnith', 64, 33, 33, colour('royal', pen.theme))(pen)),
  'zcash-logo': icon(cutOut(circle(32, 32, 26), 'zcash', '#F3B724')),
}
