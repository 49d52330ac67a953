import {hasServicesEnabledAsync, startLocationUpdatesAsync, stopLocationUpdatesAsync} from 'expo-location'
import {defineTask} from 'expo-task-manager'
import {defineLocationTask, startLocationTask, stopLocationTask} from './location-task'

jest.mock('expo-location', () => ({
  hasServicesEnabledAsync: jest.fn(),
  startLocationUpdatesAsync: jest.fn(),
  stopLocationUpdatesAsync: jest.fn(),
}))
jest.mock('expo-task-manager', () => ({defineTask: jest.fn()}))

test("it fails while the phone's location is off", async () => {
  jest.mocked(hasServicesEnabledAsync).mockResolvedValue(false)
  await expect(startLocationTask(jest.fn())).rejects.toThrow('turned off')
  expect(startLocationUpdatesAsync).not.toHaveBeenCalled()
})

test('places are told while it runs; a task that outlives its watch ends itself', async () => {
  defineLocationTask()
  const run: jest.Mock = jest.fn(jest.mocked(defineTask).mock.lastCall?.[1])
  const coords = {accuracy: 5, latitude: 1, longitude: 2}
  const deliver = () => run({data: {locations: [{coords}]}, error: null})
  const onPositions = jest.fn()
  jest.mocked(hasServicesEnabledAsync).mockResolvedValue(true)
  await startLocationTask(onPositions)
  await deliver()
  await stopLocationTask()
  await deliver()
  expect(onPositions.mock.calls).toEqual([[[coords]]])
  expect(stopLocationUpdatesAsync).toHaveBeenCalledTimes(2)
})
