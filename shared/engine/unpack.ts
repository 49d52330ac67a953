/** Beyond this the platform's decoder is worth its call. */
const shortText = 40
const utf8 = new TextDecoder('utf-8', {ignoreBOM: true})

/** The names of fields come again with every record. One slot holds the last name that fell into it. */
const names = new Array<string>(1024).fill('')

/** For each length a list to gather letters in: one that grows anew for each text is most of the litter. */
const letters = Array.from({length: shortText + 1}, (_, length) => new Array<number>(length).fill(0))

const longList = 200
const keptLists = 8

/**
 * The latest first. A page that is opened again mostly gets the list it has: by its bytes that shows far sooner than it
 * can be read, and whoever is handed the very same list can tell that nothing has changed.
 */
let longLists: ReadonlyArray<{bytes: Uint8Array; items: unknown[]}> = []

/** What the last user was sent needn't stay. */
export const forgetLongLists = () => {
  longLists = []
}

/**
 * Reads one MessagePack value, and throws if the bytes are anything else. Answers with thousands of small records
 * are common, and the library that writes our frames takes twice as long for them, in the browser's engine as in the
 * phone's. There a byte is read faster by its index than through the view.
 */
export const unpack = (data: Uint8Array | ArrayBuffer): unknown => {
  const bytes = data instanceof Uint8Array ? data : new Uint8Array(data)
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength)
  let at = 0

  /** Passes over some bytes, and tells where they begin. */
  const take = (count: number) => {
    at += count
    if (at > bytes.length) throw new RangeError('The value is cut short')
    return at - count
  }
  const uint8 = () => {
    const byte = bytes[at++]
    if (byte === undefined) throw new RangeError('The value is cut short')
    return byte
  }
  const uint16 = () => view.getUint16(take(2))
  const uint32 = () => view.getUint32(take(4))
  const binary = (length: number) => bytes.subarray(take(length), at)

  const text = (length: number) => {
    const start = take(length)
    const codes = letters[length]
    if (!codes) return utf8.decode(bytes.subarray(start, at))
    for (let index = 0; index < length; index++) {
      const code = bytes[start + index] ?? 0
      if (code > 0x7f) return utf8.decode(bytes.subarray(start, at))
      codes[index] = code
    }
    return String.fromCharCode.apply(null, codes)
  }

  const isAhead = (known: string, length: number) => {
    if (known.length !== length) return false
    for (let index = 0; index < length; index++)
      if (known.charCodeAt(index) !== bytes[at + index]) return false
    return true
  }

  const name = () => {
    const head = uint8()
    const length = head - 0xa0
    if (length < 1 || length > 31) return valueAfter(head)
    const slot = (length * 131 + (bytes[at] ?? 0) * 31 + (bytes[at + length - 1] ?? 0)) % names.length
    const known = names[slot] ?? ''
    if (isAhead(known, length)) {
      take(length)
      return known
    }
    const read = text(length)
    // Only where letters and bytes are the same can the next one be compared.
    if (read.length === length) names[slot] = read
    return read
  }

  const areAhead = (known: Uint8Array) => {
    if (at + known.length > bytes.length) return false
    for (let index = 0; index < known.length; index++) if (known[index] !== bytes[at + index]) return false
    return true
  }

  const list = (length: number) => {
    const start = at
    const isLong = length >= longList
    const known =
      isLong && longLists.find(({bytes: last, items}) => items.length === length && areAhead(last))
    if (known) {
      take(known.bytes.length)
      return known.items
    }
    const items: unknown[] = []
    while (items.length < length) items.push(valueAfter(uint8()))
    if (isLong) longLists = [{bytes: bytes.subarray(start, at), items}, ...longLists.slice(0, keptLists - 1)]
    return items
  }

  const record = (size: number) => {
    const fields: Record<string, unknown> = {}
    for (let count = 0; count < size; count++) {
      const key = name()
      if ((typeof key !== 'string' && typeof key !== 'number') || key === '__proto__')
        throw new TypeError('A field has no proper name')
      fields[key] = valueAfter(uint8())
    }
    return fields
  }

  const sized: Partial<Record<number, () => unknown>> = {
    192: () => null,
    194: () => false,
    195: () => true,
    196: () => binary(uint8()),
    197: () => binary(uint16()),
    198: () => binary(uint32()),
    202: () => view.getFloat32(take(4)),
    203: () => view.getFloat64(take(8)),
    204: uint8,
    205: uint16,
    206: uint32,
    207: () => uint32() * 2 ** 32 + uint32(),
    208: () => view.getInt8(take(1)),
    209: () => view.getInt16(take(2)),
    210: () => view.getInt32(take(4)),
    211: () => view.getInt32(take(4)) * 2 ** 32 + uint32(),
    217: () => text(uint8()),
    218: () => text(uint16()),
    219: () => text(uint32()),
    220: () => list(uint16()),
    221: () => list(uint32()),
    222: () => record(uint16()),
    223: () => record(uint32()),
  }

  const valueAfter = (head: number): unknown => {
    if (head < 0x80) return head
    if (head < 0x90) return record(head - 0x80)
    if (head < 0xa0) return list(head - 0x90)
    if (head < 0xc0) return text(head - 0xa0)
    if (head >= 0xe0) return head - 0x100
    const read = sized[head]
    if (!read) throw new TypeError(`No value begins with ${head}`)
    return read()
  }

  const value = valueAfter(uint8())
  if (at < bytes.length) throw new RangeError('There is more after the value')
  return value
}
