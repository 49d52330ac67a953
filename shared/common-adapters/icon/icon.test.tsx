/*
 * Covers drawing an icon as a glyph or a picture, and choosing among pictures of several widths.
 * The first cases render `Icon` and look at its style, its presses and the file it shows; the last
 * ones call the two picture set functions directly.
 */
import {fireEvent, render, screen} from '@testing-library/react-native'
import logger from '@/engine/logger'
import {colors, DarkModeContext, globalMargins} from '@/styles'
import {Icon, type IconType} from '.'
import {isValidIconType} from './meta'
import {iconTypeToImgSet, urlsToImgSet} from './picture-sets'

const drawn = () => screen.toJSON()

// From weakest to strongest, the size comes from the default of 20, `sizeType`, `fontSize` and
// `style`. The last row has a padding but no `onClick`, and the padding isn't applied.
test.each([
  [{type: 'iconfont-add'}, {color: colors.black_50, fontFamily: 'zn', fontSize: 20}],
  [{sizeType: 'Big', type: 'iconfont-add'}, {fontSize: 32}],
  [{fontSize: 12, sizeType: 'Big', type: 'iconfont-add'}, {fontSize: 12}],
  [
    {fontSize: 12, style: {color: 'red', fontSize: 14}, type: 'iconfont-add'},
    {color: 'red', fontSize: 14},
  ],
  [{type: 'iconfont-close'}, {color: colors.black_20}],
  [{color: 'green', type: 'iconfont-close'}, {color: 'green'}],
  [{padding: 'tiny', type: 'iconfont-add'}, {padding: undefined}],
] as const)('%j', (props, style) => {
  render(<Icon {...props} />)
  expect(screen.root).toHaveStyle(style)
})

test('a press calls once, on the glyph as on the room around it', () => {
  const onClick = jest.fn()
  render(<Icon hint="Close" padding="tiny" style={{margin: 3}} type="iconfont-close" onClick={onClick} />)
  const button = screen.getByRole('button', {name: 'Close'})
  expect(button).toHaveStyle({margin: 3, padding: globalMargins.tiny})
  fireEvent.press(button)
  // The code point of `close`. The query includes hidden elements because the glyph inside a
  // labelled button may be hidden from screen readers.
  fireEvent.press(screen.getByText('\ue912', {includeHiddenElements: true}))
  expect(onClick).toHaveBeenCalledTimes(2)
})

test('without a box the glyph takes the press and the style itself', () => {
  const onClick = jest.fn()
  render(<Icon noContainer style={{margin: 3}} type="iconfont-caret-down" onClick={onClick} />)
  // Without a hint the label comes from the type's own name.
  fireEvent.press(screen.getByLabelText('caret down'))
  expect(onClick).toHaveBeenCalledTimes(1)
  expect(screen.root).toHaveStyle({fontFamily: 'zn', margin: 3})
})

// The theme swaps in a twin where there is one. A dark name stays dark in the light theme, and
// `computer-32` has no twin, so it stays the same in both.
test.each([
  ['icon-folder-16', true, 'icon-dark-folder-16.png'],
  ['icon-folder-16', false, 'icon-folder-16.png'],
  ['icon-dark-folder-16', false, 'icon-dark-folder-16.png'],
  ['icon-computer-32', true, 'icon-computer-32.png'],
] as const)('%s, dark theme: %s', (type, dark, file) => {
  render(
    <DarkModeContext value={dark}>
      <Icon type={type} />
    </DarkModeContext>
  )
  expect(JSON.stringify(drawn())).toContain(`/${file}`)
})

test('a name that is no icon draws nothing and is logged', () => {
  const warn = jest.spyOn(logger, 'warn').mockImplementation()
  // Backgrounds run from 1 to 10, so this composes a name that the catalogue lacks.
  const composed = 'icon-computer-background-11-32'
  render(<Icon type={isValidIconType(composed) ? composed : ('' as IconType)} onClick={() => {}} />)
  expect(drawn()).toBeNull()
  expect(warn.mock.calls).toEqual([['Null iconType passed']])
})

const all = {192: 'small', 256: 'middle', 960: 'big'}

// Each expected pair is a width, at one, two and three times the size, and the address chosen for
// it. At 128 the first width takes 256 although 192 would cover it, so the choice isn't simply the
// smallest that is wide enough. Null means that no set could be made, as for 128 with only 192 at
// hand.
test.each<[Record<number, string>, number, ReadonlyArray<[number, string]> | null]>([
  [
    all,
    32,
    [
      [32, 'small'],
      [64, 'small'],
      [96, 'small'],
    ],
  ],
  [
    all,
    128,
    [
      [128, 'middle'],
      [256, 'middle'],
      [384, 'big'],
    ],
  ],
  [
    all,
    24,
    [
      [24, 'small'],
      [48, 'small'],
      [72, 'small'],
    ],
  ],
  [
    all,
    200,
    [
      [200, 'middle'],
      [400, 'big'],
      [600, 'big'],
    ],
  ],
  [{192: 'small'}, 128, null],
  [{}, 32, null],
])('of the addresses %j a picture of %s takes', (urls, size, sources) => {
  expect(urlsToImgSet(urls, size)).toEqual(
    sources?.map(([width, uri]) => ({height: width, uri, width})) ?? null
  )
})

test('a placeholder is the one for two pixels a point', () => {
  const icons: Record<number, IconType> = {
    192: 'icon-placeholder-avatar-192',
    256: 'icon-placeholder-avatar-256',
    960: 'icon-placeholder-avatar-960',
  }
  // 64 points at two pixels each are 128 pixels, for which the 256 picture is expected, as in the
  // table above.
  expect(JSON.stringify(iconTypeToImgSet(icons, 64))).toContain('icon-placeholder-avatar-256.png')
  expect(iconTypeToImgSet({}, 64)).toBeNull()
})
