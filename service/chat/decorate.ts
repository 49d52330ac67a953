import {URL} from 'node:url'
import type {ConversationIDKey} from '@/constants/chat/ids'
import {ChannelMention, UITextDecorationTyp} from '@/constants/protocol/chat1/enums'
import type {World} from '../world'
import {findEmoji} from './emoji'
import {tellOfMention} from './mentions'
import type {Conversation} from './state'

export const mark = (typ: UITextDecorationTyp, data: unknown) => {
  const record = {[UITextDecorationTyp[typ] ?? '']: data, typ}
  return `$>zn$${Buffer.from(JSON.stringify(record)).toString('base64')}$<zn$`
}

/** Where an address leads that only looks like another one: "е" may be a Cyrillic letter. */
const punycodeOf = (url: string) => {
  if (!URL.canParse(url)) return ''
  const {hostname, href} = new URL(url)
  const [, written] = /^\w+:\/\/(?:[^/?#\\]*@)?([^/?#\\:]*)/.exec(url) ?? []
  return written?.toLowerCase() === hostname.toLowerCase() ? '' : href
}

/** Without a scheme only these make an address: "notes.txt" is none. */
const endings = 'app|com|dev|edu|eu|gov|info|io|net|org|uk'

/** The first that fits counts, so nothing inside of code or an address is taken for a name. */
const pattern = new RegExp(
  [
    '(?<code>```[\\s\\S]*?```|`[^`\\n]+`)',
    '(?<url>\\b(?:https?|zarnith)://[^\\s<>]*[^\\s<>.,;:!?)\'"])',
    '(?<mail>\\b[\\w.+-]+@[\\w-]+(?:\\.[\\w-]+)+)',
    `(?<host>(?<![\\w@/.-])(?:[a-z\\d-]+\\.)+(?:${endings})\\b(?:/[^\\s<>]*[^\\s<>.,;:!?)'"])?)`,
    '(?<path>(?<!\\S)/zarnith/(?:private|public|team)/[^\\s<>]*[^\\s<>.,;:!?)\'"])',
    '(?<![\\w@])@(?<name>\\w+(?:\\.\\w+)*)(?:#(?<of>[\\w-]+))?',
    '(?<emoji>:[a-z][\\w-]*:)',
    '(?<![\\w#&/])#(?<channel>[a-z][\\w-]*)',
  ].join('|'),
  'g'
)

const everybody: ReadonlyMap<string, ChannelMention> = new Map([
  ['channel', ChannelMention.all],
  ['everyone', ChannelMention.all],
  ['here', ChannelMention.here],
])

/** Stock emoji are the client's own, and stay as they are. */
export const decorateEmoji = (
  name: string,
  world: World,
  conversation: Conversation,
  use: {isBig: boolean; isReacji: boolean}
) => {
  const emoji = findEmoji(world, conversation, name.slice(1, -1))
  return emoji ? mark(UITextDecorationTyp.emoji, {...emoji, ...use}) : name
}

/** Finds what a text speaks of, and marks it for the client. */
export const decorate = (text: string, world: World, conversation: Conversation) => {
  const {users} = world
  const {members, team} = conversation
  const atMentions: string[] = []
  const channelNameMentions: Array<{convID: ConversationIDKey; name: string}> = []
  let channelMention: ChannelMention = ChannelMention.none

  const name = (all: string, written: string, channel = '') => {
    const mentioned = written.toLowerCase()
    const group = team && everybody.get(mentioned)
    if (group) channelMention = group
    else if (members.has(mentioned) || users.has(mentioned)) atMentions.push(mentioned)
    else {
      tellOfMention(world, mentioned, channel)
      return mark(UITextDecorationTyp.maybemention, {channel, name: mentioned})
    }
    return channel ? all : mark(UITextDecorationTyp.atmention, mentioned)
  }
  const channelName = (all: string, channel: string) => {
    const found = [...(team?.channels ?? [])].find(one => one.channel === channel)
    if (!found) return all
    const mention = {convID: found.id, name: channel}
    channelNameMentions.push(mention)
    return mark(UITextDecorationTyp.channelnamemention, mention)
  }
  // A mark typed by hand could show one address and lead to another. The joiner can't be seen.
  const decorated = text.replaceAll('$>zn$', '$\u2060>zn$').replace(pattern, (all, ...rest) => {
    const found: Partial<Record<string, string>> = rest.at(-1)
    if (found['url'] || found['host'])
      return mark(UITextDecorationTyp.link, {punycode: punycodeOf(all), url: all})
    if (found['mail']) return mark(UITextDecorationTyp.mailto, {url: all})
    if (found['path'])
      return mark(UITextDecorationTyp.znfspath, {
        pathInfo: {deeplinkPath: `zarnith:/${all.slice('/zarnith'.length)}`, platformAfterMountPath: ''},
        rawPath: all,
        standardPath: all,
      })
    if (found['name']) return name(all, found['name'], found['of'])
    if (found['emoji']) return decorateEmoji(all, world, conversation, {isBig: all === text, isReacji: false})
    return found['channel'] ? channelName(all, found['channel']) : all
  })
  return {atMentions, channelMention, channelNameMentions, decorated}
}
