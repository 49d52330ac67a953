import type {FeaturedBot, TeamBotSettings} from '@/constants/protocol/calls/chat-records'
import {TeamRole} from '@/constants/protocol/zarnith1/enums'
import {refusal} from '../error'
import type {Handlers} from '../handlers'
import {rolesChanged} from '../teams/changes'
import {isAtLeast} from '../teams/state'
import type {World} from '../world'
import {commandsOf} from './bot-commands'
import {membersChanged} from './conversations'
import {type Conversation, conversationOf} from './state'

/** A team's bots are members of it, other bots belong to their conversation. */
const botsIn = ({bots, team}: Conversation) => team?.members ?? bots

const changed = (world: World, conversation: Conversation, username: string) => {
  if (conversation.team) rolesChanged(world, conversation.team)
  membersChanged(world, conversation, username)
}

const install = (
  world: World,
  conversation: Conversation,
  username: string,
  role: TeamRole,
  settings: TeamBotSettings | null | undefined
) => {
  if (!world.bots.some(({botUsername}) => botUsername === username))
    throw refusal('scnotfound', `There is no bot ${username}.`)
  botsIn(conversation).set(username, {bot: settings ?? undefined, joined: Date.now(), role})
  conversation.members.add(username)
  changed(world, conversation, username)
}

const botIn = (conversation: Conversation, username: string) => {
  const member = botsIn(conversation).get(username)
  if (member) return member
  throw refusal('scnotfound', `${username} is not in this conversation.`)
}

const mayInstall = ({team}: Conversation, me: string) => {
  if (team && !isAtLeast(team, me, TeamRole.admin))
    throw refusal('scteamreaderror', 'Only admins can manage bots.')
}

const matches = ({botAlias, botUsername, description}: FeaturedBot, query: string) =>
  `${botUsername} ${botAlias} ${description}`.toLowerCase().includes(query.toLowerCase())

export const bots: Handlers = {
  'chat.1.local.addBotMember': ({botSettings, convID, role, username}, world, {me}) => {
    const conversation = conversationOf(world, convID, me)
    mayInstall(conversation, me)
    install(world, conversation, username, role, botSettings)
  },
  'chat.1.local.getBotMemberSettings': ({convID, username}, world, {me}) =>
    botIn(conversationOf(world, convID, me), username).bot ?? {cmds: true, convs: [], mentions: true},
  'chat.1.local.getTeamRoleInConversation': ({convID, username}, world, {me}) =>
    botsIn(conversationOf(world, convID, me)).get(username)?.role ?? TeamRole.none,
  'chat.1.local.listPublicBotCommandsLocal': ({username}) => {
    const commands = commandsOf(username)
    if (!commands) throw refusal('scnotfound', `There is no bot ${username}.`)
    return {commands}
  },
  'chat.1.local.removeBotMember': ({convID, username}, world, {me}) => {
    const conversation = conversationOf(world, convID, me)
    mayInstall(conversation, me)
    botIn(conversation, username)
    botsIn(conversation).delete(username)
    conversation.members.delete(username)
    changed(world, conversation, username)
  },
  'chat.1.local.setBotMemberSettings': ({botSettings, convID, username}, world, {me}) => {
    const conversation = conversationOf(world, convID, me)
    mayInstall(conversation, me)
    botIn(conversation, username).bot = botSettings
    changed(world, conversation, username)
  },
  'zarnith.1.featuredBot.featuredBots': ({limit, offset}, world) => ({
    bots: world.bots.slice(offset, offset + limit),
  }),
  'zarnith.1.featuredBot.search': ({limit, offset, query}, world) => ({
    bots: world.bots.filter(bot => matches(bot, query)).slice(offset, offset + limit),
  }),
}
