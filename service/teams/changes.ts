/*
 * Carries out changes to who is in a team, and spreads the news of them. Adding and removing
 * people both end in `rolesChanged`, which also dismisses requests that no longer concern
 * somebody, while smaller changes need only `teamChanged`. Pushes go to the client of the
 * signed-in user, and items to each user concerned. Whether the change is allowed has to be
 * settled by the caller beforehand.
 */
import {MessageSystemType, MessageType} from '@/constants/protocol/chat1/enums'
import {TeamRole} from '@/constants/protocol/zarnith1/enums'
import {newRequestsBrenikKey} from '@/constants/teams/pushed-state'
import {addItem, dismissItems} from '../brenik'
import {post} from '../chat/activity'
import {announce, channelOf, membersChanged} from '../chat/conversations'
import {refusal} from '../error'
import {pushBadges} from '../notifications'
import type {World} from '../world'
import {moveBelongings} from './belongings'
import {implicitRoleIn, isAtLeast, type Team} from './state'

/**
 * Somebody outside the team is concerned too, if `implicitRoleIn` gives them a role in it.
 */
const concerns = (world: World, team: Team) =>
  team.members.has(world.username) || implicitRoleIn(world, team, world.username) !== TeamRole.none

/** Tells the signed-in user's client that what it knows of the team is old. */
export const teamChanged = (world: World, team: Team) => {
  // The version grows even if nobody is told, so the next notice carries a number that counts the
  // changes in between.
  team.version++
  if (!concerns(world, team)) return
  world.push('zarnith.1.NotifyTeam.teamChangedByID', {
    latestHiddenSeqno: 0,
    latestOffchainSeqno: 0,
    latestSeqno: team.version,
    teamID: team.id,
  })
  world.push('zarnith.1.NotifyTeam.teamMetadataUpdate', undefined)
}

const roleMapChanged = (world: World) => {
  world.push('zarnith.1.NotifyTeam.teamRoleMapChanged', {newVersion: ++world.roleMapVersion})
  // Who is in no team is asked to make one.
  world.push('zarnith.1.homeUI.homeUIRefresh', undefined)
}

/** Who wants to join concerns only those who lead the team. */
const forgetRequests = (world: World, team: Team) => {
  const requests = newRequestsBrenikKey(team.id)
  // This goes through everybody's items and not just those of members, because somebody who was
  // removed or has lost the admin role may still hold some.
  for (const [username, items] of world.pushed)
    if (!isAtLeast(team, username, TeamRole.admin) && items.some(({category}) => category === requests))
      dismissItems(world, username, requests)
}

/** As `teamChanged`, when somebody may do something else than before. */
export const rolesChanged = (world: World, team: Team) => {
  forgetRequests(world, team)
  roleMapChanged(world)
  teamChanged(world, team)
}

/** Everybody in a team is in #general. */
export const addMembers = (world: World, team: Team, people: ReadonlyMap<string, TeamRole>, by: string) => {
  const general = channelOf(team, 'general')
  // Members are dropped here and keep their role and joining date. Changing a role is not done
  // through this function.
  const added = [...people].filter(([username]) => !team.members.has(username))
  for (const [username, role] of added) {
    team.members.set(username, {joined: Date.now(), role})
    // Being in the team again cancels all that was noted about the user outside it: having left
    // for good, a lock-out, an open request, and the marks on invitations from before a removal.
    team.gone.delete(username)
    team.lockedOut.delete(username)
    team.requests.delete(username)
    for (const invite of team.invites.values()) invite.kickedOut?.delete(username)
    general?.members.add(username)
    if (username === by) continue
    addItem(world, username, 'team.newly_added_to_team', team.id)
    if (general && username === world.username) announce(world, general)
  }
  if (!added.length) return
  rolesChanged(world, team)
  // Whoever was locked out counted among them.
  pushBadges(world)
  if (!general) return
  const names = added.map(([username]) => username)
  // `addee` and `role` are those of the first person added. `bulkAdds` lists all the names from
  // two people on, and stays empty for one.
  const [[addee = '', role] = []] = added
  const system = {
    addedtoteam: {addee, adder: by, bulkAdds: names.length > 1 ? names : [], role, team: team.name},
    systemType: MessageSystemType.addedtoteam,
  }
  post(world, general, by, {messageType: MessageType.system, system})
  for (const username of names) membersChanged(world, general, username)
  // A default channel that the team no longer has is passed over.
  for (const channel of team.defaultChannels)
    for (const username of team.channels.has(channel) ? names : []) {
      channel.members.add(username)
      membersChanged(world, channel, username)
    }
}

export const removeMember = (world: World, team: Team, username: string) => {
  // The second `delete` runs only if the user was no member, so the refusal comes when neither map
  // held them.
  if (!team.members.delete(username) && !team.lockedOut.delete(username))
    throw refusal('scnotfound', `${username} is not in this team.`)
  for (const channel of team.channels)
    if (channel.members.delete(username)) membersChanged(world, channel, username)
  rolesChanged(world, team)
  if (username === world.username) {
    world.push('zarnith.1.NotifyTeam.teamExit', {teamID: team.id})
    world.push('zarnith.1.NotifyTeam.teamMetadataUpdate', undefined)
  }
}

export const deleteTeam = (world: World, team: Team, by: string) => {
  const {username} = world
  // This has to be asked before the members are cleared, or a signed-in member would no longer
  // count as concerned and wouldn't be told.
  const concerned = concerns(world, team)
  world.teams.delete(team.id)
  for (const channel of team.channels) {
    channel.members.clear()
    membersChanged(world, channel, username)
  }
  team.channels.clear()
  for (const member of team.members.keys())
    if (member !== by)
      addItem(world, member, 'team.delete', JSON.stringify({deletedBy: by, teamName: team.name}))
  team.members.clear()
  // With the members gone, those who were admins lose their items about requests as well.
  forgetRequests(world, team)
  moveBelongings(world, team.name)
  for (const repo of world.git.repos) if (repo.owner === team) world.git.repos.delete(repo)
  if (!concerned) return
  roleMapChanged(world)
  world.push('zarnith.1.NotifyTeam.teamDeleted', {teamID: team.id})
  world.push('zarnith.1.NotifyTeam.teamMetadataUpdate', undefined)
}
