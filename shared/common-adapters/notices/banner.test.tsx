/*
 * Runs a table of contents through the paragraph, comparing first the whole text and then how each
 * segment looks and answers to a press. A second test covers the close button of the banner.
 */
import {fireEvent, render, screen} from '@testing-library/react-native'
import {StyleSheet, Text} from 'react-native'
import {Banner, BannerParagraph} from './banner'

const link = (text: string) => ({onClick: jest.fn(), text})

test.each([
  ['One text', 'One text'],
  [['Your location is protected. ', link('Learn more')], 'Your location is protected._Learn more'],
  [['A', link(' Open conflicted copy '), 'B'], 'A_Open conflicted copy_B'],
  [['A', ' ', 'B'], 'A_B'],
  [[null, '', 'A', false, undefined], 'A'],
  [[], ''],
] as const)('%j', (content, shown) => {
  render(<BannerParagraph bannerColor="blue" content={content} />)
  // An underscore in the table stands for a no-break space. The normalizer returns the text
  // untouched, because the default one would turn such spaces into plain ones.
  expect(screen.root).toHaveTextContent(shown.replaceAll('_', '\u00a0'), {normalizer: text => text})
  for (const segment of [content].flat()) {
    // These have no words to look up: a lone space leaves just a no-break space, the others
    // nothing.
    if (!segment || segment === ' ') continue
    const {onClick, text} = typeof segment === 'string' ? {text: segment} : segment
    const words = screen.getByText(text.trim())
    fireEvent.press(words)
    if (onClick) expect(onClick).toHaveBeenCalledTimes(1)
    // For plain text `onClick` is undefined, so this also demands that it has no underline.
    expect(StyleSheet.flatten(words.props.style).textDecorationLine).toBe(onClick && 'underline')
  }
})

test('a banner can be closed only where its owner can close it', () => {
  const onClose = jest.fn()
  render(<Banner color="red">Gone wrong</Banner>)
  screen.getByText('Gone wrong')
  expect(screen.queryByRole('button')).toBeNull()
  render(
    <Banner color="red" onClose={onClose}>
      <Text>Gone wrong</Text>
    </Banner>
  )
  fireEvent.press(screen.getByRole('button', {name: 'Close'}))
  expect(onClose).toHaveBeenCalledTimes(1)
})
