/*
 * Sends values through toWireText and back through fromWireText, and expects the same again. The
 * exceptions are what JSON drops or turns into null, and the field that could replace a prototype.
 */
import {fromWireText, toWireText} from './wire-text'

const everyByte = Uint8Array.from({length: 256}, (_, byte) => byte)

test.each<[string, unknown]>([
  ['plain values', [null, true, 0.1, -1e300, 2 ** 52, 'Zoë 😀\ufeff', '', [], {}]],
  ['bytes', {ids: [everyByte, new Uint8Array()], note: 'x'}],
  ['bytes alone', everyByte],
  ['texts that could be taken for bytes', ['~', '~~', '~AAAA', '~~AAAA', ' ~', '~not Base64']],
  ['both in one', {'~AAAA': '~AAAA', id: Uint8Array.of(0, 0, 0)}],
  ['a text about a dangerous name', {body: '__proto__', quote: 'so {"__proto__": 1, "__proto__":2}'}],
])('%s come back as they were written', (_, value) => {
  // The strict comparison also tells a field that is undefined from one that is absent.
  expect(fromWireText(toWireText(value))).toStrictEqual(value)
})

test("Node's own bytes arrive as bytes, and what is not there does not arrive", () => {
  // JSON.stringify calls a Buffer's toJSON before the replacer sees it, so the replacer must look
  // at the field itself.
  const sent = {id: Buffer.from([1, 2]), left: undefined, list: [undefined]}
  expect(fromWireText(toWireText(sent))).toStrictEqual({id: Uint8Array.of(1, 2), list: [null]})
})

test('a field that would become the prototype is left out, and the rest arrives', () => {
  // JSON.parse makes "__proto__" an ordinary field. In an object literal it would set the
  // prototype, and nothing would be sent.
  const value = JSON.parse('{"list": [{"a": 1, "__proto__": {"isAdmin": true}}], "__proto__": 1, "b": 2}')
  expect(fromWireText(toWireText(value))).toStrictEqual({b: 2, list: [{a: 1}]})
})
