/*
 * Counts the native commands that `focusField` causes, both at once and after its three animation
 * frames. Fake timers hold the frames back until the test lets them run.
 */
import {render} from '@testing-library/react-native'
import {createRef} from 'react'
import {TextInput, UIManager} from 'react-native'
import {focusField} from './focus-field'

// The usual stand-in doesn't know which field has the focus.
jest.unmock('react-native/Libraries/Components/TextInput/TextInput')

test('the phone is asked for the keyboard once its menu has gone, and when the field has the focus already', () => {
  jest.useFakeTimers()
  const field = createRef<TextInput>()
  render(<TextInput ref={field} />)
  // Goes through `TextInput.State`, which remembers the focused field and sends nothing for one
  // that has the focus already.
  if (field.current) field.current.focus = () => TextInput.State.focusTextInput(field.current ?? undefined)
  const command = jest.spyOn(UIManager, 'dispatchViewManagerCommand')
  // `splice(0)` empties the record, so each reading holds only what came since the last.
  const commands = () => command.mock.calls.splice(0).map(([, name]) => name)
  const asked = (meanwhile?: () => void) => {
    focusField(field)
    meanwhile?.()
    const early = commands()
    jest.runAllTimers()
    return [early, commands()]
  }
  expect(asked()).toEqual([['focus'], ['focus']])
  expect(asked()).toEqual([[], ['focus']])
  // Blurred before the frames run, the field fails the `isFocused` check and no late command
  // follows.
  expect(asked(() => TextInput.State.blurTextInput(field.current ?? undefined))).toEqual([['blur'], []])
})
