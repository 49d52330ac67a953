/*
 * Checks what a press on each control reports, and whether it goes to the row around the control.
 * One mock, `asked`, stands in for all the handlers, so its calls show both who answered and with
 * what. The dropdown is opened and closed inside the popup and safe-area providers.
 */
import {fireEvent, render, screen} from '@testing-library/react-native'
import type {ReactElement} from 'react'
import {SafeAreaProvider} from 'react-native-safe-area-context'
import {ClickableBox} from '../presses/clickable-box'
import {WithPopups} from '../testing'
import {Text} from '../text/text'
import {CheckCircle} from './check-circle'
import {Checkbox} from './checkbox'
import {Dropdown} from './dropdown'
import {Switch} from './switch'

const asked = jest.fn()
const onRow = () => asked('row')
// The mock is shared by all the tests, so calls left from one would count in the next.
beforeEach(() => asked.mockClear())

// A working control asks for the opposite of what it shows. Disabled, the two differ: the check
// box lets the press through to the row, while the check circle swallows it and nobody is asked.
test.each<[string, ReadonlyArray<unknown>, 'checkbox' | 'switch', ReactElement]>([
  ['check box', [true], 'switch', <Checkbox key="" checked={false} label="it" onCheck={asked} />],
  ['disabled check box', ['row'], 'switch', <Checkbox key="" checked disabled label="it" onCheck={asked} />],
  ['check circle', [false], 'checkbox', <CheckCircle key="" checked hint="it" onCheck={asked} />],
  [
    'disabled check circle',
    [],
    'checkbox',
    <CheckCircle key="" checked disabled hint="it" onCheck={asked} />,
  ],
  ['check circle that only shows', ['row'], 'checkbox', <CheckCircle key="" checked hint="it" />],
])('a press on a %s in a row asks for %j', (_, expected, role, control) => {
  render(<ClickableBox onClick={onRow}>{control}</ClickableBox>)
  fireEvent.press(screen.getByRole(role, {name: 'it'}))
  // Flattening joins the arguments of all calls, so a press that reached control and row would
  // give two entries and fail.
  expect(asked.mock.calls.flat()).toEqual(expected)
})

// In the last case `disabled` stops the switch but not its label.
test.each([
  ['is only read', {}, 0],
  ['counts', {allowLabelClick: true}, 1],
  ['counts while the switch is disabled', {allowLabelClick: true, disabled: true}, 1],
])("a press on a switch's label %s", (_, props, times) => {
  render(<Switch label="it" on={false} onClick={asked} {...props} />)
  fireEvent.press(screen.getByText('it'))
  expect(asked).toHaveBeenCalledTimes(times)
})

test('a dropdown reports the choice and closes; beside the list it only closes', () => {
  const items = ['one', 'two', 'three'].map(name => (
    <Text key={name} type="Body">
      {name}
    </Text>
  ))
  // With the metrics given, the provider needn't wait for a native measurement before it renders
  // its children.
  render(
    <SafeAreaProvider
      initialMetrics={{
        frame: {height: 844, width: 390, x: 0, y: 0},
        insets: {bottom: 0, left: 0, right: 0, top: 0},
      }}
    >
      <WithPopups>
        <Dropdown
          items={items}
          selected={<Text type="Body">chosen</Text>}
          onChanged={asked}
          onChangedIdx={asked}
        />
      </WithPopups>
    </SafeAreaProvider>
  )
  // The first round opens the list and leaves it through "Dismiss", which must report nothing.
  fireEvent.press(screen.getByText('chosen'))
  fireEvent.press(screen.getByRole('button', {name: 'Dismiss'}))
  expect(screen.queryByText('three')).toBeNull()
  expect(asked).not.toHaveBeenCalled()
  fireEvent.press(screen.getByText('chosen'))
  fireEvent.press(screen.getByText('three'))
  // Both handlers are the same mock: `onChanged` comes first with the chosen element, then
  // `onChangedIdx` with its index, which is 2 for the third item.
  expect(asked.mock.calls).toEqual([[items[2]], [2]])
  expect(screen.queryByText('three')).toBeNull()
})
