/*
 * Creates, finds and changes conversations and answers the calls about who takes part in them. Ids
 * are derived from the people or the team and the channel's name, so looking a conversation up and
 * creating it must derive them alike. Handlers first resolve the conversation for the caller and
 * check roles, then change the member set, post a message about it and finally tell the client
 * through one shared step. The world holds all state: chat.conversations keeps conversations by
 * id, and a team keeps its own set of channels.
 */
import {conversationIDToKey, keyToConversationID} from '@/constants/chat/ids'
import {blockButtonsBrenikPrefix} from '@/constants/chat/pushed-state'
import {
  ChatActivityType,
  ConversationMemberStatus,
  ConversationMembersType,
  LastActiveStatus,
  MessageSystemType,
  MessageType,
} from '@/constants/protocol/chat1/enums'
import {TeamRole} from '@/constants/protocol/zarnith1/enums'
import {day} from '@/util/time-units'
import {addItem} from '../brenik'
import {refusal} from '../error'
import type {Handlers} from '../handlers'
import {idOf} from '../id'
import {mayContact} from '../settings/preferences'
import {isSomebody, resolve} from '../team-building/assertions'
import {isAtLeast, type Team, teamNamed, teamsOf} from '../teams/state'
import type {World} from '../world'
import {post, report} from './activity'
import {inboxChanged} from './inbox'
import {participantsOf, timeOf, toInboxItem} from './inbox-items'
import {endLostSharings} from './places'
import {type Conversation, conversationOf, isDeleted} from './state'

/**
 * Sorted first, so that bob and alice get the same folder as alice and bob.
 */
export const folderOf = (people: ReadonlySet<string>) => idOf(`folder ${[...people].sort().join()}`)
const idIn = (folder: string, channel: string) => idOf(`conversation ${folder} ${channel}`, 32)

/** The one conversation that people share. It keeps its id when somebody's number turns out to be a user's. */
export const between = ({chat}: World, people: Iterable<string>) => {
  // The derived id finds most chats at once. The scan is for one whose people have changed since
  // it was made: its tlfID fits them now, but its id still comes from the earlier names.
  const folder = folderOf(new Set(people))
  return (
    chat.conversations.get(idIn(folder, '')) ??
    [...chat.conversations.values()].find(({team, tlfID}) => !team && tlfID === folder)
  )
}

/** People share one conversation; a team has one for each channel. */
export const createConversation = (
  {chat}: World,
  members: Iterable<string>,
  {channel = '', created = Date.now(), team}: {channel?: string; created?: number; team?: Team} = {}
) => {
  // A set of its own, which drops duplicates and lets members change without touching what the
  // caller passed in.
  const people = new Set(members)
  const tlfID = team?.id ?? folderOf(people)
  let id = idIn(tlfID, channel)
  // A deleted channel keeps its id.
  while (chat.conversations.has(id)) id = idIn(id, channel)
  // The version comes from a counter shared by all conversations, so a newly made one gets a
  // higher number than any given out before.
  const conversation: Conversation = {
    bots: new Map(),
    channel,
    created,
    emoji: new Map(),
    headline: '',
    id,
    members: people,
    messages: [],
    seeded: 0,
    team,
    tlfID,
    version: ++chat.version,
    views: new Map(),
  }
  chat.conversations.set(id, conversation)
  team?.channels.add(conversation)
  return conversation
}

/** Whoever is written to by somebody whom they don't follow is offered to block them. */
export const offerToBlock = (world: World, {members, tlfID}: Conversation, by: string) => {
  // Asks whether the recipient follows the sender, not the other way round. The item's category
  // holds the folder, so offers from different chats stay apart.
  for (const username of members)
    if (username !== by && !world.following.get(username)?.has(by))
      addItem(world, username, blockButtonsBrenikPrefix + tlfID, JSON.stringify({adder: by}))
}

/** The people that a folder name lists. A name that is no user's is refused. */
const peopleOf = (world: World, folder: string) => {
  // Names are resolved before they go into the set, so two ways of writing the same user count
  // once.
  const people = new Set(folder.split(',').map(assertion => resolve(world, assertion)))
  // Gathers the unknown names first, so that one refusal can list them together.
  const unknown = [...people].filter(name => !isSomebody(world, name))
  if (!unknown.length) return people
  throw refusal('scresolutionfailed', `These people can't be found: ${unknown.join(', ')}.`, {
    usernames: unknown.join(),
  })
}

