/*
 * Checks who gets a press on a button, which colours it takes, how it guards against a second tap,
 * and when a `WaitingButton` waits. The tests render real components and press them by their text.
 * The second-tap test runs on a mocked clock, and the last one drives the waiting keys through a
 * real store.
 */
import {act, fireEvent, render, screen} from '@testing-library/react-native'
import type {ComponentProps, ReactNode} from 'react'
import {View} from 'react-native'
import {Provider} from 'react-redux'
import {makeStore} from '@/app/store'
import {createDecrementWaiting, createIncrementWaiting} from '@/constants/actions/waiting'
import {colors} from '@/styles'
import {forgetLastTap, isLeftOver} from '@/util/second-tap'
import {ClickableBox} from '../presses/clickable-box'
import {Button} from './button'
import {WaitingButton} from './waiting-button'

// The props are spread last, so `onClick: undefined` takes the handler away. A waiting button can
// still be found by its text, since its label is only made transparent.
test.each([
  ['an enabled button', {}, 'button'],
  ['a disabled button', {disabled: true}, 'row'],
  ['a waiting button', {waiting: true}, 'row'],
  ['a button without a handler', {onClick: undefined}, 'row'],
])('a press on %s goes to one place only', (_, props, expected) => {
  // Both handlers write to one list, so a press that reached the button and the row would fail
  // too.
  const pressed: Array<string> = []
  render(
    <ClickableBox onClick={() => pressed.push('row')}>
      <Button label="Save" onClick={() => pressed.push('button')} {...props} />
    </ClickableBox>
  )
  fireEvent.press(screen.getByText('Save'))
  expect(pressed).toEqual([expected])
})

// The fourth case shows that `backgroundColor` overrules `type`: on yellow, `Danger` gives a white
// button with a brown label and no red.
test.each<[ComponentProps<typeof Button>, string, string]>([
  [{}, colors.blue, colors.whiteOrWhite],
  [{type: 'Dim'}, colors.grey, colors.black],
  [{mode: 'Secondary', type: 'Danger'}, colors.white, colors.redDark],
  [{backgroundColor: 'yellow', type: 'Danger'}, colors.white, colors.brown_75OrYellow],
  [{backgroundColor: 'red', mode: 'Secondary'}, colors.black_20, colors.white],
])('the colours of %j', (props, backgroundColor, color) => {
  render(<Button {...props} icon="iconfont-add" label="Add" onClick={() => {}} />)
  expect(screen.getByRole('button', {name: 'Add'})).toHaveStyle({backgroundColor})
  expect(screen.getByText('Add')).toHaveStyle({color})
})

// The first case unmounts the button. The second keeps its key, so the same button lives on and
// only its wait ends. Either way the cleanup of its effect notes the change.
test.each([
  ['goes with its row', <View key="next" />],
  ['has waited', <Button key="button" label="Let them in" onClick={() => {}} />],
])('a second tap hits nothing else just after a button %s, and a later one does', (_, next) => {
  const now = jest.spyOn(Date, 'now').mockReturnValue(0)
  const place = {x: 200, y: 700}
  forgetLastTap()
  // Called for its effect and not its result: the press below picks this tap up as the last one.
  isLeftOver({...place, at: 0, target: 'button'})
  const {rerender} = render(<Button key="button" label="Let them in" onClick={() => {}} />)
  fireEvent.press(screen.getByText('Let them in'))
  rerender(<Button key="button" waiting label="Let them in" onClick={() => {}} />)
  // It takes no presses meanwhile, so these go to what is behind it.
  isLeftOver({...place, at: 1500, target: 'row'})
  // The change happens at 2000, so the tap at 2300 comes 300 ms after it and is held back, while
  // the one at 2800 comes 800 ms after it and counts.
  now.mockReturnValue(2000)
  rerender(next)
  now.mockReturnValue(2300)
  expect(isLeftOver({...place, at: 2300, target: 'the next button'})).toBe(true)
  now.mockReturnValue(2800)
  expect(isLeftOver({...place, at: 2800, target: 'the next button'})).toBe(false)
  now.mockRestore()
})

// One button is rerendered throughout, so its state and the count of `onClick` calls carry over
// from step to step.
test('a button waits for any of its keys, and without one from the first press on', () => {
  const {store} = makeStore()
  const onClick = jest.fn()
  const wrapper = ({children}: {children: ReactNode}) => <Provider store={store}>{children}</Provider>
  const {rerender} = render(<WaitingButton label="Join" waitingKey={['a', 'b']} onClick={onClick} />, {
    wrapper,
  })
  const button = () => screen.getByRole('button')
  const press = () => fireEvent.press(screen.getByText('Join'))

  // Only `b` is counted up, which is enough for a button that waits for `a` or `b`.
  act(() => void store.dispatch(createIncrementWaiting({key: 'b'})))
  press()
  expect(button()).toBeBusy()
  expect(onClick).not.toHaveBeenCalled()
  // With `onlyDisable` the button is disabled but not busy, and the press is still lost.
  rerender(<WaitingButton onlyDisable label="Join" waitingKey="b" onClick={onClick} />)
  press()
  expect(button()).not.toBeBusy()
  expect(onClick).not.toHaveBeenCalled()
  act(() => void store.dispatch(createDecrementWaiting({key: 'b'})))
  press()
  expect(onClick).toHaveBeenCalledTimes(1)

  // Presses made under a key leave `pressed` false, so the first one here gets through and starts
  // the wait. The second is lost, which makes two calls in all.
  rerender(<WaitingButton label="Join" onClick={onClick} />)
  press()
  press()
  expect(button()).toBeBusy()
  expect(onClick).toHaveBeenCalledTimes(2)
})
