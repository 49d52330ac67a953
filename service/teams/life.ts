/*
 * Covers how a team comes into being, gets a new name and ends, and how people enter and leave it
 * by themselves. Both ways of creating a team go through `create`, and both ways of entering one
 * end in `join`, which hands over to `addMembers`. What is not allowed is refused by throwing.
 * Accepting a link and deleting a team also wait for the user's answer, and change nothing until
 * it has come.
 */
import {MessageSystemType, MessageType} from '@/constants/protocol/chat1/enums'
import {TeamInviteCategory, TeamRole} from '@/constants/protocol/zarnith1/enums'
import {setAvatar} from '../avatars'
import {addItem} from '../brenik'
import {post} from '../chat/activity'
import {announce, createConversation} from '../chat/conversations'
import {inboxChanged} from '../chat/inbox'
import {toInboxItem} from '../chat/inbox-items'
import {deviceFiles} from '../device-files'
import {refusal} from '../error'
import type {Handlers} from '../handlers'
import {randomHex} from '../id'
import type {World} from '../world'
import {moveBelongings} from './belongings'
import {addMembers, deleteTeam, removeMember, rolesChanged, teamChanged} from './changes'
import {invitePeople} from './members'
import {isUsable, nameFrom} from './reading'
import {
  type Invite,
  implicitRoleIn,
  isAtLeast,
  makeTeam,
  managedTeam,
  mayManage,
  roleIn,
  subteamsOf,
  type Team,
  teamNamed,
} from './state'

const mustBeWellFormed = (name: string) => {
  // An empty part fails as well: `acme.ops` passes, `acme.` and `x` don't.
  if (!name.split('.').every(part => /^[a-z0-9_]{2,16}$/i.test(part)))
    throw refusal('scinputerror', 'Each part of a team’s name has 2 to 16 letters, digits and underscores.')
}

const mustBeFree = (world: World, name: string, me: string) => {
  mustBeWellFormed(name)
  const parts = name.split('.')
  if (teamNamed(world, name)) throw refusal('scteamexists', `There is a team ${name} already.`)
  if (world.users.has(name)) throw refusal('scteamnameconflictswithuser', `${name} is a person’s name here.`)
  // For `acme.ops` the parent is `acme`, which must exist and be managed by `me`. A name of one
  // part has no parent, and the condition below skips it.
  const parent = teamNamed(world, parts.slice(0, -1).join('.'))
  if (parts.length > 1 && !(parent && mayManage(world, parent, me)))
    throw refusal('scteamreaderror', 'Only the admins of a team can add teams below it.')
}

/** A team begins with #general. Whoever leads the team above need not be in it. */
const create = (world: World, wanted: string, me: string, joins: boolean) => {
  const name = wanted.toLowerCase()
  mustBeFree(world, name, me)
  const team = makeTeam(world, name, '', randomHex())
  const isSubteam = name.includes('.')
  // A team at the top takes its creator as owner, whatever `joins` says. In a subteam the creator
  // is put only on request, and as admin, because `checkOwners` allows no owners there.
  if (joins || !isSubteam)
    team.members.set(me, {joined: Date.now(), role: isSubteam ? TeamRole.admin : TeamRole.owner})
  // The members must be set by now, as #general is created with the people found in the map.
  const general = createConversation(world, team.members.keys(), {channel: 'general', team})
  announce(world, general)
  const system = {createteam: {creator: me, team: name}, systemType: MessageSystemType.createteam}
  post(world, general, me, {messageType: MessageType.system, system})
  rolesChanged(world, team)
  return team
}

const detailsOf = ({description, isOpen, members, name}: Team, {inviter}: Invite) => ({
  inviterUsername: inviter,
  teamAvatars: {},
  teamDesc: description,
  teamIsOpen: isOpen,
  teamName: {parts: name.split('.')},
  teamNumMembers: members.size,
})

/**
 * Looks through the invitations of all teams and stops at the first match. The test is passed in
 * because one caller knows the `id` and the other the `key`.
 */
const findInvite = ({teams}: World, matches: (invite: Invite) => boolean) => {
  for (const team of teams.values())
    for (const invite of team.invites.values()) if (matches(invite)) return {invite, team}
  return undefined
}

