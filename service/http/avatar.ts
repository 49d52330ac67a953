import {createHash} from 'node:crypto'

/**
 * Turns `<` into `&#60;`. Quotes stay as they are, so the result fits between tags but not inside
 * an attribute.
 */
const escaped = (text: string) => text.replace(/[<>&]/g, character => `&#${character.charCodeAt(0)};`)

/** The first letters of the first two words. */
const initials = (name: string) =>
  name
    .split(/[^\p{L}\p{N}]+/u)
    .filter(Boolean)
    .slice(0, 2)
    .map(word => [...word][0]?.toUpperCase())
    .join('')

const colours = [
  '#4f7ca3',
  '#7568a6',
  '#a45f7b',
  '#b3654a',
  '#96763a',
  '#64824a',
  '#44846a',
  '#3b808b',
  '#627a8b',
  '#86689a',
  '#a87052',
  '#587a64',
]

/** A square in one of a few quiet colours, with the name's initials. */
export const avatar = (name: string, size: number, dark: boolean) => {
  // The first two bytes of the hash pick the colour: 25 % 12 is 1, the second one. A name keeps
  // its colour until the list changes in length or order.
  const colour = colours[createHash('sha1').update(name).digest().readUInt16BE() % colours.length]
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}" viewBox="0 0 100 100">
<rect width="100" height="100" fill="${colour}"/>
<rect width="100" height="100" fill="#000" opacity="${dark ? 0.25 : 0}"/>
<text x="50" y="51" fill="#fff" font-family="Inter" font-size="37" font-weight="500" text-anchor="middle" dominant-baseline="central">${escaped(initials(name))}</text>
</svg>`
}
