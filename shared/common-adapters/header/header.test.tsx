/*
 * Draws the header inside a new store and a popup layer, so that a menu it opens is found by the
 * same screen queries. Props go in through `draw`, and the cases then look at which texts and
 * labels came out and which handlers a press reached.
 */
import {fireEvent, render, screen} from '@testing-library/react-native'
import type {ComponentProps} from 'react'
import {Provider} from 'react-redux'
import {makeStore} from '@/app/store'
import {WithPopups} from '../testing'
import {HeaderHocHeader} from '.'
import {HeaderLeftBlank} from './left-buttons'

const draw = (props: ComponentProps<typeof HeaderHocHeader>) =>
  render(
    <Provider store={makeStore().store}>
      <WithPopups>
        <HeaderHocHeader {...props} />
      </WithPopups>
    </Provider>
  )

const action = (label: string, onPress = jest.fn()) => ({label, onPress})

test('what doesn’t fit into the header is in its menu', () => {
  const fourth = jest.fn()
  // The undefined entry is dropped, which leaves four actions for three places: "One" and "Two"
  // stay, "Three" and "Four" go behind "More".
  draw({rightActions: [action('One'), undefined, action('Two'), action('Three'), action('Four', fourth)]})
  screen.getByText('Two')
  expect(screen.queryByText('Three')).toBeNull()
  fireEvent.press(screen.getByLabelText('More'))
  screen.getByText('Three')
  fireEvent.press(screen.getByText('Four'))
  expect(fourth).toHaveBeenCalledTimes(1)
  // Choosing an item also closes the menu, so its other entries are gone.
  expect(screen.queryByText('Three')).toBeNull()
})

test.each<[string, ComponentProps<typeof HeaderHocHeader>, string | undefined]>([
  ['"Cancel" without a text of its own', {customCancelText: '', onCancel: jest.fn()}, 'Cancel'],
  ['its own text', {leftActionText: 'Close', onCancel: jest.fn()}, 'Close'],
  ['an arrow', {onBack: jest.fn()}, 'Back'],
  ['an arrow that needs no handler', {leftAction: 'back'}, 'Back'],
  ['nothing to cancel', {leftAction: 'cancel'}, undefined],
])('the left side shows %s', (_what, props, name) => {
  draw({...props, title: 'Title'})
  const shown = screen.queryByText(/Cancel|Close/) ?? screen.queryByLabelText('Back')
  // With no expected name, neither a cancel text nor the arrow may be there.
  if (name === undefined) expect(shown).toBeNull()
  else expect(shown).toBe(screen.queryByText(name) ?? screen.getByLabelText(name))
})

test('three actions all have their place, and a link that says "Cancel" cancels', () => {
  const onCancel = jest.fn()
  // Both handlers are given and `leftAction` is not, so the default is "cancel" and `onCancel`
  // goes before `onBack`.
  draw({onBack: jest.fn(), onCancel, rightActions: [action('One'), action('Two'), action('Three')]})
  screen.getByText('Three')
  expect(screen.queryByLabelText('More')).toBeNull()
  fireEvent.press(screen.getByText('Cancel'))
  expect(onCancel).toHaveBeenCalledTimes(1)
})

test('the room of a missing arrow is no button', () => {
  render(<HeaderLeftBlank />)
  expect(screen.queryByRole('button')).toBeNull()
})
