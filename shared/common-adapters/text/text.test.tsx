/*
 * Renders `Text` and `ErrorLine` with Testing Library and checks what reaches the screen: resolved
 * styles, legibility in both palettes, where presses and long presses go, accessibility roles, and
 * how often a text renders. Alerts, address opening and the clipboard are replaced by mocks shared
 * by the whole file, so their recorded calls are wiped before each test. The contrast check skips
 * rendering and works on `metaData` and `styleOf` directly, with `channels` feeding `contrast`.
 */
import {fireEvent, render, screen} from '@testing-library/react-native'
import * as Clipboard from 'expo-clipboard'
import {Profiler, useState} from 'react'
import {Alert, Linking, processColor} from 'react-native'
import {colors, darkColors, globalStyles} from '@/styles'
import {ErrorLine} from '../notices/error-text'
import {Text} from './text'
import {metaData, styleOf, type TextType} from './text-types'

jest.mock('expo-clipboard')
const alert = jest.spyOn(Alert, 'alert').mockImplementation()
const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true)
// Clearing forgets recorded calls but keeps the mocked implementations, so the spies above still
// hold back the real alert and the real opening of an address.
beforeEach(() => jest.clearAllMocks())

// Only the listed properties are compared. The rows pair a link with a plain text: on a negative
// ground both turn white, but only the type whose meta is a link gains the underline.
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

const channels = (color: unknown) => {
  const argb = Number(processColor(String(color)))
  // Yields alpha, red, green and blue, each from 0 to 1: opaque red, 0xffff0000, becomes [1, 1, 0,
  // 0]. The unsigned shift also copes with a colour number that is negative.
  return [24, 16, 8, 0].map(shift => ((argb >>> shift) & 255) / 255)
}

/** How much brighter one is than the other, from 1 to 21. */
const contrast = (text: unknown, page: string) => {
  const [alpha = 1, ...ink] = channels(text)
  const [, ...paper] = channels(page)
  // Relative luminance as in WCAG, with its 0.05 already added: white gives 1.05 and black 0.05,
  // hence the greatest ratio of 21.
  const brightness = (parts: ReadonlyArray<number>) => {
    const [red = 0, green = 0, blue = 0] = parts.map(part =>
      part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4
    )
    return 0.2126 * red + 0.7152 * green + 0.0722 * blue + 0.05
  }
  // A translucent text is blended with the page before it is measured. Black at half alpha on
  // white gives 0.5 per channel, a brightness of about 0.264, and so a contrast near 4.0 instead
  // of 21.
  const seen = ink.map((part, index) => part * alpha + (paper[index] ?? 0) * (1 - alpha))
  // Sorting puts the darker one first, so the ratio is at least 1 whether the text is light on
  // dark or dark on light.
  const [dark = 1, light = 1] = [brightness(seen), brightness(paper)].sort((a, b) => a - b)
  return light / dark
}

test.each([
  ['light', colors, 3.3],
  ['dark', darkColors, 4.5],
])('every text can be read on a %s page', (_, palette, least) => {
  // Gathers the failing entries instead of asserting one by one, so a failure names each type that
  // is too faint.
  const faint = Object.entries(metaData)
    // They stand on a ground of their own.
    .filter(([type]) => !type.startsWith('Terminal'))
    .filter(([, meta]) => contrast(styleOf(meta, palette).color, palette.white) < least)
  expect(faint).toEqual([])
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
  // The list holds just the second address: the press on "both" went to its handler and did not
  // open its own address as well.
  expect(open.mock.calls).toEqual([['https://example.org/2']])
  // This text has no handler of its own, but `Text` gives it an empty one, which ends the press
  // there. The plain text has none, so its press climbs to the outer text.
  fireEvent.press(screen.getByText('selectable'))
  expect(onRow).not.toHaveBeenCalled()
  fireEvent.press(screen.getByText('plain'))
  expect(onRow).toHaveBeenCalledTimes(1)
})

test('an error beside a control is spoken, and what can be pressed in one is no alert', () => {
  render(
    <>
      <ErrorLine error="Not now." />
      <Text type="BodySmallError" onClick={() => {}}>
        Retry
      </Text>
    </>
  )
  // React Native knows `aria-live` of views only.
  expect(screen.getByRole('alert')).toHaveProp('accessibilityLiveRegion', 'polite')
  expect(screen.getByText('Retry')).not.toHaveProp('role', 'alert')
})

test('a long press on a link offers to open or copy it', () => {
  const url = 'https://example.org/a?b=c'
  render(
    <Text type="Body" onLongPressURL={url}>
      link
    </Text>
  )
  fireEvent(screen.getByText('link'), 'longPress')
  const [title, message, buttons] = alert.mock.lastCall ?? []
  expect([title, message, buttons?.map(button => button.text)]).toEqual([
    '',
    expect.stringContaining(url),
    ['Cancel', 'Open Link', 'Copy Link'],
  ])
  // The positions rely on the order of labels checked just above: 1 opens and 2 copies.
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
  expect(screen.getByText('Pressed 1')).toBeOnTheScreen()
  // The one call is the mount. A second would mean that the press, which changes only the state of
  // `Row`, had rendered the unchanged text again.
  expect(onRender).toHaveBeenCalledTimes(1)
})
