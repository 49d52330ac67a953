/*
 * Tests sheets, popup hooks, menus, dropdowns and tooltips through what a user does: presses, the
 * back button, screen reader actions and time passing. Most tests render inside `WithPopups`, as
 * the layers are drawn through a portal. Native parts are replaced where a result depends on them:
 * the keyboard is spied on, positions are made up and timers are moved by hand.
 */
import {act, fireEvent, render, screen} from '@testing-library/react-native'
import {type ReactNode, useState} from 'react'
import {DeviceEventEmitter, Keyboard, View} from 'react-native'
import {isLeftOver} from '@/util/second-tap'
import {Dropdown} from '../controls/dropdown'
import {useMenu} from '../floating-menu/use-menu'
import {WithPopups} from '../testing'
import {Text} from '../text/text'
import {Overlay} from './overlay'
import {usePopup, usePopup2} from './use-popup'
import {WithTooltip} from './with-tooltip'

/**
 * The hook test below does without this, since its owner draws the popup as a plain child.
 */
const renderInApp = (element: ReactNode) => render(<WithPopups>{element}</WithPopups>)

test('a sheet takes the keyboard away, and is left by a tap beside it, by a screen reader or by the back button', () => {
  const dismiss = jest.spyOn(Keyboard, 'dismiss')
  // This only counts and hides nothing, so the sheet stays open after each way out and one render
  // serves all three. The count goes from 0 for a press on the content to 1, 2 and 3.
  const onHidden = jest.fn()
  renderInApp(
    <Overlay onHidden={onHidden}>
      <Text type="Body">content</Text>
    </Overlay>
  )
  expect(dismiss).toHaveBeenCalledTimes(1)
  fireEvent.press(screen.getByText('content'))
  expect(onHidden).not.toHaveBeenCalled()
  fireEvent.press(screen.getByRole('button', {name: 'Dismiss'}))
  expect(onHidden).toHaveBeenCalledTimes(1)
  fireEvent(screen.getByRole('button', {name: 'Dismiss'}), 'accessibilityAction')
  expect(onHidden).toHaveBeenCalledTimes(2)
  DeviceEventEmitter.emit('hardwareBackPress')
  expect(onHidden).toHaveBeenCalledTimes(3)
})

// The hooks differ only while the popup is open: when the count goes from 1 to 2, one still shows
// 1 and the other shows 2. Opened again, both show 2.
test.each([
  ['usePopup keeps what it opened with', usePopup, 'popup of 1'],
  ['usePopup2 follows its owner', usePopup2, 'popup of 2'],
])('%s', (_, usePopupHook, expected) => {
  const Owner = () => {
    const [count, setCount] = useState(1)
    const {popup, toggleShowingPopup} = usePopupHook(() => <Text type="Body">{`popup of ${count}`}</Text>)
    return (
      <>
        <Text type="Body" onClick={toggleShowingPopup}>
          toggle
        </Text>
        <Text type="Body" onClick={() => setCount(count + 1)}>
          count
        </Text>
        {popup}
      </>
    )
  }
  render(<Owner />)
  const press = (name: string) => fireEvent.press(screen.getByText(name))
  expect(screen.queryByText(/popup/)).toBeNull()
  press('toggle')
  expect(screen.getByText('popup of 1')).toBeOnTheScreen()
  press('count')
  expect(screen.getByText(expected)).toBeOnTheScreen()
  press('toggle')
  expect(screen.queryByText(/popup/)).toBeNull()
  press('toggle')
  expect(screen.getByText('popup of 2')).toBeOnTheScreen()
})

const Menu = () => {
  const {popup, toggleShowingPopup} = useMenu(() => ({items: [{onClick: () => {}, title: 'choice'}]}))
  return (
    <>
      <Text type="Body" onClick={toggleShowingPopup}>
        opener
      </Text>
      {popup}
    </>
  )
}

const choices = [
  <Text key="choice" type="Body">
    choice
  </Text>,
]

