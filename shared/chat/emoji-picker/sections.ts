import {
  categories,
  categoryIcons,
  type EmojiData,
  emojiNameMap,
  emojiSearch,
} from '@/common-adapters/emoji/data'
import {RPCToEmojiData} from '@/common-adapters/emoji/renderable'
import type {IconType} from '@/common-adapters/icon'
import type {EmojiGroup, UserReacji} from '@/constants/protocol/calls/chat-records'
import {compareNames} from '@/util/compare-names'

export interface EmojiSection {
  emojis: ReadonlyArray<EmojiData>
  /** Of its bookmark, which the sections of all teams share. */
  icon: IconType
  key: string
  title: string
}

const mostFrequentRows = 4
const mostStockResults = 50

const isCurrent = (emoji: EmojiData) => !emoji.obsoleted_by

const stockSections = Object.entries(categoryIcons).map(
  ([title, icon]): EmojiSection => ({
    emojis: categories.find(({category}) => category === title)?.emojis.filter(isCurrent) ?? [],
    icon,
    key: title,
    title,
  })
)

export const customSections = (groups: ReadonlyArray<EmojiGroup>) =>
  groups.map(
    ({emojis, name}): EmojiSection => ({
      emojis: (emojis ?? [])
        .map(emoji => RPCToEmojiData(emoji, false))
        .sort((a, b) => compareNames(a.short_name, b.short_name)),
      icon: 'iconfont-zarnith',
      key: `team ${name}`,
      title: name,
    })
  )

const byAlias = (custom: ReadonlyArray<EmojiSection>) =>
  new Map(custom.flatMap(({emojis}) => emojis.map(emoji => [emoji.short_name, emoji] as const)))

export const allSections = (
  topReacjis: ReadonlyArray<UserReacji>,
  custom: ReadonlyArray<EmojiSection>,
  emojisPerLine: number
) => {
  const aliases = byAlias(custom)
  const names = new Set(topReacjis.map(({name}) => name.replace(/:skin-tone-\d+:|:/g, '')))
  const emojis = [...names].flatMap(name => emojiNameMap.get(name) ?? aliases.get(name) ?? [])
  const frequent: EmojiSection = {
    emojis: emojis.slice(0, mostFrequentRows * emojisPerLine),
    icon: 'iconfont-clock',
    key: 'Frequently Used',
    title: 'Frequently used',
  }
  return [frequent, ...stockSections, ...custom].filter(section => section.emojis.length > 0)
}

/** The teams' own come first. */
export const searchEmoji = (filter: string, custom: ReadonlyArray<EmojiSection>) => {
  const wanted = filter.trim().toLowerCase()
  const own = [...byAlias(custom).values()].filter(({short_name}) =>
    short_name.toLowerCase().includes(wanted)
  )
  return [...own, ...emojiSearch(wanted, mostStockResults).filter(isCurrent)]
}
