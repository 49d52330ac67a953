import {readFileSync} from 'node:fs'
import path from 'node:path'
import {minute} from '@/util/time-units'

/** One message of a seeded talk, see people.txt for how they are written. */
export interface Line {
  sender: string
  text: string
  /** How long ago it was sent, in milliseconds. */
  age: number
  /** How many messages further up the one is that it answers. */
  answers?: number
  isEdited: boolean
  picture?: string
  reactions: Array<{emoji: string; users: string[]}>
}

const units: Record<string, number> = {d: 24 * 60 * minute, h: 60 * minute, m: minute}

export const names = (list = '') =>
  list
    .split(',')
    .map(name => name.trim())
    .filter(Boolean)

export const readTalk = (lines: readonly string[]) => {
  const talk: Line[] = []
  let age = 0
  for (const line of lines) {
    const last = talk.at(-1)
    const [, amount, unit = 'm'] = line.match(/^@ (\d+)([dhm])$/) ?? []
    const [, emoji, users] = line.match(/^\+ (:[^:]+:) (.+)$/) ?? []
    const [, sender, answers, edited, picture, text = ''] =
      line.match(/^(\w+)(?:\^(\d+))?(\*)?: (?:\[(.+?)\] ?)?(.*)$/) ?? []
    if (amount) age = Number(amount) * (units[unit] ?? minute)
    else if (emoji && last) last.reactions.push({emoji, users: names(users)})
    else if (line.startsWith('> ') && last) last.text += `\n${line.slice(2)}`
    else if (sender) {
      talk.push({
        age,
        answers: answers ? Number(answers) : undefined,
        isEdited: !!edited,
        picture,
        reactions: [],
        sender,
        text,
      })
      // People need a moment to type.
      age -= Math.min(minute, age / 20)
    } else if (line) throw new Error(`Not a line of a talk: ${line}`)
  }
  return talk
}

/** Splits a file at the lines that begin with a mark; what stands before the first is for readers. */
export const readParts = (file: string, mark: string) =>
  partsOf(readFileSync(path.join(__dirname, file), 'utf8'), mark)

export const partsOf = (text: string, mark: string) =>
  text
    .split(new RegExp(`^${mark} `, 'm'))
    .slice(1)
    .map(part => {
      const [title = '', ...lines] = part.split('\n')
      return {lines, title}
    })
