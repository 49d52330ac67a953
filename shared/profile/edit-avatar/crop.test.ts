/*
 * Checks that zoomOf undoes cropOf: a zoom becomes a report, the report a crop, and the crop a
 * zoom again.
 */
import {reportOf, unzoomed, type Zoom} from '@/common-adapters/media/zoomable/zoom'
import {coverSize, cropOf, zoomOf} from './crop'

const side = 300
const box = {height: side, width: side}

test.each<[string, {height: number; width: number}, Zoom]>([
  ['a wide picture', {height: 1000, width: 2000}, unzoomed],
  ['a wide picture, moved', {height: 1000, width: 2000}, {scale: 1, x: 120, y: 0}],
  ['a high picture, zoomed and moved', {height: 3000, width: 1200}, {scale: 2.5, x: -90, y: 240}],
])('%s comes back as it was placed', (_what, size, zoom) => {
  const image = {...size, uri: 'picture'}
  const crop = cropOf(image, reportOf(zoom, {box, content: coverSize(image, side)}), side)
  if (!crop) throw new Error('Nothing was cropped')
  // A square window must cut out a square. In the last case 1200 pixels lie across 750 points, so
  // 300 points give 480 pixels.
  expect(crop.x1 - crop.x0).toBe(crop.y1 - crop.y0)
  const again = zoomOf(image, crop, side)
  // The crop is rounded to whole pixels, so the way back is only nearly exact.
  expect(again.scale).toBeCloseTo(zoom.scale, 2)
  expect(again.x).toBeCloseTo(zoom.x, 0)
  expect(again.y).toBeCloseTo(zoom.y, 0)
})
