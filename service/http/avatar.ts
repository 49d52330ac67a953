import {createHash} from 'node:crypto'

const escaped = (text: string) => text.replace(/[<>&]/g, character => `&#${character.charCodeAt(0)};`)

/** The first letters of the first two words. */
const initials = (name: string) =>
  name
    .split(/[^\p{L}\p{N}]+/u)
    .filter(Boolean)
    .slice(0, 2)
    .map(word => [...word][0]?.toUpperCase())
    .join('')

/** A square in a colour of its own for each name, with its initials. */
export const avatar = (name: string, size: number, dark: boolean) => {
  const hue = Math.round((createHash('sha1').update(name).digest().readUInt16BE() / 0xffff) * 360)
  const [top, bottom] = dark ? [38, 28] : [56, 44]
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}" viewBox="0 0 100 100">
<linearGradient id="g" x2="0" y2="1"><stop stop-color="hsl(${hue} 55% ${top}%)"/><stop offset="1" stop-color="hsl(${hue + 15} 60% ${bottom}%)"/></linearGradient>
<rect width="100" height="100" fill="url(#g)"/>
<text x="50" y="52" fill="#fff" font-family="Inter, Roboto, Helvetica, Arial, sans-serif" font-size="42" font-weight="600" text-anchor="middle" dominant-baseline="central">${escaped(initials(name))}</text>
</svg>`
}
