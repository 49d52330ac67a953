/*
 * Checks how the rights from deriveCanPerform change the order of one small team, as alice sees
 * it.
 */
import {initialMemberInfo, type MemberInfo} from '@/constants/teams/members'
import {deriveCanPerform} from '@/constants/teams/permissions'
import {getOrderedMemberArray} from './order'

const people: ReadonlyArray<Partial<MemberInfo> & {username: string}> = [
  {type: 'reader', username: 'alice'},
  {status: 'reset', type: 'admin', username: 'bob'},
  {status: 'deleted', type: 'writer', username: 'dave'},
  {type: 'writer', username: 'carol'},
  {type: 'bot', username: 'pollbot'},
  {type: 'owner', username: 'zoe'},
]
const members = new Map(people.map(person => [person.username, {...initialMemberInfo, ...person}]))

// For those who manage members, bob, who has reset, drops out and dave, who is deleted, moves up
// to the front. Only listFirst puts alice before him. pollbot is a bot and appears in no case.
test.each([
  ['reader', false, 'zoe bob carol dave alice'],
  ['admin', false, 'dave zoe carol alice'],
  ['reader', true, 'alice dave zoe carol'],
] as const)('the members as a %s sees them (leading from above: %s)', (role, implicitAdmin, expected) => {
  const ordered = getOrderedMemberArray(members, 'alice', deriveCanPerform({implicitAdmin, role}))
  expect(ordered.map(({username}) => username).join(' ')).toBe(expected)
})
