/*
 * Draws a small collection of GIFs from formulas, finds them by words and sends them as
 * attachments. A query leads to names, a name to a formula, and the finished file is kept under
 * that name in a map shared by all conversations. Sending reports whether the name was known,
 * which decides if the user is warned.
 */
import {UICommandStatusDisplayTyp} from '@/constants/protocol/chat1/enums'
import {ensure, type World} from '../world'
import {attachment} from './attachments'
import {gifFile} from './gif-file'
import {send} from './outbox'
import type {Conversation, File} from './state'

const colours = [
  [255, 244, 214],
  [255, 196, 61],
  [232, 80, 91],
  [76, 142, 255],
  [27, 58, 107],
] as const
/**
 * Places in the list of colours above, so both must keep the same order.
 */
const [cream, gold, red, blue, navy] = [0, 1, 2, 3, 4]

/**
 * One whole turn ends where it began, so a picture that adds time to its turns repeats without a
 * jump.
 */
const swing = (turns: number) => Math.sin(2 * Math.PI * turns)
const within = (x: number, y: number, radius: number) => Math.hypot(x - 0.5, y - 0.5) < radius

/** The service's whole collection, by the words that find each picture. */
const collection: Record<string, (x: number, y: number, time: number) => number> = {
  'ball bounce yes': (x, y, time) => (within(x, y - 0.3 + 0.55 * swing(time / 2), 0.16) ? gold : navy),
  'heart love thanks': (x, y, time) => {
    // The scale runs from 3 to 3.8, and a larger one makes the heart smaller.
    const scale = 3.4 + 0.4 * swing(time)
    // Places count downwards from the top, so y is subtracted to keep the heart upright.
    const [across, up] = [(x - 0.5) * scale, (0.52 - y) * scale]
    return (across ** 2 + up ** 2 - 1) ** 3 < across ** 2 * up ** 3 ? red : cream
  },
  'spiral dizzy wow': (x, y, time) =>
    swing(Math.atan2(y - 0.5, x - 0.5) / Math.PI + 5 * Math.hypot(x - 0.5, y - 0.5) - time) > 0 ? red : navy,
  'sun morning hello': (x, y, time) =>
    within(x, y, 0.22) ? red : swing((5 * Math.atan2(y - 0.5, x - 0.5)) / Math.PI + time) > 0 ? gold : cream,
  'waves sea hello bye': (x, y, time) => {
    // The front wave is tested first, so it covers the one behind.
    if (y > 0.72 + 0.05 * swing(2 * x + time)) return navy
    return y > 0.5 + 0.06 * swing(1.5 * x - time) ? blue : cream
  },
}

/**
 * The first word is also the key of the drawn files, so no two pictures may share it.
 */
const nameOf = (words: string) => words.split(' ')[0] ?? ''
const drawn = new Map<string, File>()

/**
 * Parts of words match too, and an empty query finds the whole collection, "ball" first.
 */
export const findGifs = (query: string) =>
  Object.keys(collection)
    .filter(words => words.includes(query.trim().toLowerCase()))
    .map(nameOf)

export const gifNamed = (name: string) => {
  const [, paint] = Object.entries(collection).find(([words]) => nameOf(words) === name) ?? []
  const draw =
    paint &&
    (() => ({content: gifFile({colours, frames: 8, height: 144, paint, width: 144}), type: 'image/gif'}))
  return draw && ensure(drawn, name, draw)
}

type Way = Pick<Parameters<typeof send>[3], 'lifetime' | 'outboxID'>

export const sendGif = (world: World, conversation: Conversation, sender: string, name: string, way: Way) => {
  const file = gifNamed(name)
  if (file) send(world, conversation, sender, {...way, body: attachment(`${name}.gif`, '', file), file})
  return !!file
}

/** Whoever sends the command without choosing gets the first one. */
export const sendFoundGif = (
  world: World,
  conversation: Conversation,
  sender: string,
  query: string,
  way: Way
) => {
  // The GIF is sent by the first condition. If none was found, only the user of this world is
  // told.
  if (sendGif(world, conversation, sender, findGifs(query)[0] ?? '', way) || sender !== world.username) return
  world.push('chat.1.chatUi.chatCommandStatus', {
    convID: conversation.id,
    displayText: `No GIF was found for "${query.trim()}".`,
    typ: UICommandStatusDisplayTyp.warning,
  })
}
