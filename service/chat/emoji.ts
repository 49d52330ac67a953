import type {Emoji, EmojiLoadSource} from '@/constants/protocol/calls/chat-records'
import {EmojiLoadSourceTyp, EmojiRemoteSourceTyp} from '@/constants/protocol/chat1/enums'
import {TeamRole} from '@/constants/protocol/zarnith1/enums'
import {deviceFiles} from '../device-files'
import {refusal} from '../error'
import type {Handlers} from '../handlers'
import {isAtLeast, type Team, teamsOf} from '../teams/state'
import type {World} from '../world'
import {type Conversation, conversationOf} from './state'

const toEmoji = ({address, token}: World, {emoji, id, name}: Team, alias: string): Emoji => {
  const {creator, isAlias, stock} = emoji.get(alias) ?? {}
  const source: EmojiLoadSource = stock
    ? {str: stock, typ: EmojiLoadSourceTyp.str}
    : {
        httpsrv: `http://${address}/emoji?team=${id}&alias=${encodeURIComponent(alias)}&token=${token}`,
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

const largest = 256 * 1024

const teamToChange = (world: World, convID: Uint8Array, me: string) => {
  const {team} = conversationOf(world, convID, me)
  if (team && isAtLeast(team, me, TeamRole.writer)) return team
  throw refusal('scgeneric', 'Only the writers of a team can change its emoji.')
}

const faultOfAlias = (team: Team, alias: string) => {
  if (!/^[\w+-]{2,48}$/.test(alias)) return 'An alias has 2 to 48 letters or digits.'
  return team.emoji.has(alias) ? 'This alias is taken.' : ''
}

/** A custom emoji of any team that somebody in the conversation is in. */
export const findEmoji = (world: World, {members}: Conversation, alias: string) => {
  for (const team of world.teams.values())
    if (team.emoji.has(alias) && [...members].some(member => team.members.has(member)))
      return toEmoji(world, team, alias)
  return undefined
}

export const emoji: Handlers = {
  'chat.1.local.addEmojiAlias': ({convID, existingAlias, newAlias}, world, {me}) => {
    const team = teamToChange(world, convID, me)
    const uidisplay = faultOfAlias(team, newAlias)
    if (uidisplay) return {error: {uidisplay}}
    const original = team.emoji.get(existingAlias.slice(1, -1)) ?? {
      content: new Uint8Array(),
      stock: existingAlias,
      type: 'image/png',
    }
    team.emoji.set(newAlias, {...original, creator: me, isAlias: true})
    return {}
  },
  'chat.1.local.addEmojis': ({aliases, convID, filenames}, world, {me}) => {
    const team = teamToChange(world, convID, me)
    const failedFilenames: Record<string, {uidisplay: string}> = {}
    for (const [index, path] of filenames.entries()) {
      const alias = aliases[index] ?? ''
      const file = deviceFiles.get(path)
      const fault = faultOfAlias(team, alias)
      if (!fault && file && file.content.length <= largest) team.emoji.set(alias, {...file, creator: me})
      else
        failedFilenames[path] = {
          uidisplay: fault || (file ? 'This image is too large.' : 'This image can’t be read.'),
        }
    }
    return {failedFilenames, successFilenames: filenames.filter(path => !failedFilenames[path])}
  },
  'chat.1.local.removeEmoji': ({alias, convID}, world, {me}) => {
    const team = teamToChange(world, convID, me)
    if (team.emoji.get(alias)?.creator !== me && !isAtLeast(team, me, TeamRole.admin))
      throw refusal('scgeneric', 'Only admins can delete the emoji of others.')
    if (!team.emoji.delete(alias)) throw refusal('scnotfound', 'There is no such emoji.')
  },
  'chat.1.local.userEmojis': ({convID, opts}, world, {me}) => {
    const own = convID ? conversationOf(world, convID, me).team : undefined
    const teams = opts.onlyInTeam ? (own ? [own] : []) : teamsOf(world, me)
    return {
      emojis: {
        emojis: teams
          .filter(team => team.emoji.size)
          .map(team => ({
            emojis: [...team.emoji.keys()].map(alias => toEmoji(world, team, alias)),
            name: team.name,
          })),
      },
    }
  },
}
