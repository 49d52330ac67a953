/*
 * Tests links on two levels. The first tests call followZarnithLink and followWebLink directly and
 * compare the payload of the last action they return. The later ones send links through the
 * running app, as an action or as a notice from the service, and look at the screen that is
 * visible in the end.
 */
import {act} from '@testing-library/react-native'
import {wait} from '@/app/testing'
import {createLink} from '@/constants/actions/deeplinks'
import {createNavigateAppend, createNavigateUp} from '@/constants/actions/route-tree'
import {createLoadedSettings, createLoadSettings} from '@/constants/actions/settings'
import {getVisibleScreen} from '@/router-v2/navigation'
import {openLogin} from '../login/testing'
import {followWebLink} from './web-link'
import {followZarnithLink} from './zarnith-link'

beforeEach(() => {
  jest.useFakeTimers()
})

const error = {selected: 'zarnithLinkError'}
/**
 * The payload of a navigation that appends a single screen.
 */
const opens = (step: object) => ({path: [step]})

/** The payload of the action that the link comes down to. */
test.each<[string, object | undefined]>([
  ['', opens(error)],
  ['constructor', opens(error)],
  ['profile/show/Alice_1', {username: 'alice_1'}],
  ['profile/show/a', opens(error)],
  ['profile/show/a-b', opens(error)],
  ['profile/show/a__b', opens(error)],
  ['profile/show/bob/more', opens(error)],
  ['profile/new-proof/github/alice', {platform: 'github', reason: 'appLink'}],
  ['private/alice/a%20b/', opens({props: {path: '/zarnith/private/alice/a b'}})],
  ['team', opens({props: {path: '/zarnith/team'}})],
  ['private/alice/%E0', undefined],
  ['public/bob/../../private/alice', opens(error)],
  ['public/bob%2F%2E%2E/carol', opens(error)],
  ['convid/ab', {conversationIDKey: 'ab', reason: 'navChanged'}],
  ['convid', opens(error)],
  ['chat/alice,Bob/12th', {highlightMessageID: 12, participants: ['alice', 'bob']}],
  ['chat/alice,bob/-3', undefined],
  ['chat/acme#/5', {channelname: '', highlightMessageID: 5, teamname: 'acme'}],
  ['chat/acme#a#b', opens(error)],
  ['team-page/acme.sub/join', {join: true, teamname: 'acme.sub'}],
  ['team-page/acme./join', opens(error)],
  ['team-invite-link/id/f00-key', {inviteID: 'id', inviteKey: 'f00-key'}],
  ['team-invite-link/id/f00key', {inviteID: 'id', inviteKey: 'f00key'}],
  ['team-invite-link/id', {inviteID: 'id', inviteKey: ''}],
])('zarnith://%s', (link, payload) => {
  // Switching tabs and clearing modals come first in the lists, so the last action is the one that
  // tells where a link leads. It is wrapped in an object because toMatchObject can't take
  // undefined, which is what an empty list yields, as for 'chat/alice,bob/-3'.
  expect({last: followZarnithLink(link).at(-1)}).toMatchObject({last: payload && {payload}})
})

test('web links are followed where they are of our own host', async () => {
  const {store} = await openLogin('signed-in')
  // The answer may be a list, false or undefined; `|| []` turns the latter two into a list without
  // a last action.
  const last = (link: string) => [followWebLink(store.getState(), link) || []].flat().at(-1)?.payload
  expect(last('https://www.zarnith.app/Alice')).toEqual({username: 'alice'})
  expect(last('https://zarnith.app/team/acme.sub?applink=manage_settings')).toEqual({
    initialTab: 'settings',
    teamname: 'acme.sub',
  })
  // Four ways to lead nowhere: a page of the host that is no user, a foreign host, text that is no
  // URL, and another scheme.
  for (const link of [
    'https://zarnith.app/app',
    'https://example.com/alice',
    'no address',
    'web+stellar:pay',
  ])
    expect(last(link)).toBeUndefined()

  // As long as the phones are not loaded they are undefined, which is not the same as having none,
  // so the link does nothing. Once an empty map is there, the same link opens the screen.
  expect(last('https://zarnith.app/phone-app')).toBeUndefined()
  store.dispatch(createLoadedSettings({phones: new Map()}))
  expect(last('https://zarnith.app/phone-app')).toEqual({path: ['settingsAddPhone']})
})

test('an invitation by phone leads to the screen for a number, once and only without one', async () => {
  const {go, service} = await openLogin('signed-in')
  const page = () => getVisibleScreen()?.name
  const follow = createLink({link: 'https://zarnith.app/phone-app'})
  await go(follow)
  expect(page()).toBe('settingsAddPhone')
  // Loading the settings again after going back must not repeat the link; this is the "once" of
  // the test's name.
  await go(createNavigateUp(), createLoadSettings())
  expect(page()).toBe('settingsRoot')

  // With a number on the account, following the same link leaves the user on the settings page.
  const add = {phoneNumber: '+14155550188', visibility: 0}
  await service.act('alice', 'zarnith.1.phoneNumbers.addPhoneNumber', add)
  await go(follow)
  expect(page()).toBe('settingsRoot')
})

test('a link is not hidden by the dialog that was open', async () => {
  const {store} = await openLogin('signed-in')
  // Opens a dialog first. The link's target has to end up visible, and not beneath it.
  await act(() => store.dispatch(createNavigateAppend({path: ['settingsAddEmail']})))
  store.dispatch(createLink({link: 'zarnith://private/alice'}))
  await wait()
  expect(getVisibleScreen()).toMatchObject({name: 'fsRoot', params: {path: '/zarnith/private/alice'}})
})

test('of the links that the service has kept back, an invitation is followed once its reader is in', async () => {
  const {service} = await openLogin('signed-out')
  // Both links are marked as deferred and arrive while nobody is signed in. The profile link comes
  // second, so if it were followed too, its screen would end up in place of the invitation.
  for (const link of ['zarnith://team-invite-link/id', 'zarnith://profile/show/bob'])
    service.world.push('zarnith.1.NotifyService.handleZarnithLink', {deferred: true, link})
  await wait()
  // Until the sign-in nothing may cover the login screen, not even the invitation.
  expect(getVisibleScreen()?.name).toBe('login')
  service.world.username = 'alice'
  service.world.push('zarnith.1.NotifySession.loggedIn', {signedUp: false})
  await wait(100)
  expect(getVisibleScreen()?.name).toBe('teamInviteLinkJoin')
})
