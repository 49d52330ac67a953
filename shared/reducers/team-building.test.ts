/*
 * Checks the shared handlers for finding people by running real actions through a reducer of a
 * single slice. The slice is bound to the 'people' namespace, so actions for another one serve to
 * show that they are ignored.
 */
import {
  createAddUsersToTeamSoFar,
  createCancelTeamBuilding,
  createRemoveUsersFromTeamSoFar,
  createSearch,
  createSearchResultsLoaded,
  createTbResetStore,
} from '@/constants/actions/team-building'
import {makeSubState, selfToUser} from '@/constants/team-building'
import type {Action} from '@/util/action'
import {makeReducer} from '@/util/make-reducer'
import {teamBuilderReducerCreator} from './team-building'

const reducer = makeReducer({teamBuilding: makeSubState()}, teamBuilderReducerCreator('people'))
/**
 * Passing undefined first makes the reducer begin from its initial state, and the reset action
 * gives it something to run on. Each call therefore starts afresh, and the same picks can be
 * replayed.
 */
const reduce = (...actions: Action[]) =>
  actions.reduce(reducer, reducer(undefined, createTbResetStore())).teamBuilding

const people = (...names: string[]) => names.map(selfToUser)
const ours = {namespace: 'people' as const}
const idsOf = (users: ReadonlySet<{id: string}>) => [...users].map(({id}) => id)

test('picks keep the order in which they were made, and go with the search', () => {
  const picks = [
    createAddUsersToTeamSoFar({...ours, users: people('bob', 'carol')}),
    createAddUsersToTeamSoFar({...ours, users: people('dave', 'bob')}),
    createRemoveUsersFromTeamSoFar({...ours, users: ['carol', 'erin']}),
  ]
  // bob is added twice but keeps his first place, carol is removed, and erin, who was never
  // picked, is passed over. That leaves bob and dave.
  expect(idsOf(reduce(...picks).teamSoFar)).toEqual(['bob', 'dave'])
  expect(reduce(...picks, createCancelTeamBuilding(ours))).toEqual(makeSubState())
})

test('one person is picked once, wherever they are found', () => {
  // Has another id, but its service map names bob, so it counts as the person already picked.
  // 'bob@github' has no such link and stays a separate pick.
  const elsewhere = {...selfToUser('bob@github+bob'), serviceMap: {zarnith: 'bob'}}
  const users = [...people('bob', 'bob@github'), elsewhere]
  expect(idsOf(reduce(createAddUsersToTeamSoFar({...ours, users})).teamSoFar)).toEqual(['bob', 'bob@github'])
})

test('each search keeps its own query, and results by service', () => {
  const search = {includeContacts: false, query: ' bob ', service: 'github' as const}
  // Addressed to 'chat2', so the state must come out as it started.
  expect(reduce(createSearch({...search, namespace: 'chat2'}))).toEqual(makeSubState())
  // The second search names no limit and must fall back to the default of 11, not keep the 31 of
  // the first.
  expect(
    reduce(createSearch({...search, ...ours, limit: 31}), createSearch({...search, ...ours}))
  ).toMatchObject({
    searchLimit: 11,
    searchQuery: 'bob',
    selectedService: 'github',
  })
  const found = (service: 'github' | 'zarnith') =>
    createSearchResultsLoaded({...ours, hasMore: false, query: 'bob', service, users: people(service)})
  // Both answers are for the same query, so the second has to join the first in the inner map
  // instead of replacing it.
  expect(reduce(found('zarnith'), found('github')).searchResults).toEqual(
    new Map([
      [
        'bob',
        new Map([
          ['zarnith', people('zarnith')],
          ['github', people('github')],
        ]),
      ],
    ])
  )
})
