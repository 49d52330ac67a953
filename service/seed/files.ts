import {readFileSync} from 'node:fs'
import path from 'node:path'
import {audioPreview, typeOf} from '../chat/attachments'
import type {File} from '../chat/state'
import {draw} from '../draw'

export const readPicture = (name: string) =>
  draw(readFileSync(path.join(__dirname, 'pictures', name.replace(/\w+$/, 'svg')), 'utf8'))

/** A video has the picture of its name for a poster. */
export const readFile = (name: string): File => {
  const type = typeOf(name)
  if (type === 'image/png') return readPicture(name)
  const content = new Uint8Array(readFileSync(path.join(__dirname, 'files', name)))
  return {content, poster: type.startsWith('video/') ? readPicture(name) : undefined, type}
}

/** What the phone that recorded the seed's one voice message has said of it: four seconds of a bird. */
export const birdsong = audioPreview(
  Array.from({length: 32}, (_, bar) => Math.sin(bar * 0.4) ** 4 * (0.4 + (bar % 3) * 0.3)),
  4000
)
