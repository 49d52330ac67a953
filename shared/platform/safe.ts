import {deleteItemAsync, getItemAsync, setItemAsync} from 'expo-secure-store'
import {logError} from '@/engine/errors'

const key = 'unsent'

/** How much a phone takes as one value is up to it, but 2048 bytes are safe. No character has more than four. */
const piece = /[\s\S]{1,512}/gu

/** The next text is laid beside the last one, so that one of them is whole whenever the app ends. */
const sides = ['a', 'b'] as const
type Side = (typeof sides)[number]

const nameOf = (side: Side, index: number) => `${key}.${side}.${index}`

/** Where the pieces of the text are, which is JSON unless this is kept in its place. */
const readPlace = (kept: string) => {
  const side = sides.find(name => kept.startsWith(name))
  return side && {count: Number(kept.slice(side.length)), side}
}
let place: ReturnType<typeof readPlace>

/** The last piece goes first, so that the others are still found if the app ends meanwhile. */
const removeFrom = async (side: Side, index: number) => {
  const name = nameOf(side, index)
  if (!(await getItemAsync(name))) return
  await removeFrom(side, index + 1)
  await deleteItemAsync(name)
}

const removeOthers = async () => {
  for (const side of sides) await removeFrom(side, place?.side === side ? place.count : 0).catch(logError)
}

/** What the phone encrypts with a key of its own, and keeps until the app is removed. */
export const readSafe = async () => {
  const kept = (await getItemAsync(key)) ?? ''
  place = readPlace(kept)
  await removeOthers()
  if (!place) return kept
  const {count, side} = place
  const pieces = await Promise.all(
    Array.from({length: count}, (_, index) => getItemAsync(nameOf(side, index)))
  )
  if (pieces.every(Boolean)) return pieces.join('')
  // It won't come back, however often this is tried.
  logError(new Error('A piece of the unsent is missing'))
  return ''
}

const writePieces = async (text: string) => {
  const side = place?.side === 'a' ? 'b' : 'a'
  const pieces = text.match(piece) ?? []
  for (const [index, part] of pieces.entries()) await setItemAsync(nameOf(side, index), part)
  await setItemAsync(key, `${side}${pieces.length}`)
  return {count: pieces.length, side} as const
}

export const writeSafe = async (text: string) => {
  const before = place
  try {
    await setItemAsync(key, text)
    place = undefined
  } catch {
    place = await writePieces(text)
  }
  if (before || place) await removeOthers()
}