test.each([
  ['menu', <Menu key="menu" />],
  ['dropdown', <Dropdown key="dropdown" items={choices} selected={<Text type="Body">opener</Text>} />],
])('a %s takes no slow second tap for a choice, and stays closed if it is told twice', (_, element) => {
  const place = {x: 200, y: 700}
  renderInApp(element)
  // Called for its effect: it records the first tap, which the later call is compared with.
  isLeftOver({...place, at: 1000, target: 'opener'})
  fireEvent.press(screen.getByText('opener'))
  expect(screen.getByText('choice')).toBeOnTheScreen()
  // 600 ms later, at the same place but on another target, the tap must still count as left over
  // from the one that opened the list.
  expect(isLeftOver({...place, at: 1600, target: 'choice'})).toBe(true)
  // Both events come within one `act`, so the second may arrive before the closed state is drawn.
  // A close that merely toggled would open the list again.
  act(() => {
    DeviceEventEmitter.emit('hardwareBackPress')
    DeviceEventEmitter.emit('hardwareBackPress')
  })
  expect(screen.queryByText('choice')).toBeNull()
})

test('a popup that closes leaves what another one holds', () => {
  // Defined once for the whole test, so that a rerender meets the same component type and doesn't
  // reset the count by itself.
  const Counter = () => {
    const [count, setCount] = useState(0)
    return <Text type="Body" onClick={() => setCount(count + 1)}>{`pressed ${count}`}</Text>
  }
  // When `both` turns false, the second overlay keeps its place among the children, so React
  // itself has no reason to mount it anew.
  const Owner = ({both}: {both: boolean}) => (
    <WithPopups>
      {both && <Overlay />}
      <Overlay>
        <Counter />
      </Overlay>
    </WithPopups>
  )
  const {rerender} = render(<Owner both />)
  fireEvent.press(screen.getByText('pressed 0'))
  rerender(<Owner both={false} />)
  // A counter that had been mounted again would be back at 0.
  expect(screen.getByText('pressed 1')).toBeOnTheScreen()
  expect(screen.getAllByRole('button', {name: 'Dismiss'})).toHaveLength(1)
})

// In a window of 750 by 1334.
test.each([
  ['above', {height: 40, width: 100, x: 300, y: 500}, undefined, {translateX: 250, translateY: 470}],
  ['below', {height: 40, width: 100, x: 300, y: 500}, 'bottom center', {translateX: 250, translateY: 540}],
  ['in a corner', {height: 40, width: 100, x: 650, y: 0}, undefined, {translateX: 550, translateY: 0}],
  [
    'in the other corner',
    {height: 40, width: 100, x: 0, y: 1300},
    'bottom center',
    {translateX: 0, translateY: 1304},
  ],
] as const)('a tooltip %s stays in the window, for three seconds', (_, control, position, place) => {
  // The bubble is 200 by 30 and centred on the control: 300 + 50 - 100 = 250, with its top at 500
  // - 30 = 470 above or 500 + 40 = 540 below. In the corners the results are held within the
  // window: 600 becomes 750 - 200 = 550, -30 and -50 become 0, and 1340 becomes 1334 - 30 = 1304.
  jest.useFakeTimers()
  jest
    .spyOn(View.prototype, 'measureInWindow')
    .mockImplementation(tell => tell(control.x, control.y, control.width, control.height))
  renderInApp(
    <WithTooltip showOnPressMobile position={position} tooltip="why">
      <Text type="Body">control</Text>
    </WithTooltip>
  )
  fireEvent.press(screen.getByText('control'))
  const bubble = screen.getByRole('tooltip', {name: 'why'})
  // Tests do no real layout, so the bubble's size has to be reported by hand before its place can
  // be checked.
  fireEvent(bubble, 'layout', {nativeEvent: {layout: {height: 30, width: 200}}})
  expect(bubble).toHaveStyle({transform: [{translateX: place.translateX}, {translateY: place.translateY}]})
  // The second press comes after two seconds and the tooltip must be gone one second later, so
  // that press may not start the three seconds anew.
  act(() => jest.advanceTimersByTime(2000))
  fireEvent.press(screen.getByText('control'))
  act(() => jest.advanceTimersByTime(1000))
  expect(screen.queryByText('why')).toBeNull()
})
