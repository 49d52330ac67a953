import {startClient, wait} from '@/app/testing'
import {keyToConversationID} from '@/constants/chat/ids'
import {UIWatchPositionPerm} from '@/constants/protocol/chat1'
import {requestLocationPermission} from '@/platform/location'
import {defineLocationTask, startLocationTask, stopLocationTask} from '@/platform/location-task'

jest.mock('@/platform/location')
jest.mock('@/platform/location-task')

test('the phone tells where it is for as long as anyone watches', async () => {
  jest.useFakeTimers()
  const {callsOf, service, store} = startClient()
  await wait(2000)
  const watch = (isAllowed: boolean) => {
    jest.mocked(requestLocationPermission).mockResolvedValue(isAllowed)
    const params = {convID: keyToConversationID('ab'), perm: UIWatchPositionPerm.base}
    return service.client.answerTo('chat.1.chatUi.chatWatchPosition', params)
  }
  const clear = async () => {
    service.world.push('chat.1.chatUi.chatClearWatch', {})
    await wait()
  }

  const answer = watch(false)
  await wait()
  expect(await answer).toBe(0)
  expect(store.getState().chat2.commandStatusMap.get('ab')?.displayText).toBe(
    'Failed to access location. Unable to acquire location permissions'
  )
  await clear()
  expect(startLocationTask).not.toHaveBeenCalled()

  const answers = [watch(true), watch(true)]
  await wait()
  expect(await Promise.all(answers)).toEqual([0, 0])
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
