import {openPhotoLibrary} from '@/platform/media-picker'
import {requestPhotoLibraryPermission} from '@/platform/photo-library'
import {pickImages} from './media-pickers'

jest.mock('@/platform/media-picker')
jest.mock('@/platform/photo-library')
const open = jest.mocked(openPhotoLibrary)
const request = jest.mocked(requestPhotoLibraryPermission)
beforeEach(() => jest.resetAllMocks())

const picked = {assets: [{height: 1, uri: 'file:///cache/a.png', width: 1}], canceled: false}

test('asks for leave when the phone has refused, and tries once more', async () => {
  open.mockRejectedValueOnce(new Error('not allowed')).mockResolvedValueOnce(picked)
  request.mockRejectedValueOnce(new Error('nobody answers'))
  expect(await pickImages()).toEqual(['/cache/a.png'])
  expect(request).toHaveBeenCalledTimes(1)

  open.mockRejectedValue(new Error('not allowed'))
  request.mockResolvedValue(false)
  await expect(pickImages()).rejects.toThrow('not allowed')
  expect(open).toHaveBeenCalledTimes(4)
})

test('gives nothing when the user picks nothing', async () => {
  open.mockResolvedValue({assets: [], canceled: true})
  expect(await pickImages()).toEqual([])
  expect(request).not.toHaveBeenCalled()
})
