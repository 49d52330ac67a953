/*
 * Draws the field with a reference and checks both sides of it: the text and selection that it
 * reports, and what the phone's own field is told through `setSelection`. The cases differ in who
 * holds the text, the field itself or an owner that gives `value`, since code may place the
 * selection only by `transformText` in the first case and only by `setSelection` in the second.
 */
import {act, fireEvent, render, screen} from '@testing-library/react-native'
import {Activity, type ComponentProps, createRef} from 'react'
import {TextInput} from 'react-native'
import {PlainInput} from './plain-input'

const select = jest.spyOn(TextInput.prototype, 'setSelection')
beforeEach(() => jest.clearAllMocks())

const draw = (props: ComponentProps<typeof PlainInput> = {}) => {
  // The component offers a new object after each render, so a test asks `input()` anew each time
  // instead of keeping one.
  const ref = createRef<PlainInput>()
  const {rerender} = render(<PlainInput ref={ref} aria-label="field" {...props} />)
  return {
    /** What the reference offers. */
    input: () => {
      if (!ref.current) throw new Error('no reference')
      return ref.current
    },
    redraw: (next: ComponentProps<typeof PlainInput>) =>
      rerender(<PlainInput ref={ref} aria-label="field" {...next} />),
    type: (text: string) => fireEvent.changeText(field(), text),
  }
}

const field = () => screen.getByLabelText('field')
const caret = (offset: number) => ({end: offset, start: offset})

test('code replaces text and selection together', () => {
  const onChangeText = jest.fn()
  const {input, type} = draw({onChangeText})
  type('hi bo')
  // Start lies behind end here, and the two come back in order.
  fireEvent(field(), 'selectionChange', {nativeEvent: {selection: {end: 2, start: 5}}})
  expect(input().getSelection()).toEqual({end: 5, start: 2})

  const complete = jest.fn(() => ({selection: caret(3), text: 'hi @bob, see'}))
  act(() => input().transformText(complete))
  expect(complete).toHaveBeenCalledWith({selection: {end: 5, start: 2}, text: 'hi bo'})
  expect(field()).toHaveProp('value', 'hi @bob, see')
  expect(select).toHaveBeenLastCalledWith(3, 3)
  // The one call is from typing; without `reflectChange` the owner isn't told.
  expect(onChangeText).toHaveBeenCalledTimes(1)

  act(() => input().transformText(() => ({selection: caret(0), text: ''}), true))
  expect(onChangeText).toHaveBeenLastCalledWith('')
  expect([input().value, input().getSelection()]).toEqual(['', caret(0)])
})

test.each([
  [{end: 3, start: 1}, 'selection end=3 must be <= text length=2'],
  [{end: -1, start: -1}, 'selection end=-1 must be >= 0'],
  [{end: 1, start: 2}, 'selection start=2 must be <= selection end=1'],
  [{end: 1, start: -1}, 'selection start=-1 must be >= 0'],
])('refuses the selection %p in "ab"', (selection, message) => {
  const {input, type} = draw()
  type('old')
  expect(() => input().transformText(() => ({selection, text: 'ab'}))).toThrow(message)
  // The check comes before anything is written, so the old text stays.
  expect([input().value, field().props.value]).toEqual(['old', 'old'])
})

test('a text that takes too many bytes is neither shown nor told', () => {
  const onChangeText = jest.fn()
  const {input, type} = draw({maxBytes: 10, onChangeText})
  type('0123456789')
  // Ten characters, but é takes two bytes in UTF-8, which makes 11; the ten bytes above just fit.
  type('012345678é')
  act(() => input().transformText(() => ({selection: caret(0), text: '0123456789ab'}), true))
  expect(field()).toHaveProp('value', '0123456789')
  expect(input().value).toBe('0123456789')
  expect(onChangeText.mock.calls).toEqual([['0123456789']])
})

test('an owner that gives the text sets the selection by itself', () => {
  const {input, redraw, type} = draw({value: ''})
  expect(() => input().transformText(info => info)).toThrow('Use props.value and setSelection instead.')
  redraw({value: 'hello'})
  // Offsets out of range are cut to the five characters of the text, where `transformText` would
  // throw.
  act(() => input().setSelection({end: 9, start: -2}))
  expect(input().getSelection()).toEqual({end: 5, start: 0})
  expect(select).toHaveBeenLastCalledWith(0, 5)
  type('hello!')
  // An empty `value` is still the owner's, and wins over what was typed.
  redraw({value: ''})
  expect(input().value).toBe('')
  redraw({})
  expect(() => input().setSelection(caret(0))).toThrow('Use transformText instead')
})

test('a field that only reacts to a tap', () => {
  const onFocus = jest.fn()
  const {input} = draw({dummyInput: true, onFocus, placeholder: 'Search'})
  fireEvent.press(screen.getByRole('button', {name: 'Search'}))
  input().focus()
  expect(onFocus).toHaveBeenCalledTimes(2)
  expect(field()).toHaveProp('editable', false)
})

test('the cursor stays where the user left it when its screen comes back', () => {
  const ref = createRef<PlainInput>()
  const page = (mode: 'hidden' | 'visible') => (
    <Activity mode={mode}>
      <PlainInput ref={ref} aria-label="field" />
    </Activity>
  )
  render(page('visible'))
  // Leaves a written selection at 0 in the state. Effects run again when the page is visible once
  // more, and the field must then know that it has already applied this one, or the caret would go
  // back from 5 to 0.
  act(() => ref.current?.clear())
  fireEvent.changeText(field(), 'hello')
  fireEvent(field(), 'selectionChange', {nativeEvent: {selection: caret(5)}})
  screen.rerender(page('hidden'))
  screen.rerender(page('visible'))
  expect(ref.current?.getSelection()).toEqual(caret(5))
})