/**
 * `me` stands for the person who adds as well, so `addMembers` sends no item about having been
 * added.
 */
const join = (world: World, team: Team, me: string, role: TeamRole) =>
  addMembers(world, team, new Map([[me, role]]), me)

/** An open team takes everybody, another one has to think about it. */
const ask = (world: World, team: Team, me: string) => {
  if (team.members.has(me)) throw refusal('scgeneric', `You are in ${team.name} already.`)
  if (team.isOpen) {
    join(world, team, me, team.joinAs)
    return {wasOpenTeam: true, wasTeamName: true}
  }
  // A request that is still open isn't recorded again, so the admins get one item for it. If the
  // team ignores requests nothing is recorded, but the answer is the same.
  if (!team.ignoresRequests && !team.requests.has(me)) {
    team.requests.set(me, Date.now())
    const body = JSON.stringify({id: team.id, username: me})
    for (const [username] of team.members)
      if (isAtLeast(team, username, TeamRole.admin))
        addItem(world, username, `team.request_access:${team.id}`, body)
    teamChanged(world, team)
  }
  return {wasOpenTeam: false, wasTeamName: true}
}

/** Whoever was invited by a text message copies all of it, and a field may have made one line of that. */
const tokenIn = (text: string) => /token: *([0-9a-f]+)/.exec(text)?.[1] ?? text

/** Who was kicked out of a team that isn't open needs a new invitation. */
const mustBeUsable = (team: Team, invite: Invite, me: string) => {
  if (!isUsable(invite) || (!team.isOpen && invite.kickedOut?.has(me)))
    throw refusal('scnotfound', 'The invitation has expired.')
}

