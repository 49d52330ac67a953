/*
 * Keeps the custom emoji of teams and of conversations without a team, and answers the calls that
 * add, alias, remove and list them. The calls that change something first get an Owner, whose
 * emoji map is the live one, so setting an entry there is the whole change. Lookups for texts and
 * reactions ask stands whether a custom emoji counts under its name, and toEmoji then builds the
 * record for the client.
 */
import {isStockEmoji} from '@/common-adapters/emoji/tables'
import type {Emoji, EmojiLoadSource, UserReacji} from '@/constants/protocol/calls/chat-records'
import {EmojiLoadSourceTyp, EmojiRemoteSourceTyp} from '@/constants/protocol/chat1/enums'
import {TeamRole} from '@/constants/protocol/zarnith1/enums'
import {deviceFiles} from '../device-files'
import {refusal} from '../error'
import type {Handlers} from '../handlers'
import {isAtLeast, type Team, teamsOf} from '../teams/state'
import type {World} from '../world'
import {type Conversation, conversationOf, peopleIn} from './state'

/** A team, or a conversation that belongs to none. */
type Owner = Pick<Team, 'emoji' | 'id' | 'name'>

/**
 * A team is returned as it is. Otherwise the new object shares the conversation's own emoji map,
 * so changes made through it reach the conversation.
 */
const ownerIn = (conversation: Conversation): Owner =>
  conversation.team ?? {
    emoji: conversation.emoji,
    id: conversation.id,
    name: peopleIn(conversation).join(','),
  }

/**
 * An alias that isn't in the map would still get a picture address, so callers make sure first
 * that it is there.
 */
const toEmoji = ({address, token}: World, {emoji, id, name}: Owner, alias: string): Emoji => {
  const {creator, isAlias, stock} = emoji.get(alias) ?? {}
  // An alias of a stock emoji is sent as that emoji's name, anything else as an address. The alias
  // is encoded because a bare "+" in a query reads as a space: "+1" becomes "%2B1".
  const source: EmojiLoadSource = stock
    ? {str: stock, typ: EmojiLoadSourceTyp.str}
    : {
        httpsrv: `http://${address}/emoji?of=${id}&alias=${encodeURIComponent(alias)}&token=${token}`,
        typ: EmojiLoadSourceTyp.httpsrv,
      }
  return {
    alias,
    creationInfo: creator ? {username: creator} : null,
    isAlias,
    noAnimSource: source,
    remoteSource: {typ: stock ? EmojiRemoteSourceTyp.stockalias : EmojiRemoteSourceTyp.message},
    source,
    teamname: name,
  }
}

/**
 * In bytes, 262144, and a file of just this size still passes.
 */
const largest = 256 * 1024

const ownerToChange = (world: World, convID: Uint8Array, me: string) => {
  const conversation = conversationOf(world, convID, me)
  const {team} = conversation
  if (team && !isAtLeast(team, me, TeamRole.writer))
    throw refusal('scgeneric', 'Only the writers of a team can change its emoji.')
  // Without a team there are no roles, so whoever gets this far counts as an admin.
  return {isAdmin: !team || isAtLeast(team, me, TeamRole.admin), owner: ownerIn(conversation)}
}

/**
 * Gives the words to show the user, or an empty string when the alias can be used.
 */
const faultOfAlias = ({emoji}: Owner, alias: string) => {
  if (!/^[\w+-]{2,48}$/.test(alias)) return 'An alias has 2 to 48 letters or digits.'
  return emoji.has(alias) ? 'This alias is taken.' : ''
}

/** An alias doesn't take the place of the stock emoji that is called like it. */
const stands = ({emoji}: Pick<Owner, 'emoji'>, alias: string) => {
  // An uploaded picture named like a stock emoji does stand; only an alias gives way.
  const found = emoji.get(alias)
  return !!found && !(found.isAlias && isStockEmoji(`:${alias}:`))
}

