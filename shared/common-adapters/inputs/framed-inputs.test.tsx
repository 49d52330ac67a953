/*
 * Renders the labelled input, the framed one and the search box, and drives them by focus, typing
 * and presses. The checks look at what the screen shows, such as label colours, hints and buttons,
 * and at the calls that reach the owner's handlers. Each test renders its own input, so none
 * depends on another.
 */
import {act, fireEvent, render, screen} from '@testing-library/react-native'
import {createRef} from 'react'
import {colors} from '@/styles'
import {LabeledInput} from './labeled-input'
import {NewInput} from './new-input'
import type {PlainInput} from './plain-input'
import {SearchFilter} from './search-filter'

test('a label makes room for the text, and for the hint of a field in use', () => {
  const ref = createRef<PlainInput>()
  render(<LabeledInput ref={ref} hoverPlaceholder="A short one" placeholder="Team name" />)
  const field = screen.getByLabelText('Team name')
  const label = () => screen.getByText('Team name')
  expect(label()).toHaveStyle({color: colors.black_50, fontSize: 16})
  // While the label stands in the empty field, the hint is held back, or the two would overlap.
  expect(screen.queryByPlaceholderText('A short one')).toBeNull()
  fireEvent(field, 'focus')
  expect(label()).toHaveStyle({color: colors.blueDark, fontSize: 13})
  expect(screen.getByPlaceholderText('A short one')).toBeOnTheScreen()
  fireEvent.changeText(field, 'a')
  fireEvent(field, 'blur')
  // The text alone keeps the label small after the focus has gone; only the colour changes.
  expect(label()).toHaveStyle({color: colors.black, fontSize: 13})
  // Here the text is emptied through the reference instead of by typing. With no `value` given,
  // the label grows again only if this change is reported through `onChangeText` too.
  act(() => ref.current?.transformText(() => ({selection: {end: 0, start: 0}, text: ''}), true))
  expect(label()).toHaveStyle({color: colors.black_50, fontSize: 16})
})

// With `disabled`, the handler from `useFramedInput` returns before it marks the focus or calls
// the owner.
test('a disabled input takes no notice of the focus', () => {
  const onFocus = jest.fn()
  render(<NewInput disabled placeholder="channelname" prefix="#" onFocus={onFocus} />)
  fireEvent(screen.getByPlaceholderText('channelname'), 'focus')
  expect(onFocus).not.toHaveBeenCalled()
})

describe('a search box', () => {
  const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Search'), text)
  // A query gives null for a missing button, so it can also prove absence; `press` throws instead.
  const remove = (name: string) => screen.queryByRole('button', {name})
  const press = (name: string) => fireEvent.press(screen.getByRole('button', {name}))

  test('can be left as long as it is in use', () => {
    const onChange = jest.fn()
    render(<SearchFilter placeholderText="Search" onChange={onChange} />)
    expect(remove('Stop searching')).toBeNull()
    fireEvent(screen.getByLabelText('Search'), 'focus')
    expect(remove('Stop searching')).toBeOnTheScreen()
    // Without the focus, it is the typed text that keeps the box in use, so clearing it takes the
    // last button away.
    fireEvent(screen.getByLabelText('Search'), 'blur')
    type('acme')
    press('Clear')
    expect(onChange.mock.calls).toEqual([['acme'], ['']])
    expect(screen.queryByRole('button')).toBeNull()
  })

  test('leaves it to its owner what cancelling means', () => {
    const onCancel = jest.fn()
    const onChange = jest.fn()
    render(
      <SearchFilter
        showXOverride
        placeholderText="Search"
        value="acme"
        onCancel={onCancel}
        onChange={onChange}
      />
    )
    press('Stop searching')
    expect(onCancel).toHaveBeenCalledTimes(1)
    expect(onChange).not.toHaveBeenCalled()
    // The owner passed `value` and didn't change it, so the text stays although cancelling was
    // asked for.
    expect(screen.getByDisplayValue('acme')).toBeOnTheScreen()
  })

  test('beside "Cancel" the icon only clears', () => {
    const onCancel = jest.fn()
    render(<SearchFilter mobileCancelButton placeholderText="Search" onCancel={onCancel} />)
    fireEvent(screen.getByLabelText('Search'), 'focus')
    // In this mode the focus alone brings up no button; the icon appears with the text.
    expect(screen.queryByRole('button')).toBeNull()
    type('acme')
    press('Clear')
    expect(onCancel).not.toHaveBeenCalled()
    type('acme')
    fireEvent.press(screen.getByText('Cancel'))
    expect(onCancel).toHaveBeenCalledTimes(1)
  })

  // The computed key passes the mock under one name per run, so either handler has to answer the
  // press without the other.
  test.each(['onClick', 'onFocus'])('as a button it calls %s', handler => {
    const onPress = jest.fn()
    render(<SearchFilter dummyInput placeholderText="Search" {...{[handler]: onPress}} />)
    press('Search')
    expect(onPress).toHaveBeenCalledTimes(1)
  })
})
