import {mkdirSync, writeFileSync} from 'node:fs'
import {join} from 'node:path'
import {type Drawing, flat, type Part} from './art'
import {bubble, hollowLetter} from './mark'
import {toPng} from './render'

/** The mark as Android wants it: it takes only the shape, and gives that a colour of its own. */
const sign = flat(`${bubble}${hollowLetter}`, 'white')

/** Launchers cut their icon to a circle or what they like. This much room keeps the whole mark in view. */
const withRoom: Part = pen => `<g transform="translate(34.5 36.5)">${sign(pen)}</g>`

const icons: Record<string, {drawing: Drawing; size: number}> = {
  launcher: {drawing: {height: 135, parts: [withRoom], width: 135}, size: 144},
  notification: {drawing: {height: 64, parts: [sign], width: 64}, size: 32},
}

/** The pictures that the system itself shows, which app.json names. */
export const writePhoneIcons = (folder: string) => {
  mkdirSync(folder)
  for (const [name, {drawing, size}] of Object.entries(icons))
    writeFileSync(join(folder, `${name}.png`), toPng(drawing, {height: size, width: size}, 'light'))
}
