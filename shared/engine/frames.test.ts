/*
 * Checks that frames survive the wire, that a repeated long answer gives the same object, and that
 * malformed texts are refused.
 */
import {decodeFrame, encodeFrame, type Frame, forgetLongTexts} from './frames'

test.each<Frame>([
  {id: 1, kind: 'call', method: 'a.b', params: {id: Uint8Array.of(1), name: 'x y'}, session: 7},
  {id: 20, kind: 'call', method: 'a.b'},
  {id: 3, kind: 'answer', result: [null, 0]},
  {error: {code: 5, desc: 'no'}, id: 4, kind: 'answer'},
])('%j comes back as it was written', frame => {
  expect(decodeFrame(encodeFrame(frame))).toStrictEqual(frame)
})

test('a long answer that comes again as it was is the very same, until it is forgotten', () => {
  const people = (last: string) => [...new Array(1000).fill({role: 2, username: 'bob'}), {username: last}]
  // The id differs with each read, but it stands outside the text that is compared.
  let id = 0
  const read = (last: string) => {
    const frame = decodeFrame(encodeFrame({id: ++id, kind: 'answer', result: people(last)}))
    expect(frame).toEqual({id, kind: 'answer', result: people(last)})
    return frame.kind === 'answer' && frame.result
  }
  const first = read('ann')
  // Another long answer in between doesn't push the first one out.
  read('eve')
  expect(read('ann')).toBe(first)
  forgetLongTexts()
  expect(read('ann')).not.toBe(first)
})

// Among these are a frame without an id and a call without a method.
test.each(['', '1 ', '{"kind":"answer"}', '2 {"kind":"call"}', '3 null', '[object Blob]'])(
  '%j is refused',
  text => {
    expect(() => decodeFrame(text)).toThrow()
  }
)
