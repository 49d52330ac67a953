/*
 * Checks what each role lets the user do, which roles they may give to others, and when they count
 * as a team's last owner. The first test hands role entries straight to `deriveCanPerform`. The
 * others read a state built by `inTeam`, which puts the user's role both into the role map and
 * into the list of members, because the check for the last owner reads both.
 */
import {stateWith} from '@/constants/chat/testing'
import {emptyTeamDetails} from './details'
import {initialMemberInfo} from './members'
import {makeTeamMeta} from './meta'
import {type CanUserPerform, deriveCanPerform, isLastOwner} from './permissions'
import {getDisabledReasonsForRolePicker} from './role-picker'
import type {TeamRoleType} from './roles'

/**
 * Lists just the rights that are granted, so a right too many fails a test as surely as a missing
 * one.
 */
const allowed = (rights: CanUserPerform) =>
  Object.entries(rights).flatMap(([right, isAllowed]) => (isAllowed ? [right] : []))

/**
 * Leading from above is enough for these; the rights in the next two lists need a role in the team
 * itself.
 */
const leads = [
  'changeOpenTeam',
  'changeTarsDisabled',
  'editTeamDescription',
  'manageBots',
  'manageMembers',
  'manageSubteams',
  'setPublicityAny',
]
const writes = [
  'chat',
  'createChannel',
  'editChannelDescription',
  'manageEmojis',
  'pinMessage',
  'renameChannel',
]
const moderates = [
  'deleteChannel',
  'deleteChatHistory',
  'deleteOtherEmojis',
  'deleteOtherMessages',
  'setMinWriterRole',
  'setRetentionPolicy',
  'setTeamShowcase',
]

test.each<[TeamRoleType, boolean, ReadonlyArray<string>]>([
  ['none', false, []],
  ['none', true, [...leads, 'deleteTeam', 'joinTeam', 'listFirst', 'renameTeam']],
  ['restrictedbot', false, []],
  ['bot', false, ['chat']],
  ['reader', false, ['chat']],
  ['writer', false, writes],
  ['admin', false, [...leads, ...writes, ...moderates]],
  ['owner', false, [...leads, ...writes, ...moderates, 'deleteTeam']],
])('what %s may do, leading from above: %s', (role, implicitAdmin, expected) => {
  const rights = deriveCanPerform({implicitAdmin, role})
  // Both sides are sorted, since the lists group the rights in another order than the record does.
  expect(allowed(rights).sort()).toEqual([...expected].sort())
  // It must be the same object, not just an equal one, or views would redraw for it.
  expect(deriveCanPerform({implicitAdmin, role})).toBe(rights)
})

interface Case {
  /** Of the user, alice, as the list of members has it. */
  own?: TeamRoleType
  implicitAdmin?: boolean
  others?: {[username: string]: TeamRoleType}
  /**
   * A dot in it makes the team a subteam.
   */
  teamname?: string
}

const inTeam = ({implicitAdmin = false, others = {}, own, teamname = 'cooks'}: Case) => {
  // Without `own`, alice isn't among the members, and the role map below has her as none.
  const roles = {...others, ...(own && {alice: own})}
  const members = new Map(
    Object.entries(roles).map(([username, type]) => [username, {...initialMemberInfo, type, username}])
  )
  return stateWith({
    teams: {
      teamDetails: new Map([['t', {...emptyTeamDetails, members}]]),
      teamMeta: new Map([['t', makeTeamMeta({id: 't', teamname})]]),
      teamNameToID: new Map([[teamname, 't']]),
      teamRoleMap: {
        latestKnownVersion: 1,
        loadedVersion: 1,
        roles: new Map([['t', {implicitAdmin, role: own ?? 'none'}]]),
      },
    },
  })
}

const lastOwner = "You can't demote a team's last owner"
const notAnAdmin = 'You must be at least an admin to make role changes.'
const ofOwners = "Only owners can change another owner's role"
const subteam = 'Subteams cannot have owners.'
const forAll = (reason: string) => ({admin: reason, owner: reason, reader: reason, writer: reason})

// Each row has the team, the people whose role would change, and the reasons by role; a role
// without a reason can be given. One owner among carol and bob is enough to rule out all four
// roles. In a subteam, the reason against owners comes before the user's own lack of rights.
test.each<[string, Case, string | string[] | undefined, object]>([
  ['a reader', {own: 'reader'}, 'bob', forAll(notAnAdmin)],
  [
    'a reader of a subteam',
    {own: 'reader', teamname: 'cooks.night'},
    'bob',
    {...forAll(notAnAdmin), owner: subteam},
  ],
  ['an admin', {own: 'admin'}, 'bob', {owner: 'Only owners can turn team members into owners.'}],
  ['an admin, for an owner', {others: {bob: 'owner'}, own: 'admin'}, ['carol', 'bob'], forAll(ofOwners)],
  [
    'who leads from above, for an owner',
    {implicitAdmin: true, others: {bob: 'owner'}},
    'bob',
    forAll(ofOwners),
  ],
  ['who leads a subteam from above', {implicitAdmin: true, teamname: 'cooks.night'}, 'bob', {owner: subteam}],
  ['an owner, for somebody else', {own: 'owner'}, 'bob', {}],
  ['the last owner', {own: 'owner'}, 'alice', {admin: lastOwner, reader: lastOwner, writer: lastOwner}],
  ['one of two owners', {others: {bob: 'owner'}, own: 'owner'}, 'alice', {}],
  [
    'both owners at once',
    {others: {bob: 'owner'}, own: 'owner'},
    ['alice', 'bob'],
    {admin: lastOwner, reader: lastOwner, writer: lastOwner},
  ],
  ['an owner, for nobody yet', {own: 'owner'}, undefined, {}],
])('the roles that can’t be given by %s', (_who, team, people, reasons) => {
  expect(getDisabledReasonsForRolePicker(inTeam(team), 't', people)).toEqual(reasons)
})

test('a team that isn’t loaded', () => {
  const state = inTeam({own: 'owner'})
  // No members are known, so no owner is seen to stay and the answer is true. In the next line bob
  // stays, so it is false.
  expect(isLastOwner({...state, teams: {...state.teams, teamDetails: new Map()}}, 't')).toBe(true)
  expect(isLastOwner(inTeam({others: {bob: 'owner'}, own: 'owner'}), 't')).toBe(false)
})
