import {render, screen} from '@testing-library/react-native'
import jsQR from 'jsqr'
import {View} from 'react-native'
import {QrImage} from './qr-image'

const margin = 16

/** Paints the views as a screen would, on a white ground, and reads the picture. */
const scan = () => {
  const [frame, ...runs] = screen.UNSAFE_getAllByType(View).map(({props}) => props.style)
  const side = frame.width + 2 * margin
  const pixels = new Uint8ClampedArray(side * side * 4).fill(255)
  for (const {height, left, top, width} of runs)
    for (let y = top; y < top + height; y++) {
      const start = ((y + margin) * side + left + margin) * 4
      pixels.fill(0, start, start + width * 4)
    }
  return {text: jsQR(pixels, side, side)?.data, width: frame.width}
}

test.each([
  [78, 132],
  [79, 148],
])('a phrase of %i bytes is read back from a code that is %i points wide', (length, width) => {
  const text = 'lighthouse '.repeat(9).slice(0, length)
  render(<QrImage code={text} />)
  expect(scan()).toEqual({text, width})
})
