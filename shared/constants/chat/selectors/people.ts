/*
 * Splits the people of a conversation from its bots, and works out whom a text may mention. The
 * exported selectors read the meta, participants and team members of a conversation from the
 * state, then pass just those to memoized helpers, so the lists depend on nothing else in it.
 * Teams go by roles; an adhoc conversation has none, so there a bot is a participant whom the
 * conversation's name leaves out.
 */
import type {TeamBotSettings} from '@/constants/protocol/calls/chat-records'
import {getMembers, type Members, userIsRoleInTeam} from '@/constants/teams/members'
import {isAdminOrOwner, isBot} from '@/constants/teams/roles'
import type {UserInfo} from '@/constants/users'
import type {RootState} from '@/reducers'
import {sortNames} from '@/util/compare-names'
import {memoize} from '@/util/memoize'
import type {ConversationIDKey} from '../ids'
import type {ConversationMeta, TeamType} from '../metas/meta'
import {getMeta} from '../metas/queries'
import {getParticipantInfo, type ParticipantInfo} from '../participants'
import type {Message} from '../records/message'

/**
 * In a team the bots come from all its members, even those that aren't participants of the
 * channel.
 */
const splitBots = memoize(
  (
    members: Members,
    participants: ParticipantInfo,
    teamType: TeamType,
    channelname: string,
    sort: boolean
  ) => {
    // Participants without an entry among the members count as 'none', so they are neither leads
    // nor bots.
    const roleOf = (name: string) => members.get(name)?.type ?? 'none'
    const leads = (name: string) => teamType !== 'adhoc' && isAdminOrOwner(roleOf(name))
    const bots =
      teamType === 'adhoc'
        ? participants.all.filter(name => !participants.name.includes(name))
        : sortNames([...members.keys()].filter(name => isBot(roleOf(name))))
    // The general channel lists the whole team, whatever its participants say.
    const candidates = channelname === 'general' ? [...members.keys()] : participants.all
    const unsorted = candidates.filter(name => !bots.includes(name))
    if (!sort) return {bots, participants: unsorted}
    const people = sortNames(unsorted)
    // Both filters keep the sorted order within their group: with bob as owner, alice, bob, carol
    // becomes bob, alice, carol.
    return {bots, participants: [...people.filter(leads), ...people.filter(name => !leads(name))]}
  }
)

/** The bots and the people of a conversation; sorted, those who lead the team come first. */
export const getBotsAndParticipants = (
  state: RootState,
  conversationIDKey: ConversationIDKey,
  sort = false
) => {
  const {channelname, teamID, teamType} = getMeta(state, conversationIDKey)
  const participants = getParticipantInfo(state, conversationIDKey)
  return splitBots(getMembers(state, teamID), participants, teamType, channelname, sort)
}

const suggest = memoize(
  (
    members: Members,
    participants: ParticipantInfo,
    infoMap: ReadonlyMap<string, UserInfo>,
    teamType: TeamType
  ) => {
    // Without any members the participants stand in, in the order they have and not sorted.
    const names = members.size ? sortNames(members.keys()) : participants.all
    const people = names.map(username => ({fullName: infoMap.get(username)?.fullname ?? '', username}))
    if (teamType === 'adhoc') return people
    const fullName = teamType === 'small' ? 'Everyone in this team' : 'Everyone in this channel'
    return [...people, {fullName, username: 'channel'}, {fullName, username: 'here'}]
  }
)

/** Whom a text may mention. */
export const getParticipantSuggestions = (state: RootState, conversationIDKey: ConversationIDKey) => {
  const {teamID, teamType} = getMeta(state, conversationIDKey)
  const participants = getParticipantInfo(state, conversationIDKey)
  return suggest(getMembers(state, teamID), participants, state.users.infoMap, teamType)
}

/**
 * An adhoc conversation whose name list is empty has no bots; without the length check every
 * author would pass for one.
 */
export const messageAuthorIsBot = (
  state: RootState,
  {teamID, teamname, teamType}: ConversationMeta,
  {author}: Message,
  {name}: ParticipantInfo
) =>
  teamname
    ? userIsRoleInTeam(state, teamID, author, 'restrictedbot') ||
      userIsRoleInTeam(state, teamID, author, 'bot')
    : teamType === 'adhoc' && name.length > 0 && !name.includes(author)

/** Which of the bots are kept out of a conversation. */
export const getBotRestrictBlockMap = (
  settings: ReadonlyMap<string, TeamBotSettings>,
  conversationIDKey: ConversationIDKey,
  bots: readonly string[]
) =>
  new Map(
    bots.map(bot => {
      // A bot without settings is let in. So is one whose convs are missing or empty, since only a
      // filled list restricts: convs of 'cd' alone block the bot in 'ab'.
      const {cmds = true, convs} = settings.get(bot) ?? {}
      return [bot, !cmds || (!!convs?.length && !convs.includes(conversationIDKey))]
    })
  )
