/*
 * Answers the client's questions about teams from the shared world, without changing a team.
 * Lookups made on the caller's behalf go through teamOf, which throws for somebody who is neither
 * in the team nor leading it from above, or through teamsOf, which filters by the same rule.
 * Membersof and toAnnotatedInvite then reshape the records for the wire. The tree load works
 * differently: it returns nothing and sends its results as notifications.
 */
import type {AnnotatedTeamInvite, TeamMemberDetails} from '@/constants/protocol/calls/team-records'
import {
  TeamInviteCategory,
  TeamMemberStatus,
  TeamRole,
  TeamTreeMembershipStatus,
} from '@/constants/protocol/zarnith1/enums'
import {refusal} from '../error'
import type {Handlers} from '../handlers'
import {labelOf} from '../team-building/assertions'
import type {World} from '../world'
import {
  type Invite,
  implicitRoleIn,
  isAtLeast,
  roleIn,
  subteamsOf,
  type Team,
  teamNamed,
  teamOf,
  teamsOf,
} from './state'

/**
 * A missing list of parts gives the empty string, and ['lantern', 'legal'] gives 'lantern.legal'.
 */
export const nameFrom = (parts: readonly string[] | null | undefined) => (parts ?? []).join('.')

/**
 * People who are locked out are listed after the members and told apart only by their status, so
 * the length of this list can exceed members.size.
 */
const membersOf = ({users}: World, {lockedOut, members}: Team): TeamMemberDetails[] =>
  [...members, ...lockedOut].map(([username, {joined, role}]) => ({
    fullName: users.get(username)?.fullName ?? '',
    joinTime: joined,
    needsPUK: false,
    role,
    status: lockedOut.has(username) ? TeamMemberStatus.reset : TeamMemberStatus.active,
    username,
  }))

/**
 * Both limits must hold. With uses at 1, an unused invitation passes (0 < 1) and fails after one
 * person (1 < 1). An invitation without an expiry is compared with infinity, so time alone never
 * ends it.
 */
export const isUsable = ({expires = Number.POSITIVE_INFINITY, usedBy, uses}: Invite) =>
  usedBy.length < uses && expires > Date.now()

/**
 * Only invite links carry the list of who used them. 'Expired' covers both ways of failing
 * isUsable, so a link that is used up reads the same as one whose time has passed.
 */
const toAnnotatedInvite = (invite: Invite): AnnotatedTeamInvite => {
  const {expires, id, inviter, kind, label, role, usedBy} = invite
  return {
    displayName: label,
    inviteExt:
      kind === TeamInviteCategory.invitelink
        ? {c: kind, invitelink: {annotatedUsedInvites: usedBy.map(username => ({username}))}}
        : {c: kind},
    inviteMetadata: {invite: {id, role, type: {c: kind}}},
    inviterUsername: inviter,
    isValid: isUsable(invite),
    validityDescription: !isUsable(invite)
      ? 'Expired'
      : expires
        ? `Expires on ${new Date(expires).toDateString()}`
        : 'Expires after one use',
  }
}

/** Every team of the tree that a team belongs to. */
const treeOf = (world: World, {name}: Team) => {
  // For 'lantern.legal' this is 'lantern'. The default is there for the type, as split gives at
  // least one piece here.
  const [root = ''] = name.split('.')
  // The walk starts at the root, whichever team was asked about, so siblings and parents are
  // included: lantern.legal leads to lantern, lantern.legal and lantern.oncall.
  const top = teamNamed(world, root)
  return top ? [top, ...subteamsOf(world, top)] : []
}

/**
 * Shared by all worlds in the process and never reset, so two loads don't get the same guid.
 */
let loads = 0

