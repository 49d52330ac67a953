/*
 * Presses rows of a drawn menu and compares the order of the calls. The first test covers closing
 * on a choice; the others change the rows of an open menu and press before and after it settles,
 * on a faked clock.
 */
import {act, fireEvent, render, screen} from '@testing-library/react-native'
import {WithPopups} from '../testing'
import {Text} from '../text/text'
import {FloatingMenu} from '.'

// drawMenu fakes the clock, which must not carry over into the next test.
afterEach(() => {
  jest.useRealTimers()
})

test('a choice closes the menu and is then carried out', () => {
  const calls: Array<string> = []
  const call = (name: string) => () => {
    calls.push(name)
  }
  render(
    <WithPopups>
      <FloatingMenu
        closeOnSelect
        visible
        closeText="Not now"
        items={[
          'Divider',
          false,
          {onClick: call('edit'), title: 'Edit'},
          {disabled: true, onClick: call('pin'), title: 'Pin'},
          {onClick: call('frame'), unWrapped: true, view: <Text type="Body">React</Text>},
        ]}
        onHidden={call('hidden')}
      />
    </WithPopups>
  )
  // Pin is disabled, and the unwrapped view gets no press handler from its row, so neither calls
  // anything. Edit hides the menu before it acts, and the closing row only hides it.
  for (const title of ['Pin', 'React', 'Edit', 'Not now']) fireEvent.press(screen.getByText(title))
  expect(calls).toEqual(['hidden', 'edit', 'hidden'])
})

const drawMenu = (growsUp: boolean) => {
  jest.useFakeTimers()
  const calls: Array<string> = []
  const menu = (...titles: ReadonlyArray<string>) => (
    <WithPopups>
      <FloatingMenu
        visible
        growsUp={growsUp}
        items={titles.map(title => ({onClick: () => calls.push(title), title}))}
        onHidden={() => {}}
      />
    </WithPopups>
  )
  return {calls, menu}
}

test('what comes above the other rows takes no tap that was meant for what has been there', () => {
  const {calls, menu} = drawMenu(true)
  const {rerender} = render(menu('Copy', 'Delete'))
  // Keys count from the end: Copy stays 2 and Delete 1, while Pin comes in as 3, above the settled
  // 2, and is inert.
  rerender(menu('Pin', 'Copy', 'Delete'))
  for (const title of ['Pin', 'Copy']) fireEvent.press(screen.getByText(title))
  act(() => jest.advanceTimersByTime(400))
  fireEvent.press(screen.getByText('Pin'))
  expect(calls).toEqual(['Copy', 'Pin'])
})

test('rows that move when one goes take no tap until they have settled', () => {
  const {calls, menu} = drawMenu(false)
  const {rerender} = render(menu('Pin', 'Delete', 'Kick user'))
  // Without growsUp any change in the number of rows makes them all inert, here 2 against the
  // settled 3.
  rerender(menu('Pin', 'Delete'))
  fireEvent.press(screen.getByText('Delete'))
  act(() => jest.advanceTimersByTime(400))
  fireEvent.press(screen.getByText('Pin'))
  expect(calls).toEqual(['Pin'])
})
