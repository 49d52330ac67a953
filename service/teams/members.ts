/*
 * Lets those who lead a team bring in people, give them roles and remove them. Teams are looked up
 * through `managedTeam`, except when somebody removes themselves. Users become members at once
 * through `addMembers`, and for anybody else `invite` puts an entry into `team.invites`. Changes
 * that touch an owner go through `checkOwners` before they are made. New invitations are reported
 * by `teamChanged`, and new roles by `rolesChanged`.
 */
import type {UserRole} from '@/constants/protocol/calls/teams'
import {TeamInviteCategory, TeamMemberToRemoveType, TeamRole} from '@/constants/protocol/zarnith1/enums'
import {splitEmails} from '@/util/email-address'
import {day} from '@/util/time-units'
import {membersChanged} from '../chat/conversations'
import {refusal} from '../error'
import type {Handlers} from '../handlers'
import {randomHex} from '../id'
import {pushBadges} from '../notifications'
import {mayContact} from '../settings/preferences'
import {isEmail, labelOf, resolve} from '../team-building/assertions'
import type {World} from '../world'
import {addMembers, removeMember, rolesChanged, teamChanged} from './changes'
import {type Invite, managedTeam, roleIn, type Team, teamNamed, teamOf} from './state'

const year = 365 * day

const invite = (
  team: Team,
  details: Pick<Invite, 'inviter' | 'kind' | 'label' | 'role'> & Partial<Invite>
) => {
  // The `id` names the invitation within the team, and the `key` is what the invited person hands
  // in to join. `details` is spread last, so a caller can replace a default, as links do with
  // `uses`.
  const made: Invite = {
    id: randomHex(),
    // Longer than a team's name can be without a dot.
    key: randomHex(9),
    usedBy: [],
    uses: 1,
    ...details,
  }
  team.invites.set(made.id, made)
  return made
}

const kindOf = (assertion: string) => {
  if (assertion.endsWith('@email')) return TeamInviteCategory.email
  return assertion.endsWith('@phone') ? TeamInviteCategory.phone : TeamInviteCategory.sbs
}

/** Owners are made and unmade by owners alone, and a team that has one keeps one. */
const checkOwners = (team: Team, changes: readonly UserRole[], by: string) => {
  const {owner} = TeamRole
  // The rules matter only if somebody becomes an owner or an owner's role is touched, so other
  // changes end here.
  if (!changes.some(({assertion, role}) => role === owner || roleIn(team, assertion) === owner)) return
  if (team.name.includes('.')) throw refusal('scinputerror', 'Subteams cannot have owners.')
  if (roleIn(team, by) !== owner)
    throw refusal('scteamreaderror', 'Only owners can make owners, or unmake them.')
  // The changes are tried on a copy, so a refusal leaves the team as it was. If `alice` is the
  // sole owner, making her an admin fails, but making `carol` an owner in the same call lets it
  // pass.
  const roles = new Map([...team.members].map(([username, {role}]) => [username, role]))
  for (const {assertion, role} of changes) roles.set(assertion, role)
  if (![...roles.values()].includes(owner))
    throw refusal('scgeneric', 'A team can’t be left without an owner.')
}

/** Users join at once, everybody else is invited. Gives those who don't let `by` add them. */
export const invitePeople = (world: World, team: Team, named: readonly UserRole[], by: string) => {
  // Addresses and accounts elsewhere turn into usernames here if they lead to a user, so
  // everything below can compare usernames.
  const people = named.map(person => ({...person, assertion: resolve(world, person.assertion)}))
  // One name that belongs to nobody refuses the whole call, before anybody has been added or
  // invited.
  const unknown = people.filter(({assertion}) => !world.users.has(assertion) && !assertion.includes('@'))
  if (unknown.length)
    throw refusal('scnotfound', `There is no user ${unknown.map(({assertion}) => assertion).join(', ')}.`)
  // Members are left out, because `addMembers` won't change their role anyway.
  checkOwners(
    team,
    people.filter(({assertion}) => !team.members.has(assertion)),
    by
  )
  // Whoever has asked to join lets themselves be added.
  const refused = people.filter(
    ({assertion}) =>
      !team.requests.has(assertion) && (team.gone.has(assertion) || !mayContact(world, by, assertion))
  )
  // Users are gathered first and added together, which makes one message in #general instead of
  // one for each. Somebody named twice is added once, with the later role.
  const added = new Map<string, TeamRole>()
  for (const person of people) {
    const {assertion, role} = person
    if (refused.includes(person)) continue
    if (world.users.has(assertion)) added.set(assertion, role)
    else invite(team, {inviter: by, kind: kindOf(assertion), label: labelOf(assertion), role})
  }
  addMembers(world, team, added, by)
  // `addMembers` doesn't report invitations. Fewer users than people accepted means that somebody
  // was invited, or named twice, and the client is told.
  if (added.size < people.length - refused.length) teamChanged(world, team)
  return refused.map(({assertion}) => ({username: assertion}))
}

const teamByName = (world: World, name: string, me: string) =>
  managedTeam(world, teamNamed(world, name)?.id ?? '', me)

