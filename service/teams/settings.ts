/*
 * Handles changes to a team's settings, along with reading a few that belong to chat. Changes for
 * the whole team pass through managedTeam, which throws unless the caller is an admin there or
 * above; reading and the caller's own showcase need only teamOf. Input is checked before the team
 * is altered, so a refused call leaves it as it was. The zarnith settings handlers then announce
 * the change with teamChanged, while retention has its own chat notification.
 */
import {TeamRole} from '@/constants/protocol/zarnith1/enums'
import {pictureAt, setAvatar} from '../avatars'
import {channelOf} from '../chat/conversations'
import {toInboxItem} from '../chat/inbox-items'
import {announceRetention} from '../chat/settings'
import {refusal} from '../error'
import type {Handlers} from '../handlers'
import {teamChanged} from './changes'
import {isAtLeast, managedTeam, teamNamed, teamOf} from './state'

export const settings: Handlers = {
  'chat.1.local.getDefaultTeamChannelsLocal': ({teamID}, world, {me}) => {
    const {channels, defaultChannels} = teamOf(world, teamID, me)
    // A default channel that is no longer among the team's channels is skipped in the answer, but
    // stays in the stored set.
    return {
      convs: [...defaultChannels]
        .filter(kept => channels.has(kept))
        .map(({channel, id}) => ({channel, convID: id})),
    }
  },
  'chat.1.local.setDefaultTeamChannelsLocal': ({convs, teamID}, world, {me}) => {
    const team = managedTeam(world, teamID, me)
    // An unknown id adds nothing, which leaves the result shorter than the request: two ids with
    // one unknown give 1 < 2, and the whole request is refused.
    const chosen = convs.flatMap(convID => [...team.channels].filter(({id}) => id === convID))
    if (chosen.length < convs.length) throw refusal('scnotfound', 'The team has no such channel.')
    team.defaultChannels = new Set(chosen)
  },
  'chat.1.local.getTeamRetentionLocal': ({teamID}, world, {me}) => teamOf(world, teamID, me).retention,
  'chat.1.local.getWelcomeMessage': ({teamID}, world, {me}) => {
    const {welcome} = teamOf(world, teamID, me)
    return {display: welcome ?? '', raw: welcome ?? '', set: welcome !== undefined}
  },
  'chat.1.local.setTeamRetentionLocal': ({policy, teamID}, world, {me}) => {
    const team = managedTeam(world, teamID, me)
    team.retention = policy
    // Each channel takes its own number from the world's chat counter. This and the new policy
    // come before the inbox items are built, so the items are made from the new state.
    for (const channel of team.channels) channel.version = ++world.chat.version
    // The notification is for the user of this world, who need not be the one making the change.
    // If they are in none of the channels, nothing is pushed.
    const own = [...team.channels].filter(({members}) => members.has(world.username))
    if (own.length)
      world.push('chat.1.NotifyChat.chatSetTeamRetention', {
        convs: own.map(channel => toInboxItem(world, channel, world.username)),
      })
    const general = channelOf(team, 'general')
    if (general) announceRetention(world, general, {isTeam: true, policy, user: me})
  },
  'chat.1.local.setWelcomeMessage': ({message, teamID}, world, {me}) => {
    // Undefined means that no message is set. An empty text that was set on purpose still reads
    // back as set.
    managedTeam(world, teamID, me).welcome = message.set ? message.raw : undefined
  },
  'zarnith.1.teams.setTarsDisabled': ({disabled, teamID}, world, {me}) => {
    const team = managedTeam(world, teamID, me)
    team.ignoresRequests = disabled
    teamChanged(world, team)
  },
  'zarnith.1.teams.setTeamMemberShowcase': ({isShowcased, teamID}, world, {me}) => {
    const team = teamOf(world, teamID, me)
    // Somebody who leads from above without being in the team has no role of their own, so even
    // the reader limit stops them. Taking the team off one's profile is not limited by role.
    if (isShowcased && !isAtLeast(team, me, team.anyMayShowcase ? TeamRole.reader : TeamRole.admin))
      throw refusal('scteamreaderror', 'You may not feature this team on your profile.')
    if (isShowcased) team.showcasedBy.add(me)
    else team.showcasedBy.delete(me)
    teamChanged(world, team)
  },
  'zarnith.1.teams.setTeamShowcase': ({anyMemberShowcase, description, isShowcased, teamID}, world, {me}) => {
    const team = managedTeam(world, teamID, me)
    // Fields left out or null keep their value, while false and an empty description do take
    // effect.
    team.anyMayShowcase = anyMemberShowcase ?? team.anyMayShowcase
    team.description = description ?? team.description
    team.isShowcased = isShowcased ?? team.isShowcased
    teamChanged(world, team)
  },
  'zarnith.1.teams.teamSetSettings': ({settings: {joinAs, open}, teamID}, world, {me}) => {
    const team = managedTeam(world, teamID, me)
    // The role is limited only while the team is open; a closed one accepts other values for
    // joinAs.
    if (open && joinAs !== TeamRole.reader && joinAs !== TeamRole.writer)
      throw refusal('scinputerror', 'People can join an open team as readers or writers only.')
    team.isOpen = open
    team.joinAs = joinAs
    teamChanged(world, team)
  },
  'zarnith.1.teams.uploadTeamAvatar': ({crop, filename, teamname}, world, {me}) => {
    // Called for its refusal alone, which has to come before the picture is replaced.
    managedTeam(world, teamNamed(world, teamname)?.id ?? '', me)
    setAvatar(world, teamname, pictureAt(filename), crop)
  },
}