export const life: Handlers = {
  'zarnith.1.teams.getInviteLinkDetails': ({inviteID}, world, {me}) => {
    const found = findInvite(world, ({id}) => id === inviteID)
    if (!found) throw refusal('scteaminvitebadtoken', 'There is no such invitation.')
    mustBeUsable(found.team, found.invite, me)
    return detailsOf(found.team, found.invite)
  },
  'zarnith.1.teams.teamAcceptInviteOrRequestAccess': async ({tokenOrName}, world, {ask: askUser, me}) => {
    // Names are tried before tokens. A key can't pass for the name of a top team, because `invite`
    // makes it longer than such a name may be.
    const named = teamNamed(world, tokenOrName)
    if (named) return ask(world, named, me)
    // Keys are compared in lower case: `Join us, token: 3FA9` is reduced to `3fa9`.
    const token = tokenIn(tokenOrName.trim().toLowerCase())
    const found = findInvite(world, ({key}) => key === token)
    if (!found) throw refusal('scteaminvitebadtoken', 'There is no such team or invitation.')
    const {invite, team} = found
    mustBeUsable(team, invite, me)
    // Only a link asks for confirmation. Declining throws before `usedBy` is touched, so it
    // doesn't count as a use.
    if (invite.kind === TeamInviteCategory.invitelink) {
      const details = detailsOf(team, invite)
      if (!(await askUser('zarnith.1.teamsUi.confirmInviteLinkAccept', {details})))
        throw refusal('sccanceled', 'You have not joined the team.')
    }
    invite.usedBy.push(me)
    // A link stays for others and gathers its users in `usedBy`, while any other invitation is
    // gone after one use.
    if (invite.kind !== TeamInviteCategory.invitelink) team.invites.delete(invite.id)
    join(world, team, me, invite.role)
    return {wasOpenTeam: false, wasTeamName: false}
  },
  'zarnith.1.teams.teamCreate': ({joinSubteam, name}, world, {me}) => ({
    teamID: create(world, name, me, joinSubteam).id,
  }),
  'zarnith.1.teams.teamCreateFancy': ({teamInfo}, world, {me}) => {
    const {
      avatar,
      chatChannels,
      description,
      joinSubteam,
      name,
      openSettings,
      profileShowcase,
      subteams,
      users,
    } = teamInfo
    // These are full names in lower case, without repeats. Under `acme`, both `Ops` and `ops`
    // become `acme.ops`, which is created once; a second `create` would be refused because the
    // name is taken.
    const below = new Set(subteams?.map(subteam => `${name}.${subteam}`.toLowerCase()))
    // Half a team would stand in the way of the next try.
    for (const subteam of below) mustBeWellFormed(subteam)
    const team = create(world, name, me, joinSubteam)
    team.description = description
    team.isOpen = openSettings.open
    team.joinAs = openSettings.joinAs
    if (profileShowcase) team.showcasedBy.add(me)
    const picture = avatar && deviceFiles.get(avatar.avatarFilename)
    if (picture) setAvatar(world, team.name, picture, avatar?.crop)
    // #general is skipped because `create` has made it already.
    for (const channel of chatChannels ?? [])
      if (channel !== 'general') announce(world, createConversation(world, [me], {channel, team}))
    // The subteams have to wait until the team above exists, since `mustBeFree` looks it up by
    // name. The creator isn't put into them.
    for (const subteam of below) create(world, subteam, me, false)
    invitePeople(world, team, users ?? [], me)
    // `create` told the client of the team before its description and settings were filled in, so
    // it is told once more.
    teamChanged(world, team)
    return team.id
  },
  'zarnith.1.teams.teamDelete': async ({teamID}, world, {ask: askUser, me}) => {
    const team = managedTeam(world, teamID, me)
    const isSubteam = team.name.includes('.')
    // At the top, being an admin isn't enough. A subteam asks for a role that comes from above, so
    // somebody who is only its own admin is refused further down.
    if (!isSubteam && roleIn(team, me) !== TeamRole.owner)
      throw refusal('scteamreaderror', 'Only an owner can delete the team.')
    if (isSubteam && implicitRoleIn(world, team, me) === TeamRole.none)
      throw refusal('scteamreaderror', 'Only the admins of a team above can delete a subteam.')
    if (subteamsOf(world, team).length)
      throw refusal('scgeneric', 'A team that has subteams can’t be deleted.')
    const method = isSubteam
      ? 'zarnith.1.teamsUi.confirmSubteamDelete'
      : 'zarnith.1.teamsUi.confirmRootTeamDelete'
    // The question comes after the checks, so nobody is asked to confirm what would then be
    // refused.
    if (!(await askUser(method, {teamName: team.name}))) throw refusal('sccanceled', 'The team stays.')
    deleteTeam(world, team, me)
  },
  'zarnith.1.teams.teamLeave': ({name, permanent}, world, {me}) => {
    const team = teamNamed(world, name)
    if (!team?.members.has(me)) throw refusal('scteamnotfound', `You are not in a team ${name}.`)
    // An owner may go as long as there is another one. Subteams have no owners, so this holds
    // nobody back there.
    const owners = [...team.members].filter(([, {role}]) => role === TeamRole.owner)
    if (owners.length === 1 && owners[0]?.[0] === me)
      throw refusal('scgeneric', 'You are the only owner. Make somebody else an owner first.')
    removeMember(world, team, me)
    // `invitePeople` refuses to add whoever is in `gone`, unless they have asked to join.
    if (permanent) team.gone.add(me)
  },
  'zarnith.1.teams.teamRename': ({newName, prevName}, world, {me}) => {
    const [from, to] = [nameFrom(prevName.parts), nameFrom(newName.parts).toLowerCase()]
    const found = teamNamed(world, from)
    const team = managedTeam(world, found?.id ?? '', me)
    if (!from.includes('.')) throw refusal('scgeneric', 'Only subteams can be renamed.')
    mustBeFree(world, to, me)
    // The teams below are renamed along, by exchanging the beginning of their names. If `acme.ops`
    // becomes `acme.dev`, then `acme.ops.night` keeps its `.night` and becomes `acme.dev.night`.
    // The old name is kept in `name`, because `moveBelongings` finds the picture and folder by it.
    for (const renamed of [...subteamsOf(world, team), team]) {
      const {name} = renamed
      renamed.name = to + name.slice(from.length)
      moveBelongings(world, name, renamed.name)
    }
    teamChanged(world, team)
    const channels = [...team.channels].filter(({members}) => members.has(world.username))
    // Each channel takes the next number of the one counter that the whole chat shares, so no two
    // get the same version.
    for (const channel of channels) channel.version = ++world.chat.version
    if (channels.length)
      world.push('chat.1.NotifyChat.chatSubteamRename', {
        convs: channels.map(channel => toInboxItem(world, channel, world.username)),
      })
    inboxChanged(world)
  },
}