export const members: Handlers = {
  'zarnith.1.teams.teamAddEmailsBulk': ({emails, name, role}, world, {me}) => {
    const team = teamByName(world, name, me)
    const addresses = splitEmails(emails)
    // Malformed addresses don't stop the others. They are handed back to the caller, while the
    // rest are invited.
    const malformed = addresses.filter(address => !isEmail(address))
    for (const label of addresses)
      if (!malformed.includes(label)) invite(team, {inviter: me, kind: TeamInviteCategory.email, label, role})
    teamChanged(world, team)
    return {malformed}
  },
  'zarnith.1.teams.teamAddMember': ({role, teamID, username}, world, {me}) => {
    const team = managedTeam(world, teamID, me)
    // One person goes in, so at most one refusal comes out.
    const [refused] = invitePeople(world, team, [{assertion: username, role}], me)
    if (refused)
      throw refusal('scteamcontactsettingsblock', `${username} can’t be added by you.`, {usernames: username})
  },
  'zarnith.1.teams.teamAddMembersMultiRole': ({addToChannels, teamID, users}, world, {me}) => {
    const team = managedTeam(world, teamID, me)
    const notAdded = invitePeople(world, team, users, me)
    // The call fails only if everybody was refused. A partial refusal is told through `notAdded`,
    // and an empty list is no failure.
    if (users.length && notAdded.length === users.length)
      throw refusal('scteamcontactsettingsblock', 'None of these people can be added by you.', {
        usernames: notAdded.map(({username}) => username).join(),
      })
    // This comes after the adding, since only members are put into channels. Those who were merely
    // invited are passed over.
    for (const channel of team.channels)
      for (const {assertion} of addToChannels?.includes(channel.id) ? users : []) {
        if (!team.members.has(assertion)) continue
        channel.members.add(assertion)
        membersChanged(world, channel, assertion)
      }
    return {notAdded}
  },
  'zarnith.1.teams.teamCreateTessilInvitelinkWithDuration': (
    {expireAfter, maxUses, role, teamname},
    world,
    {me}
  ) => {
    const team = teamByName(world, teamname, me)
    // `parseInt` reads the leading digits of `expireAfter`, which count as years of 365 days: `2`
    // gives 730 days. If it is missing, no expiry is set. A negative `maxUses` means no limit.
    const made = invite(team, {
      expires: expireAfter ? Date.now() + Number.parseInt(expireAfter, 10) * year : undefined,
      inviter: me,
      kind: TeamInviteCategory.invitelink,
      label: '',
      role,
      uses: maxUses < 0 ? Number.POSITIVE_INFINITY : maxUses,
    })
    // The label contains the ID and the key, which exist only once `invite` has made them.
    made.label = `zarnith://team-invite-link/${made.id}/${made.key}`
    teamChanged(world, team)
    return {url: made.label}
  },
  'zarnith.1.teams.teamCreateTessilTokenV2': ({label, role, teamname}, world, {me}) => {
    const team = teamByName(world, teamname, me)
    const {f: name, n: number} = label.sms
    const {key} = invite(team, {
      inviter: me,
      kind: TeamInviteCategory.tessil,
      label: name ? `${name} (${number})` : number,
      role,
    })
    teamChanged(world, team)
    return key
  },
  'zarnith.1.teams.teamEditMembers': ({teamID, users}, world, {me}) => {
    const team = managedTeam(world, teamID, me)
    // Everybody is looked up, and the owners checked, before the first role changes, so a refused
    // call leaves all roles as they were.
    const stranger = users.find(({assertion}) => !team.members.has(assertion))
    if (stranger) throw refusal('scnotfound', `${stranger.assertion} is not in this team.`)
    checkOwners(team, users, me)
    for (const {assertion, role} of users) {
      const member = team.members.get(assertion)
      if (member) member.role = role
    }
    rolesChanged(world, team)
  },
  'zarnith.1.teams.teamIgnoreRequest': ({name, username}, world, {me}) => {
    const team = teamByName(world, name, me)
    team.requests.delete(username)
    teamChanged(world, team)
  },
  'zarnith.1.teams.teamReAddMemberAfterReset': ({id, username}, world, {me}) => {
    const team = managedTeam(world, id, me)
    // The role from before the lock-out is read first, because `addMembers` deletes this entry.
    const member = team.lockedOut.get(username)
    if (!member) throw refusal('scnotfound', `${username} is not locked out.`)
    addMembers(world, team, new Map([[username, member.role]]), me)
  },
  'zarnith.1.teams.teamRemoveMember': ({member, teamID}, world, {me}) => {
    if (member.type === TeamMemberToRemoveType.assertion) {
      const {assertion} = member.assertion
      // Anybody may take themselves out, but removing somebody else needs the right to manage the
      // team.
      const team = (assertion === me ? teamOf : managedTeam)(world, teamID, me)
      // For `checkOwners` a removal is a change to no role, so the last owner can't be removed,
      // and other owners only by an owner.
      checkOwners(team, [{assertion, role: TeamRole.none}], me)
      removeMember(world, team, assertion)
      // Only a removal by somebody else marks the invitations that exist by then; one made later
      // carries no mark. The Set may not exist yet, and `new Set(undefined)` is empty.
      if (assertion !== me)
        for (const older of team.invites.values()) older.kickedOut = new Set(older.kickedOut).add(assertion)
      pushBadges(world)
      return
    }
    const team = managedTeam(world, teamID, me)
    const found = team.invites.get(member.inviteid.inviteID)
    if (!found) throw refusal('scnotfound', 'There is no such invitation.')
    // A link stays in the team's history.
    if (found.kind === TeamInviteCategory.invitelink) found.expires = Date.now() - 1
    else team.invites.delete(found.id)
    teamChanged(world, team)
  },
}
