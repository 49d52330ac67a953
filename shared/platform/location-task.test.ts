/*
 * Checks the location task and the map's watch against a mocked Expo. The second test takes the
 * function that `defineLocationTask` hands to `defineTask` and calls it as the system would, since
 * no real task runs here. The last one goes through `watchPositionForMap` down to the options of
 * `watchPositionAsync`.
 */
import {
  hasServicesEnabledAsync,
  startLocationUpdatesAsync,
  stopLocationUpdatesAsync,
  watchPositionAsync,
} from 'expo-location'
import {defineTask} from 'expo-task-manager'
import {watchPositionForMap} from '@/constants/chat/location'
import {defineLocationTask, startLocationTask, stopLocationTask} from './location-task'

jest.mock('expo-location', () => ({
  Accuracy: {},
  hasServicesEnabledAsync: jest.fn(),
  requestForegroundPermissionsAsync: async () => ({granted: true}),
  startLocationUpdatesAsync: jest.fn(),
  stopLocationUpdatesAsync: jest.fn(),
  watchPositionAsync: jest.fn(),
}))
jest.mock('expo-task-manager', () => ({defineTask: jest.fn()}))

test("it fails while the phone's location is off", async () => {
  jest.mocked(hasServicesEnabledAsync).mockResolvedValue(false)
  await expect(startLocationTask(jest.fn())).rejects.toThrow('turned off')
  expect(startLocationUpdatesAsync).not.toHaveBeenCalled()
})

test('places are told while it runs; a task that outlives its watch or its process ends', async () => {
  // Rejects the cleanup within `defineLocationTask`, which has to swallow that.
  jest.mocked(stopLocationUpdatesAsync).mockRejectedValueOnce(new Error('There is no such task'))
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
  // Once for the cleanup at definition, once for the stop asked for, and once because the second
  // delivery finds no receiver and ends the task itself.
  expect(stopLocationUpdatesAsync).toHaveBeenCalledTimes(3)
})

test('a map asks once to turn location on, as the question itself puts the app behind and brings it back', async () => {
  // `hasAsked` arrives turned round: false lets the system show its dialog, true forbids it.
  for (const hasAsked of [false, true]) await watchPositionForMap(jest.fn(), 'ab', hasAsked)
  const asks = jest
    .mocked(watchPositionAsync)
    .mock.calls.map(([options]) => options.mayShowUserSettingsDialog)
  expect(asks).toEqual([true, false])
})
