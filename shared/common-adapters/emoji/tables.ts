import groups from './emoji.json'

const tones = ['\u{1f3fb}', '\u{1f3fc}', '\u{1f3fd}', '\u{1f3fe}', '\u{1f3ff}']

/** One person takes the tone in place of the sign that asks for a colourful picture. */
const withTone = (characters: string, tone: string) => characters.replace(/^(.)\ufe0f?/u, `$1${tone}`)

/** What an emoji looks like in its tones, in the order of their numbers, which begin with 2. */
const variants = (characters: string, persons?: string) => {
  if (!persons || persons === '-') return []
  const sameForAll = tones.map(tone => withTone(characters, tone))
  if (persons === '1') return sameForAll
  const pairs = tones.map(first => tones.map(second => withTone(persons, first) + second))
  if (characters === persons) return pairs.flat()
  return [...sameForAll, ...pairs.flatMap((row, first) => row.filter((_, second) => first !== second))]
}

const byName = new Map<string, string>()
const byCharacters = new Map<string, string>()

const add = (name: string, characters: string) => {
  byName.set(name, characters)
  if (!byCharacters.has(characters)) byCharacters.set(characters, name)
}

for (const line of Object.values(groups).flat()) {
  const [characters = '', names = '', persons] = line.split(' ', 3)
  const [name, ...aliases] = names.split(',').map(one => `:${one}:`)
  if (!name) continue
  add(name, characters)
  for (const alias of aliases) add(alias, characters)
  // Many keyboards leave out the sign that asks for a colourful picture.
  const [start, end, ...more] = characters.split('\ufe0f')
  if (end !== undefined && !more.length) byCharacters.set(`${start}${end}`, name)
  for (const [index, variant] of variants(characters, persons).entries())
    add(`${name}:skin-tone-${index + 2}:`, variant)
}

/** The characters of each name, such as ":+1:" or ":+1::skin-tone-2:". */
export const emojiIndexByName: ReadonlyMap<string, string> = byName

/** The name of each emoji by its characters. */
export const emojiIndexByChar: ReadonlyMap<string, string> = byCharacters

/** Whether a text is one emoji, by its name or its characters, and nothing else. */
export const isStockEmoji = (text: string) => byName.has(text) || byCharacters.has(text)

// What follows the first character of an emoji, at most. Most texts hold none and never get here.
const run = /.(?:\u200d|\u20e3|\ufe0f|[\u2620-\u2b1b\ud83c-\udfff]){0,14}/sy

/** The longest emoji that stands here in a text, given as characters. */
export const emojiAt = (text: string, position: number) => {
  run.lastIndex = position
  let characters = run.exec(text)?.[0] ?? ''
  while (characters && !byCharacters.has(characters)) characters = characters.slice(0, -1)
  return characters
}
