import {launchCameraAsync} from '@/util/media-pickers'

/** The file that the camera has made. */
let mockFile = new Uint8Array()
const mockCamera = jest.fn(async () => ({assets: [{uri: 'file:///cache/photo.jpeg'}], canceled: false}))
const mockWrite = jest.fn((bytes: Uint8Array, offset: number) => mockFile.set(bytes, offset))

jest.mock('expo-image-picker', () => ({
  launchCameraAsync: () => mockCamera(),
  UIImagePickerControllerQualityType: {Medium: 1},
}))
jest.mock('expo-file-system', () => ({
  File: class {
    open = () => ({
      close: () => {},
      offset: 0,
      readBytes(length: number) {
        this.offset += length
        return mockFile.slice(0, length)
      },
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
    const bytes = Array.from({length: size}, (_, index) => Math.floor(value / 256 ** index) % 256)
    return isLittle ? bytes : bytes.reverse()
  })
  const order = isLittle ? 0x49 : 0x4d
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
  const nothing: Field = [38, 0]
  const expected = photo(isLittle, ...header, [2, 2], ...lyingOnItsSide, ...title, [4, 0], nothing)
  expect(await take(taken(isLittle))).toEqual(expected)
})

test('whatever is broken in what a photo tells, its picture stays', async () => {
  const whole = taken(true)
  for (let at = 0; at < whole.length; at++) {
    await take(whole.slice(0, at))
    const broken = whole.slice()
    if (at >= 12) broken.fill(0xff, at, whole.length - picture.length)
    expect([...(await take(broken)).slice(-picture.length)]).toEqual(picture)
  }
})

test('a photo whose place can’t be taken out is not sent, and the camera doesn’t open once more', async () => {
  mockCamera.mockClear()
  mockWrite.mockImplementationOnce(() => {
    throw new Error('The phone is full')
  })
  await expect(take(taken(true))).rejects.toThrow('The phone is full')
  expect(mockCamera).toHaveBeenCalledTimes(1)
})
