/*
 * Checks `Text` from outside: the style that each type ends up with, where a press or a long press
 * goes, and that a text isn't drawn again without need. Alerts, the clipboard and the opening of
 * addresses are mocked, so the tests read what would have been shown, copied or opened from the
 * recorded calls.
 */
import {fireEvent, render, screen} from '@testing-library/react-native'
import * as Clipboard from 'expo-clipboard'
import {Profiler, useState} from 'react'
import {Alert, Linking} from 'react-native'
import {colors, globalStyles} from '@/styles'
import {Text} from './text'
import type {TextType} from './text-types'

jest.mock('expo-clipboard')
const alert = jest.spyOn(Alert, 'alert').mockImplementation()
const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true)
// This forgets the recorded calls but keeps the mocked behaviour set up above, which is set only
// once.
beforeEach(() => jest.clearAllMocks())

// A line height is the font size plus 4, so 15 gives 19 and 20 gives 24, while `Terminal` names
// its own 20. Of the negative texts only the link is underlined.
test.each<[TextType, boolean, object]>([
  ['BodySmall', false, {color: colors.black_50, fontSize: 15, lineHeight: 19, ...globalStyles.fontRegular}],
  ['HeaderItalic', false, {fontSize: 20, fontStyle: 'italic', lineHeight: 24, ...globalStyles.fontBold}],
  ['Terminal', false, {color: colors.blueLighter, lineHeight: 20, ...globalStyles.fontTerminal}],
  ['BodyPrimaryLink', false, {color: colors.blueDark, textDecorationLine: undefined}],
  ['BodyPrimaryLink', true, {color: colors.white, textDecorationLine: 'underline'}],
  ['Body', true, {color: colors.white, textDecorationLine: undefined}],
])('%s, negative: %s', (type, negative, style) => {
  render(
    <Text negative={negative} type={type}>
      Hello
    </Text>
  )
  expect(screen.getByText('Hello')).toHaveStyle(style)
})

test('a press goes to the handler, else to the address; a selectable text keeps it', () => {
  const onClick = jest.fn()
  const onRow = jest.fn()
  render(
    <Text type="Body" onClick={onRow}>
      <Text type="Body" onClick={onClick} onClickURL="https://example.org/1">
        both
      </Text>
      <Text type="Body" onClickURL="https://example.org/2">
        address
      </Text>
      <Text selectable type="Body">
        selectable
      </Text>
      <Text type="Body">plain</Text>
    </Text>
  )
  fireEvent.press(screen.getByText('both'))
  expect(onClick).toHaveBeenCalledTimes(1)
  fireEvent.press(screen.getByText('address'))
  // One call in all: the press on the text that has both a handler and an address opened nothing.
  expect(open.mock.calls).toEqual([['https://example.org/2']])
  fireEvent.press(screen.getByText('selectable'))
  // None of the three presses so far has reached the outer text, not even that on the selectable
  // one, which has no handler itself.
  expect(onRow).not.toHaveBeenCalled()
  fireEvent.press(screen.getByText('plain'))
  expect(onRow).toHaveBeenCalledTimes(1)
})

test('a long press on a link offers to open or copy it', () => {
  const url = 'https://example.org/a?b=c'
  render(
    <Text type="Body" onLongPressURL={url}>
      link
    </Text>
  )
  fireEvent(screen.getByText('link'), 'longPress')
  // Without an alert all three are undefined, and the comparison below fails instead of this line.
  const [title, message, buttons] = alert.mock.lastCall ?? []
  expect([title, message, buttons?.map(button => button.text)]).toEqual([
    '',
    url,
    ['Cancel', 'Open Link', 'Copy Link'],
  ])
  buttons?.[1]?.onPress?.()
  expect(open).toHaveBeenCalledWith(url)
  buttons?.[2]?.onPress?.()
  expect(Clipboard.setStringAsync).toHaveBeenCalledWith(url)
})

test('a text is not drawn again with its surroundings', () => {
  const onRender = jest.fn()
  const Row = () => {
    const [count, setCount] = useState(0)
    return (
      <>
        <Text type="Body" onClick={() => setCount(count + 1)}>
          {`Pressed ${count}`}
        </Text>
        <Profiler id="same" onRender={onRender}>
          <Text style={{marginTop: 1}} type="Body">
            same
          </Text>
        </Profiler>
      </>
    )
  }
  render(<Row />)
  fireEvent.press(screen.getByText('Pressed 0'))
  // This proves that `Row` was drawn again; otherwise the count below would mean nothing.
  expect(screen.getByText('Pressed 1')).toBeOnTheScreen()
  // The one call is that of the first drawing.
  expect(onRender).toHaveBeenCalledTimes(1)
})
