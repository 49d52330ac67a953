/*
 * Makes sure that ticking a member redraws only what has to change. The mocks wrap the member row,
 * header, tabs and selection bar in a Profiler that notes an ID in mockDrawn when something inside
 * is drawn. The test clears the set before each tick and then compares what has gathered in it.
 */
import {fireEvent, render, screen} from '@testing-library/react-native'
import {Provider} from 'react-redux'
import {openTeams} from '@/actions/teams/testing'
import {TeamPage} from '.'

/**
 * Jest moves its mocks above the imports and lets their factories use outside variables only if
 * the names begin with mock. Being a set, it tells what was drawn but not how often.
 */
const mockDrawn = new Set<string>()

/** The module, with one of its components noting every time that it, or anything in it, is drawn. */
function mockWatch<Props extends object>(path: string, name: string, idOf: (props: Props) => string) {
  // Required here because the factories can run before this module's own imports are ready.
  const {createElement, Profiler} = jest.requireActual<typeof import('react')>('react')
  const actual = jest.requireActual(path)
  const Watched = (props: Props) =>
    createElement(
      Profiler,
      {id: idOf(props), onRender: id => mockDrawn.add(id)},
      createElement(actual[name], props)
    )
  return {...actual, [name]: Watched}
}

jest.mock('./members/member-row', () =>
  mockWatch<{member: {username: string}}>(
    './members/member-row',
    'TeamMemberRow',
    ({member}) => member.username
  )
)
jest.mock('./header', () => mockWatch('./header', 'HeaderTitle', () => 'the header'))
jest.mock('./tabs', () => mockWatch('./tabs', 'TeamTabs', () => 'the tabs'))
jest.mock('../common/selection-popup', () =>
  mockWatch('../common/selection-popup', 'SelectionPopup', () => 'the bar')
)

// A list draws nothing until it has a size.
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => {
  // At 56 a row, a list 900 high has room for about 16 rows, enough for those that the test
  // presses.
  const ofHeight = (height: number) => () => ({height, width: 400, x: 0, y: 0})
  return {
    ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
    measureFirstChildLayout: ofHeight(900),
    measureItemLayout: ofHeight(56),
    measureParentSize: ofHeight(900),
  }
})
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  // The page is rendered without a navigator, so an effect for the focus runs like a plain one,
  // again whenever its callback changes.
  useFocusEffect: (effect: () => void) => jest.requireActual('react').useEffect(effect, [effect]),
}))

test('ticking a member draws one row and the bar', async () => {
  jest.useFakeTimers()
  const {idOf, store, wait} = await openTeams()
  render(
    <Provider store={store}>
      <TeamPage teamID={idOf('lantern')} />
    </Provider>
  )
  // Lets the first loads and draws finish, so that they don't count towards the first tick.
  await wait(2000)
  const drawnByTicking = async (username: string) => {
    mockDrawn.clear()
    fireEvent.press(screen.getByLabelText(`Select ${username}`))
    await wait(2000)
    return [...mockDrawn].sort()
  }

  // The first tick also takes the buttons off the other rows, but leaves the rest of the page alone.
  const first = await drawnByTicking('bob')
  // Other rows may be drawn too, so only some names are required here. The next check makes sure
  // that neither the header nor the tabs are among them.
  expect(first).toEqual(expect.arrayContaining(['bob', 'priya', 'the bar']))
  expect(first.filter(id => id.startsWith('the '))).toEqual(['the bar'])
  expect(await drawnByTicking('priya')).toEqual(['priya', 'the bar'])
  expect(screen.getByText('2 members selected.')).toBeOnTheScreen()
  // priya is still selected after this, so the other rows keep their state and just bob's is
  // drawn.
  expect(await drawnByTicking('bob')).toEqual(['bob', 'the bar'])
})