export const reading: Handlers = {
  'zarnith.1.teams.findAssertionsInTeamNoResolve': ({assertions, teamID}, world, {me}) => {
    const {invites, members} = teamOf(world, teamID, me)
    const invited = [...invites.values()].map(({label}) => label)
    // A pending invitation counts as being in the team. Members are matched by the assertion as
    // given, invitations by its label, and the answer keeps the caller's own strings and order.
    return assertions.filter(assertion => members.has(assertion) || invited.includes(labelOf(assertion)))
  },
  'zarnith.1.teams.getAnnotatedTeam': ({teamID}, world, {me}) => {
    // Access is checked before anything is read. Further down, request times go from milliseconds
    // to whole seconds, rounded down, so 1500 becomes 1.
    const team = teamOf(world, teamID, me)
    return {
      invites: [...team.invites.values()].map(toAnnotatedInvite),
      joinRequests: [...team.requests].map(([username, since]) => ({
        ctime: Math.floor(since / 1000),
        fullName: world.users.get(username)?.fullName ?? '',
        username,
      })),
      members: membersOf(world, team),
      name: team.name,
      settings: {joinAs: team.joinAs, open: team.isOpen},
      showcase: {description: team.description, isShowcased: team.isShowcased},
      tarsDisabled: team.ignoresRequests,
      transitiveSubteamsUnverified: {entries: subteamsOf(world, team).map(({id}) => ({teamID: id}))},
    }
  },
  'zarnith.1.teams.getTeamID': ({teamName}, world, {me}) => {
    const team = teamNamed(world, teamName)
    // An unknown team and one that the caller has no part in get the same refusal, so the answer
    // doesn't reveal which it was.
    if (!team || !teamsOf(world, me).includes(team))
      throw refusal('scteamreaderror', `You are not in a team ${teamName}.`)
    return team.id
  },
  'zarnith.1.teams.getTeamRoleMap': (_params, world, {me}) => ({
    teams: Object.fromEntries(
      teamsOf(world, me).map(team => [
        team.id,
        {implicitRole: implicitRoleIn(world, team, me), role: roleIn(team, me)},
      ])
    ),
    version: world.roleMapVersion,
  }),
  'zarnith.1.teams.getUntrustedTeamInfo': ({teamName}, world) => {
    // No membership is asked for here. Names are given only for people who feature the team on
    // their profiles; the others show up just in the count.
    const team = teamNamed(world, nameFrom(teamName.parts))
    if (!team) throw refusal('scteamnotfound', 'There is no such team.')
    return {
      description: team.description,
      name: teamName,
      numMembers: team.members.size,
      open: team.isOpen,
      publicMembers: membersOf(world, team).filter(({username}) => team.showcasedBy.has(username)),
    }
  },
  'zarnith.1.teams.loadTeamTreeMembershipsAsync': ({teamID, username}, world, {me}) => {
    const readable = teamsOf(world, me)
    // The caller may be in one branch only. Somebody who is just in lantern.legal passes teamOf,
    // but lantern and lantern.oncall are dropped from the tree.
    const tree = treeOf(world, teamOf(world, teamID, me)).filter(team => readable.includes(team))
    // The same guid and target go into each partial result and the final one, which ties them
    // together.
    const target = {guid: ++loads, targetTeamID: teamID, targetUsername: username}
    // Teams that the person isn't in are reported too, with no role and a null join time, so the
    // number of partial results equals tree.length.
    for (const team of tree)
      world.push('zarnith.1.NotifyTeam.teamTreeMembershipsPartial', {
        membership: {
          ...target,
          result: {
            ok: {
              joinTime: team.members.get(username)?.joined ?? null,
              role: roleIn(team, username),
              teamID: team.id,
            },
            s: TeamTreeMembershipStatus.ok,
          },
          teamName: team.name,
        },
      })
    // Sent after the partial results, with a count from the same filtered list, so that a client
    // can tell whether it has them all.
    world.push('zarnith.1.NotifyTeam.teamTreeMembershipsDone', {
      result: {...target, expectedCount: tree.length},
    })
  },
  'zarnith.1.teams.teamGetMembersByID': ({id}, world, {me}) => membersOf(world, teamOf(world, id, me)),
  'zarnith.1.teams.teamListMyAccessRequests': (_params, {teams}, {me}) =>
    [...teams.values()].filter(({requests}) => requests.has(me)).map(({name}) => ({parts: name.split('.')})),
  'zarnith.1.teams.teamListUnverified': ({userAssertion}, world) => ({
    teams: teamsOf(world, userAssertion).map(team => ({
      allowProfilePromote: team.anyMayShowcase,
      fqName: team.name,
      isMemberShowcased: team.showcasedBy.has(userAssertion),
      isOpenTeam: team.isOpen,
      memberCount: team.members.size,
      role: roleIn(team, userAssertion),
      teamID: team.id,
    })),
  }),
  'zarnith.1.teams.teamProfileAddList': ({username}, world, {me}) =>
    teamsOf(world, me).map(team => ({
      disabledReason: team.members.has(username)
        ? `${username} is already a member.`
        : isAtLeast(team, me, TeamRole.admin) || implicitRoleIn(world, team, me)
          ? ''
          : 'Only admins can add people.',
      open: team.isOpen,
      teamName: {parts: team.name.split('.')},
    })),
  'zarnith.1.teams.untrustedTeamExists': ({teamName}, world) => {
    // The users are looked up by this name directly, so it has to be in lower case first;
    // teamNamed would do that by itself. A person's name counts as existing too.
    const name = nameFrom(teamName.parts).toLowerCase()
    return {exists: !!teamNamed(world, name) || world.users.has(name), status: 0}
  },
}
