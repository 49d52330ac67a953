import {act, render, screen} from '@testing-library/react-native'
import {AppState} from 'react-native'
import {BarcodeScanner, readCameraPermission, requestCameraPermission} from '@/platform/camera'
import {Text} from '../text/text'
import {QRScanner} from './qr-scanner'

jest.mock('@/platform/camera')
const request = jest.mocked(requestCameraPermission)
jest.mocked(BarcodeScanner).mockReturnValue(<Text type="Body">camera</Text>)

const onBarCodeRead = jest.fn()
const scanner = (
  <QRScanner notAuthorizedView={<Text type="Body">refused</Text>} onBarCodeRead={onBarCodeRead} />
)

test('tells the first code', async () => {
  request.mockResolvedValue('granted')
  render(scanner)
  await screen.findByText('camera')
  const {onScan} = screen.UNSAFE_getByType(BarcodeScanner).props
  onScan('one')
  onScan('two')
  expect(onBarCodeRead.mock.calls).toEqual([['one']])
})

test.each([
  ['refused', async () => 'denied' as const],
  ['that cannot even be asked for', () => Promise.reject(new Error('no camera'))],
])('says so when the camera is %s, until it is allowed in the settings', async (_, answer) => {
  const listen = jest.spyOn(AppState, 'addEventListener')
  request.mockImplementation(answer)
  render(scanner)
  await screen.findByText('refused')
  jest.mocked(readCameraPermission).mockResolvedValue('granted')
  await act(async () => listen.mock.lastCall?.[1]('active'))
  expect(screen.getByText('camera')).toBeOnTheScreen()
})
