/*
 * Tests how the service's answers become sorted repositories and errors, how URLs become paths,
 * and how loads behave when answers are late, fail or overlap. The first two tests call plain
 * functions. The others open a signed-in app with a test service, whose rules can hold back or
 * fail a call, and then read the state or the open screens.
 */
import {openLogin} from '@/actions/login/testing'
import {
  createClearBadges,
  createDeletePersonalRepo,
  createLoadGit,
  createNavigateToTeamRepo,
} from '@/constants/actions/git'
import {browsePathOf, fullNameOf, parseRepos, splitAndSortRepos} from '@/constants/git'
import type {GitRepoResult} from '@/constants/protocol/calls/git'
import {FolderType, GitRepoResultState} from '@/constants/protocol/zarnith1'
import {getVisiblePath} from '@/router-v2/navigation'
import {idOf} from '../../../service/id'

beforeEach(() => {
  // With a faked clock, held answers and waits of a second take no real time.
  jest.useFakeTimers()
})

const listing = 'zarnith.1.git.getAllGitMetadata'
const tideLogger = {repoID: idOf('repo tide-logger'), teamname: 'tideclub'}
/**
 * Counts the open screens of the list, so a list that was opened twice shows up as two.
 */
const openLists = () => getVisiblePath().filter(({name}) => name === 'gitRoot')

const result = (folderType: FolderType, name: string, repoName: string): GitRepoResult => ({
  ok: {
    canDelete: true,
    folder: {created: false, folderType, name},
    globalUniqueID: name + repoName,
    localMetadata: {repoName},
    repoID: repoName,
    repoUrl: '',
    serverMetadata: {lastModifyingDeviceName: '', lastModifyingUsername: '', mtime: 0},
  },
  state: GitRepoResultState.ok,
})

test('broken repositories are reported, public ones skipped, and the rest sorted by team and name', () => {
  const {errors, repos} = parseRepos([
    result(FolderType.team, 'acme', 'b'),
    {err: 'no key', state: GitRepoResultState.err},
    result(FolderType.team, 'acme', 'a'),
    result(FolderType.public, 'alice', 'blog'),
    {state: GitRepoResultState.ok},
    result(FolderType.team, 'Zeta', 'z'),
    result(FolderType.private, 'alice', 'notes'),
  ])
  const {personals, teams} = splitAndSortRepos(repos)
  // The second error comes from the entry whose state is ok but which has no ok part. Without an
  // err text it is reported as "unknown".
  expect(errors.map(({message}) => message)).toEqual(['Git repo error: no key', 'Git repo error: unknown'])
  expect(personals.map(fullNameOf)).toEqual(['notes'])
  // Capitals sort before small letters here: "Zeta" precedes "acme", which an order that ignores
  // case would turn round.
  expect(teams.map(fullNameOf)).toEqual(['Zeta/z', 'acme/a', 'acme/b'])
})

// The second row has an owner but no repository and gives the folder that holds them all. The
// third has a foreign scheme and gives no path.
test.each([
  ['zarnith://team/acme/site', '/zarnith/team/acme/.znfs_autogit/site'],
  ['zarnith://private/alice/', '/zarnith/private/alice/.znfs_autogit'],
  ['https://example.org/site', undefined],
])('the files of %s lie at %s', (url, path) => {
  expect(browsePathOf(url)).toBe(path)
})

test('a late answer does not bring back a deleted repository', async () => {
  const {go, service, state, wait} = await openLogin('signed-in')
  // Holds back the listing for 500 ms, so that the deletion is asked for while its answer is still
  // on the way. If that answer were simply taken over, "dotfiles" could come back.
  service.rules.hold(listing, 500, 1)
  await go(createLoadGit(), createDeletePersonalRepo({name: 'dotfiles'}))
  await wait(1000)
  expect([...state().git.idToInfo.values()].map(({name}) => name)).toEqual([
    'map-styles',
    'reading-list',
    'tide-logger',
  ])
})

test('a tap in chat whose load fails says so and is over; two more open the list once', async () => {
  const {go, service, state, wait} = await openLogin('signed-in')
  service.rules.fail(listing, 'scgeneric', 'Down.', 1)
  await go(createNavigateToTeamRepo(tideLogger))
  expect(state().config.globalError?.message).toBe('Down.')
  service.rules.hold(listing, 500, 1)
  // Both taps fall into the same held load, and together they may open the list just once.
  await go(createNavigateToTeamRepo(tideLogger), createNavigateToTeamRepo(tideLogger))
  await wait(1000)
  // A further load after the taps are done with must not open the list again, neither for the
  // failed tap nor for the two that worked.
  await go(createLoadGit())
  expect(openLists()).toHaveLength(1)
})

test('the mark of a new repository outlasts its badge, until the list is closed', async () => {
  const {go, service, state, wait} = await openLogin('signed-in')
  const params = {notifyTeam: false, repoName: 'tiles', teamName: {parts: ['lantern']}}
  // Created by bob and not by the signed-in user, so that it reaches this app as something new.
  await service.act('bob', 'zarnith.1.git.createTeamRepo', params)
  await wait(1000)
  expect(state().notifications.navBadges.get('tabs.gitTab')).toBe(1)
  await go(createLoadGit())
  await wait(1000)
  // Loading the list uses up the badge, while isNew still names the repository so that its row can
  // stay marked. Only clearing the badges empties isNew.
  expect(state().notifications.navBadges.get('tabs.gitTab')).toBe(0)
  expect([...state().git.isNew].map(id => state().git.idToInfo.get(id)?.name)).toEqual(['tiles'])
  await go(createClearBadges())
  expect(state().git.isNew.size).toBe(0)
})
