import {move, pinch, reportOf, unzoomed, zoomTo} from './zoom'

const square = {height: 300, width: 300}
const sizes = {box: square, content: square}
/** A picture that covers a square. */
const wide = {box: square, content: {height: 300, width: 600}}

test.each([
  ['unzoomed content stays', unzoomed, sizes, 0],
  ['zoomed content stops at its edge', {scale: 2, x: 0, y: 0}, sizes, 150],
  ['content wider than its box can be moved unzoomed', unzoomed, wide, 150],
  ['and to its edges when zoomed', {scale: 2, x: 0, y: 0}, wide, 450],
])('%s', (_, zoom, sizesThen, limit) => {
  expect(move(zoom, {x: 10_000, y: 0}, sizesThen)).toEqual({...zoom, x: limit})
  expect(move(zoom, {x: -10_000, y: 0}, sizesThen)).toEqual({...zoom, x: -limit})
})

test('a pinch keeps what is between the fingers there, however much is zoomed already', () => {
  // The point of the content that lies at x = 200 of the box.
  const pointAt = ({scale, x}: typeof unzoomed) => (200 - 150 - x) / scale
  const focus = {x: 200, y: 150}
  const once = pinch(unzoomed, 2, focus, sizes)
  expect(once).toEqual({scale: 2, x: -50, y: 0})
  const twice = pinch(move(once, {x: 30, y: 0}, sizes), 1.5, focus, sizes)
  expect(twice.scale).toBe(3)
  expect(pointAt(twice)).toBeCloseTo((50 + 20) / 2)
  expect(pinch(twice, 1 / 3, {x: 0, y: 0}, sizes)).toEqual({
    scale: 1,
    x: expect.closeTo(0),
    y: expect.closeTo(0),
  })
})

test.each([
  [
    {x: 200, y: 170},
    {scale: 3, x: -150, y: -60},
  ],
  [
    {x: 0, y: 300},
    {scale: 3, x: 300, y: -300},
  ],
])('a double tap at %j brings the point to the middle, but no edge into the box', (point, zoom) => {
  expect(zoomTo(point, sizes)).toEqual(zoom)
  const {height, width, x, y} = reportOf(zoom, sizes)
  expect({height, width}).toEqual({height: 900, width: 900})
  expect([x, y]).toEqual([300 - zoom.x, 300 - zoom.y])
})
