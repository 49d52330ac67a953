/*
 * Checks how the service's record of a team becomes the details that are shown of it, and how a
 * list of members is read on its own. The small builders make members and invitations, and the
 * tests of whole teams spread their own lists over one bare record.
 */
import {TeamInviteCategory, TeamMemberStatus, TeamRole} from '../protocol/zarnith1/enums'
import {annotatedTeamToDetails} from './details'
import {rpcDetailsToMemberInfos} from './members'

/**
 * A `joinTime` of 0 means that the time isn't known, and comes out as undefined.
 */
const member = (username: string, role: TeamRole, joinTime = 0) => ({
  fullName: '',
  joinTime,
  needsPUK: false,
  role,
  status: TeamMemberStatus.reset,
  username,
})

/**
 * The kind goes into the name, so that a result shows which invitation it came from.
 */
const invite = (kind: TeamInviteCategory, isValid: boolean, role: TeamRole = TeamRole.reader) => ({
  displayName: `name ${kind}`,
  inviteExt:
    kind === TeamInviteCategory.invitelink
      ? {c: kind, invitelink: {annotatedUsedInvites: [{username: 'bob'}, {username: 'carol'}]}}
      : {c: kind},
  inviteMetadata: {invite: {id: `${kind}`, role, type: {c: kind}}},
  inviterUsername: 'alice',
  isValid,
  validityDescription: 'soon',
})

const bare = {
  name: 'cooks',
  settings: {joinAs: TeamRole.none},
  showcase: {isShowcased: false},
  tarsDisabled: false,
}

// Having no role turns into reader here, both for bob and for whoever joins an open team.
test('a team of which little is told', () => {
  expect(annotatedTeamToDetails({...bare, members: [member('bob', TeamRole.none)]})).toMatchObject({
    description: '',
    members: new Map([['bob', {joinTime: undefined, status: 'reset', type: 'reader'}]]),
    settings: {open: false, openJoinAs: 'reader'},
    subteams: new Set(),
  })
})

// Called without a second argument, the conversion leaves bob out.
test('members without a role are none, unless they are told to be some', () => {
  const members = [member('bob', TeamRole.none), member('carol', TeamRole.bot, 5)]
  expect([...rpcDetailsToMemberInfos(members).values()]).toMatchObject([
    {joinTime: 5, type: 'bot', username: 'carol'},
  ])
})

// The second link works, but is dropped because it gives no role.
test('only links stay when they no longer work', () => {
  const {email, invitelink, phone, sbs, tessil} = TeamInviteCategory
  const {inviteLinks, invites} = annotatedTeamToDetails({
    ...bare,
    invites: [
      invite(invitelink, false),
      invite(invitelink, true, TeamRole.none),
      invite(email, false),
      ...[email, phone, sbs, tessil].map(kind => invite(kind, true)),
    ],
  })
  expect(inviteLinks).toMatchObject([
    {isValid: false, lastJoinedUsername: 'carol', numUses: 2, url: 'name 6'},
  ])
  // A Set keeps the order of adding, so the rows follow the order of the kinds above.
  expect([...invites].map(({email, name, phone, username}) => [email, phone, username, name])).toEqual([
    [`name ${email}`, '', '', ''],
    ['', `name ${phone}`, '', ''],
    ['', '', `name ${sbs}`, ''],
    ['', '', '', `name ${tessil}`],
  ])
})
