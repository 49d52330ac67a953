/*
 * Tests the connected avatar through the images it renders: their sources, number and style, and
 * the actions that a press dispatches. One real store is shared by the tests; the first renders
 * against it directly, while the others use `draw`, which freezes its state and records
 * dispatches. The first test needs a store without a server address, so it has to run before any
 * `draw`.
 */
import {act, fireEvent, render, screen} from '@testing-library/react-native'
import {type ComponentProps, Profiler} from 'react'
import {Image, type ImageURISource, StyleSheet} from 'react-native'
import {Provider} from 'react-redux'
import {makeStore} from '@/app/store'
import {createFollowerInfoUpdated, createUpdateHTTPSrvInfo} from '@/constants/actions/config'
import {engineGenAction} from '@/constants/actions/engine-gen'
import {makeState} from '@/constants/users'
import {colors, DarkModeContext} from '@/styles'
import {ConnectedAvatar as Avatar} from '.'

const {store} = makeStore()
// Covers the four cases of following: bob goes both ways, carol only follows the user, dave is
// only followed, and anyone else is neither.
store.dispatch(createFollowerInfoUpdated({followees: ['bob', 'dave'], followers: ['bob', 'carol'], uid: ''}))
/**
 * The plus sign in the token shows whether the query is encoded; it must arrive as `%2B`.
 */
const server = createUpdateHTTPSrvInfo({address: 'localhost:8080', token: 'a+b'})

/**
 * Renders one avatar and returns the mock that receives its actions. They never reach the real
 * store, so a press can't change the state for later tests.
 */
const draw = (props: ComponentProps<typeof Avatar>, dark = false) => {
  store.dispatch(server)
  // Taken after the server address is set, with a users state in which only mallory is blocked.
  const state = {
    ...store.getState(),
    users: {...makeState(), blockMap: new Map([['mallory', {chatBlocked: true, followBlocked: false}]])},
  }
  const dispatch = jest.fn()
  render(
    <Provider store={{...store, dispatch, getState: () => state}}>
      <DarkModeContext value={dark}>
        <Avatar {...props} />
      </DarkModeContext>
    </Provider>
  )
  return dispatch
}

/**
 * In drawing order, so a blocked sign comes before the picture and a follow badge after it. The
 * query throws when there is no image at all.
 */
const pictures = () => screen.UNSAFE_getAllByType(Image)
/**
 * As text, so that a test can look for a piece of an address whatever shape the source has.
 */
const sources = () => pictures().map(({props}) => JSON.stringify(props.source))

test('placeholders give way to the pictures of the service, and news of one draws only that one', () => {
  // The profilers add their id whenever something inside them renders.
  const drawn: Array<string> = []
  const note = (id: string) => drawn.push(id)
  render(
    <Provider store={store}>
      <Profiler id="bob" onRender={note}>
        <Avatar size={48} username="bob" />
      </Profiler>
      <Profiler id="acme" onRender={note}>
        <Avatar size={48} teamname="acme" username="bob" />
      </Profiler>
    </Provider>
  )
  // No server address is known yet. The second avatar also has a username, but the team name wins.
  expect(sources()).toEqual([
    expect.stringContaining('/icon-placeholder-avatar-192.png'),
    expect.stringContaining('/icon-team-placeholder-avatar-192.png'),
  ])

  act(() => {
    store.dispatch(server)
  })
  // Only the query of each address, for each of the sources that an image offers.
  const addresses = () =>
    pictures().map(({props}) => props.source.map(({uri}: ImageURISource) => uri?.split('?')[1]))
  const bob = 'typ=user&name=bob&format=square_192&mode=light&token=a%2Bb&count=0'
  // The count is left open because the update below raises it from 0 to 1.
  const acme = 'typ=team&name=acme&format=square_192&mode=light&token=a%2Bb&count='
  expect(addresses()).toEqual([Array(3).fill(bob), Array(3).fill(`${acme}0`)])
  // 144 is three times the size of 48, the largest of these densities.
  expect(pictures()[0]?.props.source).toContainEqual({
    height: 144,
    uri: `http://localhost:8080/av?${bob}`,
    width: 144,
  })

  // Forgets the earlier renders, so that only those caused by the update are counted.
  drawn.length = 0
  act(() => {
    store.dispatch(engineGenAction('zarnith.1.NotifyTeam.avatarUpdated', {name: 'acme'}))
  })
  expect(addresses()[1]).toEqual(Array(3).fill(`${acme}1`))
  // Bob's selected values are unchanged, so his avatar isn't drawn again.
  expect(drawn).toEqual(['acme'])
})

