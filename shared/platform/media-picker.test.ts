/*
 * Runs camera and library picks through the wrappers in `util/media-pickers` against a file held
 * in memory. Photos and films are built byte by byte, so that a test can say exactly which bytes
 * may change. `take` puts such a file where the camera would leave it, and returns what is there
 * after the pick.
 */
import {launchCameraAsync, launchImageLibraryAsync, parseUri} from '@/util/media-pickers'

/** The file that the camera has made. */
let mockFile = new Uint8Array()
const mockCamera = jest.fn(async () => ({assets: [{uri: 'file:///cache/photo.jpeg'}], canceled: false}))
const mockLibrary = jest.fn()
const mockWrite = jest.fn((bytes: Uint8Array, offset: number) => mockFile.set(bytes, offset))

jest.mock('expo-image-picker', () => ({
  // Jest lifts these factories above the constants, so the mocks are looked up only when called.
  launchCameraAsync: () => mockCamera(),
  launchImageLibraryAsync: (options: object) => mockLibrary(options),
  UIImagePickerControllerQualityType: {Medium: 1},
}))
jest.mock('expo-file-system', () => ({
  File: class {
    uri: string
    constructor(uri: string) {
      this.uri = uri
    }
    get name() {
      return this.uri.replace(/.*\//, '')
    }
    rename = (name: string) => {
      this.uri = this.uri.replace(this.name, name)
    }
    open = () => ({
      close: () => {},
      offset: 0,
      readBytes(length: number) {
        // A copy, so that changed bytes reach the file only by being written back.
        const bytes = mockFile.slice(this.offset, this.offset + length)
        this.offset += bytes.length
        return bytes
      },
      size: mockFile.length,
      // Leaves the offset where it is, unlike reading. The code under test sets it before each
      // write.
      writeBytes(bytes: Uint8Array) {
        mockWrite(bytes, this.offset)
      },
    })
  },
}))

const take = async (bytes: Uint8Array<ArrayBuffer>) => {
  mockFile = bytes
  await launchCameraAsync('photo')
  return mockFile
}

type Field = readonly [size: number, value: number]

const photo = (isLittle: boolean, ...fields: ReadonlyArray<Field>) => {
  const exif = fields.flatMap(([size, value]) => {
    // Lowest byte first: [2, 0x112] gives 0x12, 0x01, and is turned round for big-endian.
    const bytes = Array.from({length: size}, (_, index) => Math.floor(value / 256 ** index) % 256)
    return isLittle ? bytes : bytes.reverse()
  })
  const order = isLittle ? 0x49 : 0x4d
  // The segment's length counts its own two bytes, the six of "Exif\0\0", the two of the byte
  // order and the fields, hence the 10. Its high byte is fixed at 0, so the fields must stay below
  // 246 bytes.
  const start = [0xff, 0xd8, 0xff, 0xe1, 0, exif.length + 10, ...Buffer.from('Exif\0\0'), order, order]
  return Uint8Array.from([...start, ...exif, ...picture])
}
const picture = [0xff, 0xda, 0, 2, 1, 2, 3]

const header: ReadonlyArray<Field> = [
  [2, 42],
  [4, 8],
]
const entry = (tag: number, type: number, count: number, value: number): ReadonlyArray<Field> => [
  [2, tag],
  [2, type],
  [4, count],
  [4, value],
]
const lyingOnItsSide = entry(0x112, 4, 1, 6)
const title = entry(0x9c9b, 4, 1, 7)
/**
 * Begins at address 50: 8 for the header, 2 for the count, 3 × 12 for the entries and 4 for the
 * next address. Its single value of eight bytes follows at 50 + 2 + 12 + 4 = 68.
 */
const latitude: ReadonlyArray<Field> = [[2, 1], ...entry(2, 5, 1, 68), [4, 0], [4, 48], [4, 1]]
const taken = (isLittle: boolean) =>
  photo(
    isLittle,
    ...header,
    [2, 3],
    ...lyingOnItsSide,
    ...entry(0x8825, 4, 1, 50),
    ...title,
    [4, 0],
    ...latitude
  )

test.each([true, false])('a photo loses its place and nothing else (little-endian: %s)', async isLittle => {
  // The 12 bytes of the entry that goes and the 26 of the directory it pointed to. The title moves
  // up by 12, and the zeros gather at the end.
  const nothing: Field = [38, 0]
  const expected = photo(isLittle, ...header, [2, 2], ...lyingOnItsSide, ...title, [4, 0], nothing)
  expect(await take(taken(isLittle))).toEqual(expected)
})

test('whatever is broken in what a photo tells, its picture stays', async () => {
  const whole = taken(true)
  for (let at = 0; at < whole.length; at++) {
    await take(whole.slice(0, at))
    const broken = whole.slice()
    // The first 12 bytes hold the markers, the length and "Exif\0\0", without which the segment
    // wouldn't be recognised.
    if (at >= 12) broken.fill(0xff, at, whole.length - picture.length)
    expect([...(await take(broken)).slice(-picture.length)]).toEqual(picture)
  }
})

const letters = (text: string) => Array.from(text, letter => letter.charCodeAt(0))
const long = (value: number) => [24, 16, 8, 0].map(shift => (value >>> shift) & 255)
const box = (type: string, ...content: ReadonlyArray<ReadonlyArray<number>>) => {
  const bytes = content.flat()
  return [...long(bytes.length + 8), ...letters(type), ...bytes]
}
/**
 * A 1 in place of the length says that the real one follows the type in 64 bits, which makes the
 * head 16 bytes long.
 */
const wideBox = (type: string, content: ReadonlyArray<number>) => [
  ...long(1),
  ...letters(type),
  ...long(0),
  ...long(content.length + 16),
  ...content,
]
/**
 * Puts 0 in place of the length, which means that the box reaches to the end of the file.
 */
const endless = ([, , , , ...bytes]: ReadonlyArray<number>) => [...long(0), ...bytes]

// The first and second film have names of boxes inside `mdat`. Those are picture data and must
// stay, so a mere search for the names would fail here.
test.each([
  ['at the end of a long file', (places: number[]) => [...wideBox('mdat', letters('moov©xyz')), ...places]],
  ['before the pictures', (places: number[]) => [...places, ...endless(box('mdat', letters('loci')))]],
  ['in what goes on to the end', (places: number[]) => endless(places)],
])('a video with its places %s loses them and nothing else', async (_where, film) => {
  const places = (...found: ReadonlyArray<ReadonlyArray<number>>) => {
    const [geo = [], loci = [], wide = []] = found
    const user = box('udta', geo, box('name', letters('Gulls')), loci)
    return Uint8Array.from([
      ...box('ftyp', letters('mp42')),
      ...film(box('moov', box('mvhd', [1, 2, 3]), user, box('trak', box('udta', wide)))),
    ])
  }
  mockCamera.mockResolvedValueOnce({assets: [{uri: 'file:///cache/film.mp4'}], canceled: false})
  const at = letters('+52.52+013.40/')
  const zeros = at.map(() => 0)
  // Lengths stay and only types and contents change: a box of 8 + 14 bytes is still 22 long, so
  // nothing behind it shifts.
  expect(await take(places(box('©xyz', at), box('loci', at), wideBox('loci', at)))).toEqual(
    places(box('free', zeros), box('free', zeros), wideBox('free', zeros))
  )
})

test.each([
  ['ERR_USER_REJECTED_PERMISSIONS', 'Please allow Zarnith to access the camera in the phone settings.'],
  ['ERR_MISSING_ACTIVITY_TO_HANDLE_INTENT', 'Not now'],
])('a camera that fails with %s says why, and is not opened once more', async (code, reason) => {
  // Earlier tests have used the camera, so its calls are cleared before they are counted.
  // `mockClear` leaves the usual answer in place.
  mockCamera.mockClear().mockRejectedValueOnce(Object.assign(new Error('Not now'), {code}))
  await expect(take(taken(true))).rejects.toThrow(reason)
  expect(mockCamera).toHaveBeenCalledTimes(1)
})

test('a photo whose place can’t be taken out is not sent', async () => {
  // The error has to come through `openCamera`, as a photo returned in spite of it would still
  // hold its place.
  mockWrite.mockImplementationOnce(() => {
    throw new Error('The phone is full')
  })
  await expect(take(taken(true))).rejects.toThrow('The phone is full')
})

test.each([
  [1, 'image/heic', '/cache/a.heic'],
  [1, 'image/jpeg', '/cache/a.jpeg'],
  // This has been drawn anew.
  [undefined, 'image/heic', '/cache/a.jpeg'],
])('with quality %s a picture of type %s lies at %s', async (quality, mimeType, path) => {
  mockLibrary.mockResolvedValue({assets: [{mimeType, uri: 'file:///cache/a.jpeg'}], canceled: false})
  expect((await launchImageLibraryAsync('photo', {quality})).assets.map(parseUri)).toEqual([path])
})
