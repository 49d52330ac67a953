import {base64ToBytes, bytesToBase64} from '@/util/bytes'

/** What follows it in a text is bytes. A text that begins with it by itself is given a second one. */
const sign = '~'

/** Would become a record's prototype when the record is copied. People choose names: those of their reactions, for one. */
const dangerousName = '__proto__'

function write(this: Readonly<Record<string, unknown>>, name: string, value: unknown) {
  // Node's own kind of bytes has turned into something else by now.
  const given = this[name]
  if (given instanceof Uint8Array) return sign + bytesToBase64(given)
  return typeof value === 'string' && value.startsWith(sign) ? sign + value : value
}

const read = (name: string, value: unknown) => {
  // What nothing is returned for is left out.
  if (name === dangerousName) return
  if (typeof value !== 'string' || !value.startsWith(sign)) return value
  const rest = value.slice(sign.length)
  return rest.startsWith(sign) ? rest : base64ToBytes(rest)
}

const escapeLetter = (letter: string) => `\\u${letter.charCodeAt(0).toString(16).padStart(4, '0')}`

/** JSON that knows bytes. A single letter beyond ASCII makes a browser read a long text several times slower. */
export const toWireText = (value: unknown) =>
  JSON.stringify(value, write).replace(/[\x80-\uffff]/g, escapeLetter)

/** Looking at every value takes a phone longer than the reading itself, so it is done only where it is needed. */
export const fromWireText = (text: string) => {
  const isPlain = !text.includes(`"${sign}`) && !text.includes(`"${dangerousName}":`)
  return JSON.parse(text, isPlain ? undefined : read)
}
