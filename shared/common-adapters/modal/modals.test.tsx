/*
 * Checks the confirmation and the shared header through what a user can see and press. The
 * confirmations are rendered under a store provider because their waiting keys are looked up in
 * the store. Progress is played either by rerendering with other props or by dispatching counts
 * for a key.
 */
import {act, fireEvent, render, screen} from '@testing-library/react-native'
import {Provider} from 'react-redux'
import {makeStore} from '@/app/store'
import {createDecrementWaiting, createIncrementWaiting} from '@/constants/actions/waiting'
import {HeaderHocHeader} from '../header'
import {WithPopups} from '../testing'
import {ConfirmModal} from './confirm-modal'

/**
 * Looks the button up anew on each call, so that a test gets it as the latest render left it.
 */
const confirm = () => screen.getByRole('button', {name: 'Confirm'})

test('a confirmation can be tried again after a failure', () => {
  const onConfirm = jest.fn()
  const {store} = makeStore()
  const modal = (props: {error?: string; waiting?: boolean}) => (
    <Provider store={store}>
      <ConfirmModal prompt="Remove carol?" onConfirm={onConfirm} {...props} />
    </Provider>
  )
  const {rerender} = render(modal({}))
  fireEvent.press(confirm())
  // The press that follows must be swallowed: the count stays at 1 here, and gets to 2 only when
  // the error has replaced the waiting.
  rerender(modal({waiting: true}))
  fireEvent.press(confirm())
  expect(onConfirm).toHaveBeenCalledTimes(1)
  rerender(modal({error: 'You are offline.'}))
  expect(screen.getByText('You are offline.')).toBeOnTheScreen()
  fireEvent.press(confirm())
  expect(onConfirm).toHaveBeenCalledTimes(2)
})

test('a confirmation waits with its calls, and what they go by stays as it is', () => {
  const {store} = makeStore()
  render(
    <Provider store={store}>
      <ConfirmModal consequences={['It is gone']} waitingKey={['one', 'other']} onConfirm={() => {}} />
    </Provider>
  )
  const consequence = screen.getByRole('switch', {name: 'It is gone'})
  fireEvent.press(consequence)
  // Only the second key is counted up, which shows that one running call among several is enough
  // to make the button busy.
  act(() => store.dispatch(createIncrementWaiting({key: 'other'})))
  expect(confirm()).toBeBusy()
  // The first press ticked the box and this one would untick it, but the body takes no pointer
  // events while a call runs.
  fireEvent.press(consequence)
  expect(consequence).toBeChecked()
  act(() => store.dispatch(createDecrementWaiting({key: 'other'})))
  expect(confirm()).not.toBeBusy()
})

test('a header that can cancel and go back offers to cancel', () => {
  const [onBack, onCancel] = [jest.fn(), jest.fn()]
  render(<HeaderHocHeader onBack={onBack} onCancel={onCancel} />)
  fireEvent.press(screen.getByText('Cancel'))
  // The calls are compared as a pair, so the test also fails if one press does both.
  expect([onBack.mock.calls.length, onCancel.mock.calls.length]).toEqual([0, 1])
})

test('a header folds the actions that it has no room for into a menu', () => {
  const onPress = jest.fn()
  // All four share one mock and pass their label, so its calls tell which action ran.
  const actions = ['Search', 'Add', 'Share', 'Delete'].map(label => ({label, onPress: () => onPress(label)}))
  render(
    <WithPopups>
      <HeaderHocHeader rightActions={actions} />
    </WithPopups>
  )
  expect(screen.getByText('Add')).toBeOnTheScreen()
  expect(screen.queryByText('Share')).toBeNull()
  fireEvent.press(screen.getByRole('button', {name: 'More'}))
  fireEvent.press(screen.getByText('Delete'))
  expect(onPress.mock.calls).toEqual([['Delete']])
  // Choosing an action also closes the menu: its other entries are gone again.
  expect(screen.queryByText('Share')).toBeNull()
})
