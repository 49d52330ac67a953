/*
 * Adds, configures, removes and looks up the bots of a conversation. A bot's record lives in the
 * team's member map or, without a team, in the conversation's own map, and that record decides
 * which channels the bot is a member of. Handlers that change something resolve the conversation,
 * check the caller's right, write the record and only then bring the channels in line, because
 * that last step reads the record back.
 */
import {keyToConversationID} from '@/constants/chat/ids'
import type {FeaturedBot, TeamBotSettings} from '@/constants/protocol/calls/chat-records'
import {TeamRole} from '@/constants/protocol/zarnith1/enums'
import {refusal} from '../error'
import type {Handlers} from '../handlers'
import {rolesChanged} from '../teams/changes'
import {isAtLeast} from '../teams/state'
import type {World} from '../world'
import {commandsOf} from './bot-commands'
import {membersChanged} from './conversations'
import {timeOf} from './inbox-items'
import {type Conversation, conversationOf, peopleIn} from './state'

/** A team's bots are members of it, other bots belong to their conversation. */
const botsIn = ({bots, team}: Conversation) => team?.members ?? bots

/** A bot takes part in the channels that its settings name, and without a list in all. */
const changed = (world: World, conversation: Conversation, username: string) => {
  const {team} = conversation
  // Read after the handler has written, so undefined means that the bot was just removed and
  // leaves the channels below.
  const member = botsIn(conversation).get(username)
  const limits = member?.bot?.convs
  if (team) rolesChanged(world, team)
  for (const channel of team?.channels ?? [conversation]) {
    // An empty list counts like none: with convs [] the bot is in each channel, with one id in
    // that channel alone.
    if (member && (!limits?.length || limits.includes(channel.id))) channel.members.add(username)
    else channel.members.delete(username)
    membersChanged(world, channel, username)
  }
}

const install = (
  world: World,
  conversation: Conversation,
  username: string,
  role: TeamRole,
  settings: TeamBotSettings | null | undefined
) => {
  if (!world.users.has(username)) throw refusal('scnotfound', `There is no bot ${username}.`)
  // Plain members count as writers here, so a person who is in the conversation is refused too and
  // no existing record is overwritten.
  if (roleIn(conversation, username) !== TeamRole.none)
    throw refusal('scgeneric', `${username} is here already.`)
  // Without settings bot stays undefined, which puts the bot in each channel and makes
  // getBotMemberSettings answer with its defaults.
  botsIn(conversation).set(username, {bot: settings ?? undefined, joined: Date.now(), role})
  changed(world, conversation, username)
}

const roleIn = (conversation: Conversation, username: string) =>
  botsIn(conversation).get(username)?.role ??
  (conversation.members.has(username) ? TeamRole.writer : TeamRole.none)

/**
 * Returns the stored record itself, which setBotMemberSettings relies on when it assigns to it.
 */
const botIn = (conversation: Conversation, username: string) => {
  const member = botsIn(conversation).get(username)
  if (member) return member
  throw refusal('scnotfound', `${username} is not in this conversation.`)
}

/**
 * Without a team there are no roles to check, so nothing is refused.
 */
const mayInstall = ({team}: Conversation, me: string) => {
  if (team && !isAtLeast(team, me, TeamRole.admin))
    throw refusal('scteamreaderror', 'Only admins can manage bots.')
}

/**
 * An empty query is part of any text and so matches each bot.
 */
const matches = ({botAlias, botUsername, description}: FeaturedBot, query: string) =>
  `${botUsername} ${botAlias} ${description}`.toLowerCase().includes(query.toLowerCase())

export const bots: Handlers = {
  'chat.1.local.addBotConvSearch': ({term}, {chat}, {me}) =>
    [...chat.conversations.values()]
      .filter(({channel, members, team}) => members.has(me) && (!team || channel === 'general'))
      .sort((a, b) => timeOf(b) - timeOf(a))
      .map(conversation => {
        const {id, team} = conversation
        // A team is shown by its name alone. Otherwise the others are listed, and a conversation
        // with nobody else falls back to the caller's own name.
        const parts = team ? [] : peopleIn(conversation).filter(name => name !== me)
        return {
          convID: keyToConversationID(id),
          isTeam: !!team,
          name: team?.name ?? (parts.join(', ') || me),
          parts,
        }
      })
      .filter(({name}) => name.includes(term.trim().toLowerCase()))
      .slice(0, 100),
  'chat.1.local.addBotMember': ({botSettings, convID, role, username}, world, {me}) => {
    const conversation = conversationOf(world, convID, me)
    mayInstall(conversation, me)
    install(world, conversation, username, role, botSettings)
  },
  'chat.1.local.getBotMemberSettings': ({convID, username}, world, {me}) =>
    botIn(conversationOf(world, convID, me), username).bot ?? {cmds: true, convs: [], mentions: true},
  'chat.1.local.getTeamRoleInConversation': ({convID, username}, world, {me}) =>
    roleIn(conversationOf(world, convID, me), username),
  'chat.1.local.listPublicBotCommandsLocal': ({username}, {users}) => {
    if (!users.has(username)) throw refusal('scnotfound', `There is no bot ${username}.`)
    return {commands: commandsOf(username)}
  },
  'chat.1.local.removeBotMember': ({convID, username}, world, {me}) => {
    const conversation = conversationOf(world, convID, me)
    mayInstall(conversation, me)
    // Called for its refusal alone: without a record nothing is deleted and no change is told.
    botIn(conversation, username)
    botsIn(conversation).delete(username)
    // Has to follow the delete, since the missing record is what takes the bot out of the
    // channels.
    changed(world, conversation, username)
  },
  'chat.1.local.setBotMemberSettings': ({botSettings, convID, username}, world, {me}) => {
    const conversation = conversationOf(world, convID, me)
    mayInstall(conversation, me)
    // Written before the channels are brought in line, so that they follow the new list.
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
