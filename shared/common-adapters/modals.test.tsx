/*
 * Checks when a confirmation passes a press on to its owner, and which presses close a dialog.
 * Waiting is brought about in two ways, through the `waiting` prop and through counts in the
 * store.
 */
import {act, fireEvent, render, screen} from '@testing-library/react-native'
import {Provider} from 'react-redux'
import {makeStore} from '@/app/store'
import {createDecrementWaiting, createIncrementWaiting} from '@/constants/actions/waiting'
import {ConfirmModal} from './confirm-modal'
import {PopupDialog} from './popup-dialog'
import {Text} from './text'

const confirm = () => screen.getByRole('button', {name: 'Confirm'})

test('a confirmation can be tried again after a failure', () => {
  const onConfirm = jest.fn()
  const {store} = makeStore()
  const modal = (props: {error?: string; waiting?: boolean}) => (
    <Provider store={store}>
      <ConfirmModal prompt="Remove carol?" onConfirm={onConfirm} {...props} />
    </Provider>
  )
  // One tree is rerendered through idle, waiting and failed, so whatever state the modal holds is
  // carried along as it would be on a screen.
  const {rerender} = render(modal({}))
  fireEvent.press(confirm())
  rerender(modal({waiting: true}))
  fireEvent.press(confirm())
  expect(onConfirm).toHaveBeenCalledTimes(1)
  rerender(modal({error: 'You are offline.'}))
  expect(screen.getByText('You are offline.')).toBeOnTheScreen()
  fireEvent.press(confirm())
  expect(onConfirm).toHaveBeenCalledTimes(2)
})

test('a confirmation waits with its calls', () => {
  const {store} = makeStore()
  render(
    <Provider store={store}>
      <ConfirmModal waitingKey={['one', 'other']} onConfirm={() => {}} />
    </Provider>
  )
  // Both keys belong to the modal but only one is counted up; bringing that one back down has to
  // free the button.
  act(() => store.dispatch(createIncrementWaiting({key: 'other'})))
  expect(confirm()).toBeBusy()
  act(() => store.dispatch(createDecrementWaiting({key: 'other'})))
  expect(confirm()).not.toBeBusy()
})

test('a dialog is closed by a tap beside its card', () => {
  const onClose = jest.fn()
  render(
    <PopupDialog onClose={onClose}>
      <Text type="Body">card</Text>
    </PopupDialog>
  )
  // `fireEvent` climbs through the parents until it finds a handler. A card placed inside the
  // element that dismisses would therefore call `onClose` here.
  fireEvent.press(screen.getByText('card'))
  expect(onClose).not.toHaveBeenCalled()
  fireEvent.press(screen.getByRole('button', {name: 'Dismiss'}))
  expect(onClose).toHaveBeenCalledTimes(1)
})
