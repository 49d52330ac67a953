/** How many bytes a value takes, by the number of its type. */
const sizes = [0, 1, 1, 2, 4, 8, 1, 1, 2, 4, 8, 4, 8]
const placeTag = 0x8825

/** Its addresses count from its own beginning, so what stays keeps its place. */
const removeFromExif = (exif: Uint8Array) => {
  const view = new DataView(exif.buffer, exif.byteOffset, exif.length)
  const isLittle = view.getUint16(0) === 0x4949
  const short = (at: number) => view.getUint16(at, isLittle)
  const long = (at: number) => view.getUint32(at, isLittle)
  /** Where the entries of a directory end, and the address of the next directory follows. */
  const endOf = (directory: number) => directory + 2 + short(directory) * 12

  const directory = long(4)
  const end = endOf(directory)
  for (let entry = directory + 2; entry < end; entry += 12) {
    if (short(entry) !== placeTag) continue
    const place = long(entry + 8)
    const placeEnd = endOf(place)
    for (let fact = place + 2; fact < placeEnd; fact += 12) {
      const length = (sizes[short(fact + 2)] ?? 0) * long(fact + 4)
      if (length > 4) exif.fill(0, long(fact + 8), long(fact + 8) + length)
    }
    exif.fill(0, place, placeEnd + 4)
    exif.copyWithin(entry, entry + 12, end + 4)
    exif.fill(0, end - 8, end + 4)
    view.setUint16(directory, short(directory) - 1, isLittle)
    return true
  }
  return false
}

/**
 * Takes out of the beginning of a JPEG where it was taken, and tells whether that stood there. Nothing moves, so that
 * the rest of the file can stay as it is.
 */
export const removePlace = (jpeg: Uint8Array) => {
  const view = new DataView(jpeg.buffer, jpeg.byteOffset, jpeg.length)
  let hasChanged = false
  // Segments with a length each, until the picture itself begins.
  for (let at = 2; at + 10 < jpeg.length && jpeg[at] === 0xff && jpeg[at + 1] !== 0xda; ) {
    const end = at + 2 + view.getUint16(at + 2)
    if (jpeg[at + 1] === 0xe1 && view.getUint32(at + 4) === 0x45786966) {
      const exif = jpeg.subarray(at + 10, end)
      try {
        hasChanged = removeFromExif(exif) || hasChanged
      } catch {
        // What can't be read may hold it all the same.
        exif.fill(0)
        hasChanged = true
      }
    }
    at = end
  }
  return hasChanged
}
