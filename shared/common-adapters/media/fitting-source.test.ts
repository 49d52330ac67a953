import {PixelRatio} from 'react-native'
import {fittingSource} from './fitting-source.web'

const sizes = [32, 64, 96].map(width => ({height: width, uri: `https://example.org/${width}`, width}))

test.each([
  [1, 32],
  [1.5, 64],
  [2, 64],
  [3, 96],
  [4, 96],
])('at %s pixels a point the browser takes the picture of %s', (ratio, width) => {
  jest.spyOn(PixelRatio, 'get').mockReturnValue(ratio)
  expect(fittingSource(sizes)).toEqual({uri: `https://example.org/${width}`})
})
