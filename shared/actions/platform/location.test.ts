import {startClient} from '@/app/testing'
import {keyToConversationID} from '@/constants/chat/ids'
import {UIWatchPositionPerm} from '@/constants/protocol/chat1'
import {requestLocationPermission} from '@/platform/location'
import {defineLocationTask, startLocationTask, stopLocationTask} from '@/platform/location-task'

jest.mock('@/platform/location')
jest.mock('@/platform/location-task')

const wait = (ms = 0) => jest.advanceTimersByTimeAsync(ms)

test('the phone tells where it is for as long as anyone watches', async () => {
  jest.useFakeTimers()
  const {callsOf, service, store} = startClient()
  await wait(2000)
  const watch = async (isAllowed: boolean) => {
    jest.mocked(requestLocationPermission).mockResolvedValue(isAllowed)
    const params = {convID: keyToConversationID('ab'), perm: UIWatchPositionPerm.base}
    expect(await service.client.answerTo('chat.1.chatUi.chatWatchPosition', params)).toBe(0)
    await wait()
  }
  const clear = async () => {
    service.world.push('chat.1.chatUi.chatClearWatch', {})
    await wait()
  }

  const answer = watch(false)
  await wait()
  await answer
  expect(store.getState().chat2.commandStatusMap.get('ab')?.displayText).toBe(
    'Failed to access location. Unable to acquire location permissions'
  )
  await clear()
  expect(startLocationTask).not.toHaveBeenCalled()

  for (const answered of [watch(true), watch(true)]) {
    await wait()
    await answered
  }
  expect(startLocationTask).toHaveBeenCalledTimes(1)
  const place = {latitude: 1, longitude: 2}
  jest.mocked(defineLocationTask).mock.lastCall?.[1]([
    {...place, accuracy: 1},
    {...place, accuracy: 12.9},
  ])
  await wait()
  expect(callsOf('chat.1.local.locationUpdate')).toEqual([{coord: {accuracy: 12, lat: 1, lon: 2}}])
  await clear()
  expect(stopLocationTask).not.toHaveBeenCalled()
  await clear()
  expect(stopLocationTask).toHaveBeenCalledTimes(1)
})
