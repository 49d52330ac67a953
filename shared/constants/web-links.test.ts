/*
 * Checks which URLs count as links to a user or a team, and what is read from them. Each row is
 * one URL and its expected result, with null for a link that must be refused.
 */
import {urlToTeamDeepLink, urlToUsername, webHost} from './web-links'

const site = `https://${webHost}`

// Names run from 2 to 16 characters, so 'a' and 17 letters both fail. A single dash may end a
// name, but two in a row may not.
test.each([
  [`${site}/Alice/`, 'alice'],
  [`https://www.${webHost}/al_i-ce`, 'al_i-ce'],
  [`${site}/ab-`, 'ab-'],
  [`${site}/a`, null],
  [`${site}/${'a'.repeat(17)}`, null],
  [`${site}/a--b`, null],
  [`${site}/-ab`, null],
  [`${site}/team/acme`, null],
  [`${site}:8080/alice`, null],
  [`https://me@${webHost}/alice`, null],
  [`ftp://${webHost}/alice`, null],
  [`https://evil.${webHost}/alice`, null],
])('%s shows user %s', (url, username) => {
  expect(urlToUsername(new URL(url))).toBe(username)
})

// The action must end where its value ends: 'manage_settingsX' still names the team but gives no
// action.
test.each([
  ['acme.dev', {action: undefined, teamName: 'acme.dev'}],
  ['Acme/?applink=manage_settings', {action: 'manage_settings', teamName: 'Acme'}],
  ['acme?applink=manage_settingsX', {action: undefined, teamName: 'acme'}],
  ['acme?x=1&applink=add_or_invite&y=2', {action: 'add_or_invite', teamName: 'acme'}],
  ['a', null],
  ['acme..dev', null],
])('the team link %s', (path, link) => {
  expect(urlToTeamDeepLink(new URL(`${site}/team/${path}`))).toEqual(link)
})
