/*
 * Covers how a user gets out of a team: removed by somebody else, by leaving, or by deleting it.
 * What counts is which screens remain and that the team is gone from the store.
 */
import {openTeams} from '@/actions/teams/testing'
import {createNavigateAppend} from '@/constants/actions/route-tree'
import {createDeleteTeam, createLeaveTeam} from '@/constants/actions/teams'
import {TeamMemberToRemoveType} from '@/constants/protocol/zarnith1'

beforeEach(() => {
  jest.useFakeTimers()
})

test.each([
  ['the team', 'bookclub', []],
  ['another team', 'lantern', ['team']],
])('a user who is removed while looking at %s', async (_where, shown, expected) => {
  const {go, idOf, screens, service, teams, wait} = await openTeams()
  const teamID = idOf('bookclub')
  // Alice is removed from the book club in both rows. Only the row that looks at the book club
  // loses its page; with 'lantern' on view the page stays.
  await go(createNavigateAppend({path: [{props: {teamID: idOf(shown)}, selected: 'team'}]}))
  await service.act('nadia', 'zarnith.1.teams.teamRemoveMember', {
    member: {
      assertion: {assertion: 'alice', removeFromSubtree: false},
      type: TeamMemberToRemoveType.assertion,
    },
    teamID,
  })
  await wait()
  expect(screens()).toEqual(expected)
  expect(teams().teamMeta.has(teamID)).toBe(false)
})

test('whoever leaves or deletes a team from a dialog ends at the list', async () => {
  const {callsOf, go, idOf, screens, service, teams} = await openTeams()
  const [bookclub, coastwalkers] = [idOf('bookclub'), idOf('coastwalkers')]
  const open = (selected: 'team' | 'teamDeleteTeam' | 'teamReallyLeaveTeam', teamID: string) =>
    createNavigateAppend({path: [{props: {teamID}, selected}]})
  // The dialog lies on top of the team's own page, and both have to go, as neither has a team to
  // show any more.
  await go(
    open('team', bookclub),
    open('teamReallyLeaveTeam', bookclub),
    createLeaveTeam({permanent: true, teamname: 'bookclub'})
  )
  expect(callsOf('zarnith.1.teams.teamLeave')).toEqual([{name: 'bookclub', permanent: true}])
  expect(screens()).toEqual([])
  await go(
    open('team', coastwalkers),
    open('teamDeleteTeam', coastwalkers),
    createDeleteTeam({teamID: coastwalkers})
  )
  expect(screens()).toEqual([])
  // Filtering a fixed list keeps the comparison independent of the order in the store: of the
  // three names only 'lantern' is left.
  expect(['bookclub', 'coastwalkers', 'lantern'].filter(name => teams().teamnames.has(name))).toEqual([
    'lantern',
  ])
  // The store could drop the team by itself, so the service is asked too.
  expect(service.world.teams.has(coastwalkers)).toBe(false)
})
