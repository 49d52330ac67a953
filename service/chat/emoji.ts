import type {Emoji, EmojiLoadSource} from '@/constants/protocol/calls/chat-records'
import {EmojiLoadSourceTyp} from '@/constants/protocol/chat1/enums'
import type {Handlers} from '../handlers'
import {type Team, teamsOf} from '../teams/state'
import type {World} from '../world'
import {type Conversation, conversationOf} from './state'

const toEmoji = ({address, token}: World, {id, name}: Team, alias: string): Emoji => {
  const source: EmojiLoadSource = {
    httpsrv: `http://${address}/emoji?team=${id}&alias=${alias}&token=${token}`,
    typ: EmojiLoadSourceTyp.httpsrv,
  }
  return {alias, noAnimSource: source, source, teamname: name}
}

/** A custom emoji of any team that somebody in the conversation is in. */
export const findEmoji = (world: World, {members}: Conversation, alias: string) => {
  for (const team of world.teams.values())
    if (team.emoji.has(alias) && [...members].some(member => team.members.has(member)))
      return toEmoji(world, team, alias)
  return undefined
}

export const emoji: Handlers = {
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