/** A custom emoji of the conversation, or of any team that somebody in it is in. */
export const findEmoji = (world: World, conversation: Conversation, alias: string) => {
  // The conversation's own emoji come before those of the teams. Among the teams, the first in the
  // map's order with a member in common wins.
  if (stands(conversation, alias)) return toEmoji(world, ownerIn(conversation), alias)
  for (const team of world.teams.values())
    if (stands(team, alias) && [...conversation.members].some(member => team.members.has(member)))
      return toEmoji(world, team, alias)
  return undefined
}

/**
 * What a user may react with everywhere by this name. A custom emoji of their teams comes as its picture; one of a
 * single conversation is known only there.
 */
export const reacjiOf = (world: World, username: string, name: string): UserReacji | undefined => {
  // Cuts off the colons, since the maps are keyed without them: ":+1:" is looked up as "+1".
  const alias = name.slice(1, -1)
  const team = [...world.teams.values()].find(one => stands(one, alias) && one.members.has(username))
  if (!team) return isStockEmoji(name) ? {name} : undefined
  const {source} = toEmoji(world, team, alias)
  // Reacting with an alias of a stock emoji counts as reacting with the stock one, so the name
  // returned can differ from the name asked for.
  return source.typ === EmojiLoadSourceTyp.str ? {name: source.str} : {customAddr: source.httpsrv, name}
}

export const emoji: Handlers = {
  'chat.1.local.addEmojiAlias': ({convID, existingAlias, newAlias}, world, {me}) => {
    const {owner} = ownerToChange(world, convID, me)
    const uidisplay = faultOfAlias(owner, newAlias)
    if (uidisplay) return {error: {uidisplay}}
    // The whole record is copied, so an alias of an alias keeps the first one's stock name, and
    // removing the original leaves the alias working. A name the owner doesn't have is kept,
    // colons included, as the stock name.
    const original = owner.emoji.get(existingAlias.slice(1, -1)) ?? {
      content: new Uint8Array(),
      stock: existingAlias,
      type: 'image/png',
    }
    owner.emoji.set(newAlias, {...original, creator: me, isAlias: true})
    return {}
  },
  'chat.1.local.addEmojis': ({aliases, convID, filenames}, world, {me}) => {
    const {owner} = ownerToChange(world, convID, me)
    const failedFilenames: Record<string, {uidisplay: string}> = {}
    // Each file is judged by itself, so one failure doesn't stop the rest. An alias given twice
    // fails the second time, as the first is already in the map by then.
    for (const [index, path] of filenames.entries()) {
      const alias = aliases[index] ?? ''
      const file = deviceFiles.get(path)
      const fault = faultOfAlias(owner, alias)
      if (!fault && file && file.content.length <= largest) owner.emoji.set(alias, {...file, creator: me})
      else
        failedFilenames[path] = {
          uidisplay: fault || (file ? 'This image is too large.' : 'This image can’t be read.'),
        }
    }
    return {failedFilenames, successFilenames: filenames.filter(path => !failedFilenames[path])}
  },
  'chat.1.local.removeEmoji': ({alias, convID}, world, {me}) => {
    const {isAdmin, owner} = ownerToChange(world, convID, me)
    // A missing emoji has no creator, so whoever isn't an admin gets this refusal for it too, and
    // only admins reach the one below.
    if (owner.emoji.get(alias)?.creator !== me && !isAdmin)
      throw refusal('scgeneric', 'Only admins can delete the emoji of others.')
    if (!owner.emoji.delete(alias)) throw refusal('scnotfound', 'There is no such emoji.')
  },
  'chat.1.local.userEmojis': ({convID, opts}, world, {me}) => {
    const own = convID ? [ownerIn(conversationOf(world, convID, me))] : []
    // The set drops a team that is both the conversation's own and among the user's, which works
    // because ownerIn hands out the team object itself and no copy.
    const owners = opts.onlyInTeam ? own : new Set([...own, ...teamsOf(world, me)])
    return {
      emojis: {
        emojis: [...owners]
          .map(owner => ({
            emojis: [...owner.emoji.keys()]
              // A team's page lists them all, but nobody is to write with one that reads otherwise.
              .filter(alias => opts.onlyInTeam || stands(owner, alias))
              .map(alias => toEmoji(world, owner, alias)),
            name: owner.name,
          }))
          .filter(({emojis}) => emojis.length),
      },
    }
  },
}
