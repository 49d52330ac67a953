/*
 * Checks the team selectors against small states made by stateWith, together with the wording of
 * people lists. Besides values it checks identity with toBe, because screens compare results by
 * reference.
 */
import {stateWith} from '@/constants/chat/testing'
import {emptyTeamDetails} from './details'
import {newTeamWizardTeamID} from './ids'
import {makeTeamMeta} from './meta'
import {stringifyPeople} from './names'
import {getSortedTeamnames, getTeamMeta, maybeGetSparseMemberInfo, sortTeamsByName} from './selectors'
import {newTeamWizardEmptyState} from './wizards'

// Each call builds a fresh state, so the identity check passes only if the result depends on the
// wizard's values and not on the state object.
test('a team in the making has a name of its own only once it was given one', () => {
  const withName = (name: string) =>
    getTeamMeta(stateWith({teams: {newTeamWizard: {...newTeamWizardEmptyState, name}}}), newTeamWizardTeamID)
  expect(withName('')).toMatchObject({isMember: true, memberCount: 0, teamname: 'New team'})
  expect(withName('gulls').teamname).toBe('gulls')
  // Screens compare what they get.
  expect(withName('gulls')).toBe(withName('gulls'))
})

// A plain comparison of code units would put 'Cooks' before 'bakers', as capitals sort first.
test('names are sorted without regard to case, and once', () => {
  const names = ['bakers', 'Cooks', 'Artists']
  const state = stateWith({teams: {teamnames: new Set(names)}})
  expect(getSortedTeamnames(state)).toEqual(['Artists', 'bakers', 'Cooks'])
  expect(getSortedTeamnames(state)).toBe(getSortedTeamnames(state))
  const metas = new Map(names.map(teamname => [teamname, makeTeamMeta({teamname})]))
  expect(sortTeamsByName(metas).map(({teamname}) => teamname)).toEqual(getSortedTeamnames(state))
})

test('a team that is loaded knows better who is in it than a search through its tree', () => {
  const treeLoaderTeamIDToSparseMemberInfos = new Map([['t', new Map([['bob', {type: 'admin'} as const]])]])
  const place = (teams: Parameters<typeof stateWith>[0]) =>
    maybeGetSparseMemberInfo(stateWith(teams), 't', 'bob')
  expect(place({})).toBeUndefined()
  expect(place({teams: {treeLoaderTeamIDToSparseMemberInfos}})?.type).toBe('admin')
  // The loaded details list no members, so bob is 'none' here although the tree search still says
  // 'admin'.
  const teamDetails = new Map([['t', emptyTeamDetails]])
  expect(place({teams: {teamDetails, treeLoaderTeamIDToSparseMemberInfos}})?.type).toBe('none')
})

// Three names are written out in full; from four on, two are named and the rest counted.
test.each([
  [[], 'nobody'],
  [['a'], 'a'],
  [['a', 'b'], 'a and b'],
  [['a', 'b', 'c'], 'a, b and c'],
  [['a', 'b', 'c', 'd'], 'a, b, and 2 others'],
])('the people %j', (names, text) => {
  expect(stringifyPeople(names)).toBe(text)
})
