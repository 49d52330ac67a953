import type {UIMaybeMentionInfo} from '@/constants/protocol/calls/chat-records'
import {UIMaybeMentionStatus} from '@/constants/protocol/chat1/enums'
import {TeamRole} from '@/constants/protocol/zarnith1/enums'
import {isAtLeast, teamNamed} from '../teams/state'
import type {World} from '../world'

/** What a name in a text stands for. Of a closed team only its people learn more than that it exists. */
const resolve = (world: World, name: string, channel: string): UIMaybeMentionInfo => {
  if (world.users.has(name)) return {status: UIMaybeMentionStatus.user}
  const team = teamNamed(world, name)
  if (!team) return {status: UIMaybeMentionStatus.nothing}
  const inTeam = team.members.has(world.username)
  const named = [...team.channels].find(conversation => conversation.channel === (channel || 'general'))
  const isKnown = inTeam || team.isOpen
  return {
    status: UIMaybeMentionStatus.team,
    team: {
      convID: inTeam ? named?.id : null,
      description: isKnown ? team.description : '',
      inTeam,
      numMembers: isKnown ? team.members.size : 0,
      open: team.isOpen,
      publicAdmins: isKnown
        ? [...team.members.keys()].filter(username => isAtLeast(team, username, TeamRole.admin))
        : [],
    },
  }
}

/** Tells the client what it may say about a name, which takes a look at the servers first. */
export const tellOfMention = (world: World, name: string, channel: string, look = false) => {
  const {mentions} = world.chat
  const key = `${name}#${channel}`
  if (look) mentions.set(key, resolve(world, name, channel))
  const info = mentions.get(key) ?? {status: UIMaybeMentionStatus.unknown}
  world.push('chat.1.chatUi.chatMaybeMentionUpdate', {channel, info, teamName: name})
}