const ownTeamNamed = (world: World, name: string, username: string) => {
  const team = teamNamed(world, name)
  if (team?.members.has(username)) return team
  // The same answer is given for a team that doesn't exist and for one that the caller isn't in.
  throw refusal('scteamnotfound', `There is no team ${name} that you are in.`)
}

export const channelOf = (team: Team, name: string) =>
  [...team.channels].find(({channel}) => channel === name)

export const announce = (world: World, conversation: Conversation) =>
  report(world, conversation, place => ({
    activityType: ChatActivityType.newConversation,
    newConversation: place,
  }))

/** Refuses a name that somebody can't give a channel. */
export const mustBeNameable = (team: Team, channel: string, by: string) => {
  if (!isAtLeast(team, by, TeamRole.writer))
    throw refusal('scteamreaderror', 'Readers can’t change the channels.')
  if (!/^[a-z0-9_-]{1,20}$/i.test(channel))
    throw refusal('scgeneric', 'A channel’s name has up to 20 letters, digits, dashes and underscores.')
  // Looks at the team's current channels only, so the name of a deleted one can be used again.
  if (channelOf(team, channel)) throw refusal('scgeneric', `There is a channel #${channel} already.`)
}

const createChannel = (world: World, team: Team, channel: string, by: string) => {
  mustBeNameable(team, channel, by)
  // A new channel starts with its creator alone; the rest of the team has to join or be added.
  const conversation = createConversation(world, [by], {channel, team})
  announce(world, conversation)
  const general = channelOf(team, 'general')
  const system = {messageType: MessageType.system, system: {systemType: MessageSystemType.newchannel}}
  // No notice is posted when the new channel is itself general, or when the team has none.
  if (general && general !== conversation)
    post(world, general, by, system, {notice: `@${by} created the channel #${channel}`})
  return conversation
}

/** Tells the signed-in user who takes part now. For a member who has gone it is a conversation to look at. */
export const membersChanged = (world: World, conversation: Conversation, username: string) => {
  const convID = keyToConversationID(conversation.id)
  // Raised before anything is pushed, so that what is told below belongs to the new version.
  conversation.version = ++world.chat.version
  endLostSharings(world)
  // For a deleted channel the team no longer lists it and its own members are cleared, so no
  // participants are pushed.
  const {members, team} = conversation
  // A team's pages count the people of all its channels.
  if ((team?.channels.has(conversation) ? team.members : members).has(world.username))
    world.push('chat.1.NotifyChat.chatParticipantsInfo', {
      participants: {[conversation.id]: participantsOf(world, conversation, world.username)},
    })
  if (username === world.username)
    world.push('chat.1.NotifyChat.newChatActivity', {
      activity: {activityType: ChatActivityType.membersUpdate, membersUpdate: {convID}},
    })
  inboxChanged(world)
}

const join = (world: World, conversation: Conversation, username: string) => {
  if (conversation.members.has(username)) return
  conversation.members.add(username)
  // Told before the join message, so that the client has the conversation when the message comes.
  if (username === world.username) announce(world, conversation)
  post(world, conversation, username, {join: {joiners: [username]}, messageType: MessageType.join})
  membersChanged(world, conversation, username)
}

const leave = (world: World, conversation: Conversation, username: string) => {
  // A set's delete returns false for a name that wasn't in it, so leaving twice posts and tells
  // nothing.
  if (!conversation.members.delete(username)) return
  post(world, conversation, username, {messageType: MessageType.leave})
  membersChanged(world, conversation, username)
}

