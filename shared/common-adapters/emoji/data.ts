import type {IconType} from '../icon/catalogue'
import groups from './emoji.json'

/** A stock emoji, or one that a team has made. */
export interface EmojiData {
  category: string
  /** What it shows, in words. */
  name?: string
  /** The characters of the emoji that has taken its place. */
  obsoleted_by?: string
  short_name: string
  short_names: ReadonlyArray<string>
  skin_variations?: ReadonlySet<string>
  teamname?: string
  /** The stock emoji that this one is another name for, as ":smile:". */
  userEmojiRenderStock?: string
  userEmojiRenderUrl?: string
}

/** The modifiers by their code points; the first stands for no tone. A tone's number is its place, from 1. */
export const skinTones = ['1F3FA', '1F3FB', '1F3FC', '1F3FD', '1F3FE', '1F3FF'] as const

const allTones: ReadonlySet<string> = new Set(skinTones.slice(1))

const read = (category: string, line: string): EmojiData => {
  const [characters, names = '', persons = '-', successor = '-', ...name] = line.split(' ')
  const [short_name = '', ...others] = names.split(',')
  return {
    category,
    name: name.join(' '),
    obsoleted_by: successor === '-' ? undefined : successor,
    short_name,
    short_names: [short_name, ...others],
    // Where two persons stand side by side, each has a tone of their own.
    skin_variations: persons === '-' || persons === characters ? undefined : allTones,
  }
}

const allCategories = Object.entries(groups).map(([category, lines]) => ({
  category,
  emojis: lines.map(line => read(category, line)),
}))

const emojis = allCategories.flatMap(category => category.emojis)

export const categoryIcons = {
  'Smileys & Emotion': 'iconfont-emoji',
  'Animals & Nature': 'iconfont-pawprint',
  'Food & Drink': 'iconfont-apple',
  Activities: 'iconfont-basketball',
  'Travel & Places': 'iconfont-airplane',
  Objects: 'iconfont-music',
  Symbols: 'iconfont-checkbox',
  Flags: 'iconfont-flag',
} as const satisfies Record<string, IconType>

/** What the picker shows: all but the bare skin tones. */
export const categories = allCategories.filter(({category}) => category in categoryIcons)

export const emojiNameMap: ReadonlyMap<string, EmojiData> = new Map(
  emojis.map(emoji => [emoji.short_name, emoji])
)

const searched = emojis.map(emoji => {
  const texts = Array.from(new Set([emoji.name, emoji.category, ...emoji.short_names]), text =>
    text?.toLowerCase()
  )
  return {all: texts.join(' '), emoji, texts}
})

/** The stock emoji that go best with a text. */
export const emojiSearch = (filter: string, maximum: number) => {
  const wanted = filter.toLowerCase()
  const terms = wanted.split(/[\s|,_-]+/).filter(Boolean)
  // A word that begins with the term counts for more than one that holds it.
  const rate = (text: string | undefined, term: string) => {
    const index = text?.indexOf(term) ?? -1
    return index < 0 ? 0 : index === 0 ? 3 : 1
  }
  return searched
    .filter(({all}) => terms.some(term => all.includes(term)))
    .map(({emoji, texts}) => {
      // Whoever types a whole name means that one: "star" is no star of David.
      let score = emoji.short_names.includes(wanted) ? 100 : 0
      for (const text of texts) for (const term of terms) score += rate(text, term)
      return {emoji, score}
    })
    .sort((a, b) => b.score - a.score)
    .slice(0, maximum)
    .map(({emoji}) => emoji)
}