// Each row holds a title, the props and a piece of the expected source. In the last one the space,
// the lone percent sign and the accented letter get encoded, while `%2F` and `%25` stay as they
// are instead of being encoded twice.
test.each([
  ['any name', {username: '[a&b+c@x.org]@email'}, 'name=%5Ba%26b%2Bc%40x.org%5D%40email&'],
  ['a team without a name', {isTeam: true}, 'icon-team-placeholder-avatar-192.png'],
  [
    'a team that is no person',
    {isTeam: true, lighterPlaceholders: true, username: 'bob'},
    'icon-team-placeholder',
  ],
  ['nobody', {}, 'icon-placeholder-avatar-192.png'],
  ['nobody, lighter', {lighterPlaceholders: true}, 'icon-placeholder-avatar-lighter-192.png'],
  [
    'an address from elsewhere',
    {imageOverrideUrl: 'https://x.org/a b%2Fc%25?d=100%&é#e', username: 'bob'},
    '[{"uri":"https://x.org/a%20b%2Fc%25?d=100%25&%C3%A9#e"}]',
  ],
])('the picture of %s', (_what, props, source) => {
  draw({...props, size: 32})
  expect(sources()[0]).toContain(source)
})

test('the dark theme has pictures of its own', () => {
  draw({size: 32, username: 'bob'}, true)
  expect(sources()[0]).toContain('&mode=dark&')
})

// The badge file ends in 28 at size 128 and in 21 at 64.
test.each([
  ['bob', 64, 'icon-mutual-follow-21.png'],
  ['carol', 64, 'icon-follow-me-21.png'],
  ['dave', 128, 'icon-following-28.png'],
  ['erin', 64, undefined],
] as const)('how %s and the user follow each other', (username, size, badge) => {
  draw({showFollowingStatus: true, size, username})
  // The badge is an image of its own, so erin, who has none, leaves just the picture.
  expect(pictures()).toHaveLength(badge ? 2 : 1)
  if (badge) expect(sources()[1]).toContain(badge)
})

// The block map holds the name in lower case, so these rows also check that capitals don't matter.
// An opacity of 0 gives way to 0.1, and a team isn't faded because of the username beside it.
test.each([
  ['a blocked user', {username: 'Mallory'}, 0.1, 2],
  ['a blocked user with an opacity', {opacity: 0.5, username: 'Mallory'}, 0.5, 2],
  ['a blocked user with no opacity', {opacity: 0, username: 'Mallory'}, 0.1, 2],
  ["a blocked user's team", {teamname: 'acme', username: 'Mallory'}, 1, 1],
  ['anybody else', {username: 'bob'}, 1, 1],
])('%s', (_what, props, opacity, count) => {
  draw({...props, size: 64})
  expect(pictures()).toHaveLength(count)
  // The last image is the picture itself. At size 64 a team has radius 8 from the table and a
  // person 32, half the size.
  expect(StyleSheet.flatten(pictures().at(-1)?.props.style)).toMatchObject({
    borderRadius: 'teamname' in props ? 8 : 32,
    opacity,
  })
  if (count > 1) expect(sources()[0]).toContain('icon-poop-96.png')
})

test('a press does what it should', () => {
  const dispatch = draw({onClick: 'profile', size: 32, username: 'bob'})
  fireEvent.press(screen.getByRole('button', {name: 'Open bob'}))
  expect(dispatch.mock.calls).toEqual([[{payload: {username: 'bob'}, type: 'profile:showUserProfile'}]])

  // Without a username 'profile' yields no handler, and so no button. `screen` looks at the latest
  // render, so bob's button above doesn't count.
  draw({onClick: 'profile', size: 32, teamname: 'acme'})
  expect(screen.queryByRole('button')).toBeNull()

  const onClick = jest.fn()
  const onEditAvatarClick = jest.fn()
  // With both handlers given, the edit handler must win.
  draw({editable: true, onClick, onEditAvatarClick, size: 96, teamname: 'acme'})
  fireEvent.press(screen.getByRole('button', {name: 'Edit picture'}))
  // The only text is the glyph of the edit badge, which is hidden from accessibility. A press on
  // it climbs to the handler of the whole avatar, hence two calls.
  fireEvent.press(screen.getByText(/./, {includeHiddenElements: true}))
  expect(onEditAvatarClick).toHaveBeenCalledTimes(2)
  expect(onClick).not.toHaveBeenCalled()
  expect(screen.getByText(/./, {includeHiddenElements: true})).toHaveStyle({color: colors.whiteOrWhite})
})