const add = (world: World, conversation: Conversation, usernames: readonly string[], by: string) => {
  const added = usernames.filter(username => !conversation.members.has(username))
  // Without a team each new name counts as a stranger, so nobody can be added to a chat between
  // people.
  const strangers = added.filter(username => !conversation.team?.members.has(username))
  if (strangers.length) throw refusal('scgeneric', `Not in the team: ${strangers.join(', ')}.`)
  if (!added.length) return
  // Comes after both checks, so a refused list adds nobody. All are added before the message is
  // posted, and the client hears of each one after it.
  for (const username of added) conversation.members.add(username)
  const body = {
    messageType: MessageType.system,
    system: {bulkaddtoconv: {usernames: added}, systemType: MessageSystemType.bulkaddtoconv},
  }
  post(world, conversation, by, body)
  for (const username of added) membersChanged(world, conversation, username)
}

const recently = 7 * day

const activityOf = (time: number) => {
  // An age of 10 hours is active, 3 days is recently active and 8 days is none. A time of 0, for
  // nothing written, lies far enough back to be none.
  const age = Date.now() - time
  if (age > recently) return LastActiveStatus.none
  return age > recently / 7 ? LastActiveStatus.recentlyActive : LastActiveStatus.active
}

export const conversations: Handlers = {
  'chat.1.local.bulkAddToConv': ({convID, usernames}, world, {me}) =>
    add(world, conversationOf(world, convID, me), usernames, me),
  'chat.1.local.bulkAddToManyConvs': ({conversations, usernames}, world, {me}) => {
    // The ids are resolved before the loop starts, so one that is refused stops the call before
    // anybody is added.
    for (const conversation of conversations.map(id => conversationOf(world, id, me)))
      add(world, conversation, usernames, me)
  },
  'chat.1.local.deleteConversationLocal': ({convID}, world, {me}) => {
    // Looked up directly first, so that a channel deleted earlier is answered with a message of
    // its own.
    const found = world.chat.conversations.get(conversationIDToKey(convID))
    if (found && isDeleted(found)) throw refusal('scnotfound', 'The channel has been deleted already.')
    const conversation = conversationOf(world, convID, me)
    const {channel, members, team} = conversation
    if (!team || !isAtLeast(team, me, TeamRole.admin) || channel === 'general')
      throw refusal('scgeneric', 'Only admins can delete a channel, and nobody #general.')
    // Noted before the set is emptied, because afterwards it can't tell whether the signed-in user
    // was a member.
    const wasMember = members.delete(world.username)
    members.clear()
    // Only the team lets go of the channel. It stays in chat.conversations, which is why
    // createConversation has to look for a free id.
    team.channels.delete(conversation)
    if (wasMember) membersChanged(world, conversation, world.username)
  },
  'chat.1.local.getRecentJoinsLocal': ({convID}, world, {me}) => {
    const {members, team} = conversationOf(world, convID, me)
    const weekAgo = Date.now() - 7 * day
    // Goes by the day somebody joined the team, not the channel. Without such a record the time is
    // 0 and the person isn't counted.
    return [...members].filter(username => (team?.members.get(username)?.joined ?? 0) > weekAgo).length
  },
  'chat.1.local.removeFromConversationLocal': ({convID, usernames}, world, {me}) => {
    const conversation = conversationOf(world, convID, me)
    const {channel, members, team} = conversation
    if (!team || channel === 'general')
      throw refusal('scgeneric', 'Nobody can be removed from this conversation.')
    // Members may take themselves out, but a list that names anybody else needs an admin, even if
    // the caller is on it.
    if (usernames.some(username => username !== me) && !isAtLeast(team, me, TeamRole.admin))
      throw refusal('scgeneric', 'Only admins can remove others from a channel.')
    for (const username of usernames)
      if (members.delete(username)) membersChanged(world, conversation, username)
  },
  'chat.1.local.findConversationsLocal': ({membersType, tlfName, topicName}, world, {me}) => {
    // An empty topicName means general for a team. Finding nothing gives an empty list, not a
    // refusal.
    const found =
      membersType === ConversationMembersType.team
        ? channelOf(ownTeamNamed(world, tlfName, me), topicName || 'general')
        : between(world, peopleOf(world, tlfName))
    return {uiConversations: found ? [toInboxItem(world, found, me)] : []}
  },
  'chat.1.local.findGeneralConvFromTeamID': ({teamID}, world, {me}) => {
    const team = world.teams.get(teamID)
    const general = team?.members.has(me) && channelOf(team, 'general')
    if (!general) throw refusal('scteamnotfound', 'There is no such team that you are in.')
    return toInboxItem(world, general, me)
  },
  'chat.1.local.getLastActiveAtMultiLocal': ({teamIDs, username}, {teams}) =>
    Object.fromEntries(
      teamIDs.flatMap(id => {
        const own = [...(teams.get(id)?.channels ?? [])].map(
          ({messages}) => messages.findLast(({sender}) => sender === username)?.time ?? 0
        )
        // Teams that are unknown or have no channels are left out, while a user who has written
        // nothing in a team gets 0.
        return own.length ? [[id, Math.max(...own)]] : []
      })
    ),
  'chat.1.local.getLastActiveForTeams': (_params, world, {me}) => {
    const teams = teamsOf(world, me)
    const channels = teams.flatMap(team => [...team.channels])
    // The 0 inside Math.max is for a team without channels, where the maximum would otherwise be
    // minus infinity.
    return {
      channels: Object.fromEntries(channels.map(channel => [channel.id, activityOf(timeOf(channel))])),
      teams: Object.fromEntries(
        teams.map(team => [team.id, activityOf(Math.max(0, ...[...team.channels].map(timeOf)))])
      ),
    }
  },
  'chat.1.local.getMutualTeamsLocal': ({usernames}, world, {me}) => ({
    teamIDs: teamsOf(world, me)
      .filter(({members}) => usernames.every(username => members.has(username)))
      .map(({id}) => id),
  }),
  'chat.1.local.getTLFConversationsLocal': ({tlfName}, world, {me}) => ({
    convs: [...ownTeamNamed(world, tlfName, me).channels]
      .sort((a, b) => a.channel.localeCompare(b.channel))
      .map(channel => ({
        ...toInboxItem(world, channel, me),
        // A list of channels is no preview of any of them.
        ...(!channel.members.has(me) && {memberStatus: ConversationMemberStatus.neverJoined}),
      })),
  }),
  'chat.1.local.joinConversationByIDLocal': ({convID}, world, {me}) =>
    join(world, conversationOf(world, convID, me), me),
  'chat.1.local.leaveConversationLocal': ({convID}, world, {me}) =>
    leave(world, conversationOf(world, convID, me), me),
  'chat.1.local.newConversationLocal': ({membersType, tlfName, topicName}, world, {me}) => {
    const create = () => {
      if (membersType === ConversationMembersType.team)
        return createChannel(world, ownTeamNamed(world, tlfName, me), topicName || 'general', me)
      const people = peopleOf(world, tlfName)
      // Looked for before anything is made, so the same people don't end up with two
      // conversations.
      const known = between(world, people)
      if (known) {
        // Whoever has opened it, too, has to find it again.
        if (known.openedBy !== me) known.openedBy = undefined
        inboxChanged(world)
        return known
      }
      // Asked only when a chat would be new: a known one has been returned above, whatever its
      // people's contact settings are.
      const refused = [...people].filter(username => !mayContact(world, me, username))
      if (refused.length)
        throw refusal('scteamcontactsettingsblock', `You can’t write to ${refused.join(', ')}.`, {
          usernames: refused.join(),
        })
      const made = createConversation(world, people)
      // Until somebody writes, an empty chat is listed just for the person named here; another who
      // opens it clears this.
      made.openedBy = me
      announce(world, made)
      offerToBlock(world, made, me)
      return made
    }
    const conversation = create()
    return {
      conv: {info: {id: keyToConversationID(conversation.id)}},
      uiConv: toInboxItem(world, conversation, me),
    }
  },
  'chat.1.local.previewConversationByIDLocal': ({convID}, world, {me}) => ({
    conv: toInboxItem(world, conversationOf(world, convID, me), me),
  }),
  'chat.1.local.refreshParticipants': ({convID}, world, {me}) => {
    // Access is checked for the caller, but the list is made from the signed-in user's view, since
    // that user's client receives the push.
    const conversation = conversationOf(world, convID, me)
    world.push('chat.1.NotifyChat.chatParticipantsInfo', {
      participants: {[conversation.id]: participantsOf(world, conversation, world.username)},
    })
  },
}
