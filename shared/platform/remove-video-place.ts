import type {FileHandle} from 'expo-file-system'

/** The boxes that hold others, on the way to a place. */
const outer = new Set(['moov', 'trak', 'udta'])
const places = new Set(['©xyz', 'loci'])
const free = Uint8Array.from('free', letter => letter.charCodeAt(0))

/**
 * Takes out of an MP4 where it was filmed. Nothing moves: the place becomes free room. Of a long file, only the heads of
 * the boxes are read that it is made of.
 */
export const removeVideoPlace = (file: FileHandle, start = 0, end = file.size ?? 0) => {
  let next = start
  while (next + 8 <= end) {
    const at = next
    file.offset = at
    const head = file.readBytes(16)
    const view = new DataView(head.buffer, head.byteOffset, head.length)
    const type = String.fromCharCode(...head.subarray(4, 8))
    const length = view.getUint32(0)
    // The length follows in 64 bits.
    const isLong = length === 1
    const content = at + (isLong ? 16 : 8)
    // Without a length it is the last one.
    next = length === 0 ? end : at + (isLong ? view.getUint32(8) * 2 ** 32 + view.getUint32(12) : length)
    if (next < content || next > end) return
    if (outer.has(type)) removeVideoPlace(file, content, next)
    if (!places.has(type)) continue
    file.offset = at + 4
    file.writeBytes(free)
    file.offset = content
    file.writeBytes(new Uint8Array(next - content))
  }
}
