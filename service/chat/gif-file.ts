/** Red, green and blue. */
type Colour = readonly [number, number, number]

interface Film {
  /** Up to 128. */
  colours: ReadonlyArray<Colour>
  frames: number
  height: number
  /** Which of the colours a point has. Places and time run from 0 to 1. */
  paint: (x: number, y: number, time: number) => number
  width: number
}

const word = (value: number) => [value & 255, value >> 8]
const ascii = (text: string) => [...new TextEncoder().encode(text)]

const startAnew = 128
const endOfPicture = 129
/** Begun anew this often, the codes of the compression stay as long as a byte, and are the points themselves. */
const run = 120

/** A GIF that plays for ever. */
export const gifFile = ({colours, frames, height, paint, width}: Film) => {
  const size = [...word(width), ...word(height)]
  const palette = Array.from({length: 128}, (_, index) => colours[index] ?? [0, 0, 0]).flat()
  const bytes = [...ascii('GIF89a'), ...size, 0xf6, 0, 0, ...palette]
  bytes.push(0x21, 0xff, 11, ...ascii('NETSCAPE2.0'), 3, 1, 0, 0, 0)
  for (let frame = 0; frame < frames; frame++) {
    const points = Array.from({length: width * height}, (_, at) =>
      paint((at % width) / width, Math.floor(at / width) / height, frame / frames)
    )
    bytes.push(0x21, 0xf9, 4, 0, ...word(10), 0, 0, 0x2c, 0, 0, 0, 0, ...size, 0, 7)
    for (let at = 0; at < points.length; at += run) {
      const block = points.slice(at, at + run)
      bytes.push(block.length + 1, startAnew, ...block)
    }
    bytes.push(1, endOfPicture, 0)
  }
  return Uint8Array.from([...bytes, 0x3b])
}
