/*
 * Tests `pickImages` against a mocked photo library.
 */
import {openPhotoLibrary} from '@/platform/media-picker'
import {pickImages} from './media-pickers'

jest.mock('@/platform/media-picker')
const open = jest.mocked(openPhotoLibrary)
// Also drops the lasting rejection of the first test, which would otherwise reach the next one.
beforeEach(() => jest.resetAllMocks())

test('a library that fails says why, and is not opened once more', async () => {
  open.mockRejectedValue(new Error('not allowed'))
  await expect(pickImages()).rejects.toThrow('not allowed')
  expect(open).toHaveBeenCalledTimes(1)
})

test('gives the paths of what was picked, and nothing when the user picks nothing', async () => {
  const picked = {height: 1, uri: 'file:///cache/a.png', width: 1}
  open.mockResolvedValueOnce({assets: [picked], canceled: false})
  expect(await pickImages()).toEqual(['/cache/a.png'])
  open.mockResolvedValueOnce({assets: [], canceled: true})
  expect(await pickImages()).toEqual([])
})
