/*
 * Checks that the phone's location updates run exactly as long as a watch needs them. The
 * permission prompt and the native task are mocked, so starts and stops can be counted and
 * positions fed in by hand. The first tests push watch and clear requests straight from the
 * service; the later ones send, stop and delete live location messages, with refusals, delays and
 * lost connections in between. The module under test keeps its counts outside the store, and each
 * client that is opened sets them up anew.
 */
import {openChatWith, openTalk} from '@/actions/chat/testing'
import {openClient, wait} from '@/app/testing'
import {
  createMessageDelete,
  createMessageDeleteHistory,
  createSaveMinWriterRole,
} from '@/constants/actions/chat'
import {createLogout} from '@/constants/actions/config'
import {keyToConversationID} from '@/constants/chat/ids'
import {UIWatchPositionPerm} from '@/constants/protocol/chat1'
import {requestLocationPermission} from '@/platform/location'
import {startLocationTask, stopLocationTask} from '@/platform/location-task'
import {timeoutPromise} from '@/util/promises'

jest.mock('@/platform/location')
jest.mock('@/platform/location-task')

const started = async () => {
  jest.useFakeTimers()
  jest.resetAllMocks()
  const {callsOf, service, store} = await openClient()
  return {
    // A clear does not say which watch it means, so the client can do no more than count.
    clear: async () => {
      service.world.push('chat.1.chatUi.chatClearWatch', {})
      await wait()
    },
    move: async (...accuracies: ReadonlyArray<number | null>) => {
      const positions = accuracies.map(accuracy => ({accuracy, latitude: 1, longitude: 2}))
      // The argument of the last start is the callback that takes the positions. It can still be
      // called after a stop, as a late update from the phone would do.
      jest.mocked(startLocationTask).mock.lastCall?.[0](positions)
      await wait()
    },
    sent: () => callsOf('chat.1.local.locationUpdate'),
    status: () => store.getState().chat2.commandStatusMap.get('ab')?.displayText,
    store,
    watch: async (isAllowed: boolean | Promise<boolean> = true) => {
      jest.mocked(requestLocationPermission).mockResolvedValueOnce(isAllowed)
      const params = {convID: keyToConversationID('ab'), perm: UIWatchPositionPerm.base}
      const answer = service.client.answerTo('chat.1.chatUi.chatWatchPosition', params)
      await wait()
      // The answer is 0 whether or not the user agrees, and it comes before the prompt is settled.
      expect(await answer).toBe(0)
    },
  }
}

test('the phone tells where it is for as long as anyone watches', async () => {
  const {clear, move, sent, status, watch} = await started()
  await watch(false)
  expect(status()).toBe('Failed to access location. Unable to acquire location permissions')
  await clear()
  // This clear finds nothing left to end. If it took the count to -1, the next watch would only
  // bring it to 0 and start nothing.
  await clear()
  expect(startLocationTask).not.toHaveBeenCalled()

  await watch()
  await watch()
  expect(startLocationTask).toHaveBeenCalledTimes(1)
  // Of one batch only the last position is reported, and 12.9 is cut to 12.
  await move(1, 2, 12.9)
  await clear()
  expect(stopLocationTask).not.toHaveBeenCalled()
  await move(null)
  await clear()
  expect(stopLocationTask).toHaveBeenCalledTimes(1)
  await move(5)
  // The batch gives 12 and the null accuracy gives 0. The 5 came after the last clear and is
  // dropped.
  expect(sent()).toEqual([12, 0].map(accuracy => ({coord: {accuracy, lat: 1, lon: 2}})))
})

test("the clear of a refused watch doesn't end another one", async () => {
  const {clear, watch} = await started()
  await watch()
  await watch(false)
  // Both watches count, the refused one too, so this takes the count from 2 to 1 and the updates
  // go on.
  await clear()
  expect(stopLocationTask).not.toHaveBeenCalled()
})

test('a watch that is cleared while the user is asked starts nothing', async () => {
  const {clear, watch} = await started()
  await watch(timeoutPromise(500).then(() => true))
  await clear()
  // The permission comes now, but the clear has taken the count back to 0, and the start checks it
  // before it asks the phone.
  await wait(500)
  expect(startLocationTask).not.toHaveBeenCalled()
})

test('a watch that is cleared while the updates start ends them once they have', async () => {
  const {clear, move, sent, watch} = await started()
  jest.mocked(startLocationTask).mockReturnValue(timeoutPromise(500))
  await watch()
  await clear()
  await move(5)
  // The stop waits in the queue behind the start. Run at once, it would find nothing running and
  // return, and the phone would go on once it had started.
  expect(stopLocationTask).not.toHaveBeenCalled()
  await wait(500)
  expect(stopLocationTask).toHaveBeenCalledTimes(1)
  expect(sent()).toEqual([])
})

test("updates that can't start say so, and the next watch tries again", async () => {
  const {status, watch} = await started()
  jest.mocked(startLocationTask).mockRejectedValueOnce(new Error('Location is off'))
  await watch()
  expect(status()).toBe('Failed to access location. Location is off')
  await watch()
  // A failed start leaves the module marked as not running, so the second watch asks the phone
  // again.
  expect(startLocationTask).toHaveBeenCalledTimes(2)
})

test('signing out ends the updates', async () => {
  const {store, watch} = await started()
  await watch()
  store.dispatch(createLogout())
  await wait(100)
  expect(stopLocationTask).toHaveBeenCalledTimes(1)
})

test('a live location ends with its message, unless that is refused', async () => {
  jest.useFakeTimers()
  jest.resetAllMocks()
  jest.mocked(requestLocationPermission).mockResolvedValue(true)
  const {conversationIDKey, fail, go, last, send, service} = await openTalk('bob')
  // Gives the number of starts, then the number of stops.
  const calls = () =>
    [jest.mocked(startLocationTask), jest.mocked(stopLocationTask)].map(({mock}) => mock.calls.length)
  await send('/location live 15m')
  jest.mocked(startLocationTask).mock.lastCall?.[0]([{accuracy: 5, latitude: 1, longitude: 2}])
  await wait()
  const remove = () => go(createMessageDelete({conversationIDKey, ordinal: last('text').ordinal}))
  fail('chat.1.local.postDeleteNonblock')
  await remove()
  // The wish to delete stopped the updates at once, and its refusal started them again: two
  // starts, one stop.
  expect(calls()).toEqual([2, 1])

  // The phone doesn't wait for the service.
  service.rules.delays.set('chat.1.local.postDeleteNonblock', 1000)
  await remove()
  // The second stop has happened while the service still holds the sharing. When its clear arrives
  // after the delay, there is nothing left to stop, so the counts stay as they are.
  expect([calls(), service.world.chat.sharings.size]).toEqual([[2, 2], 1])
  await wait(1000)
  expect([calls(), service.world.chat.sharings.size]).toEqual([[2, 2], 0])
})

test('a live location that ends while the phone is cut off has ended when it is back', async () => {
  jest.useFakeTimers()
  jest.resetAllMocks()
  jest.mocked(requestLocationPermission).mockResolvedValue(true)
  const {says, service} = await openChatWith('bob')
  await says('alice', '/location live 15m')
  service.drop()
  await says('alice', '/location stop')
  // The clear could not reach the phone during the break, so this leaves time to connect again and
  // catch up.
  await wait(5000)
  expect(stopLocationTask).toHaveBeenCalledTimes(1)
})

/** Alice shares where she is with bob. */
const openSharing = async () => {
  jest.useFakeTimers()
  jest.resetAllMocks()
  jest.mocked(requestLocationPermission).mockResolvedValue(true)
  const talk = await openTalk('bob')
  const {line, send, service} = talk
  const share = async () => {
    await send('/location live 15m')
    jest.mocked(startLocationTask).mock.lastCall?.[0]([{accuracy: 5, latitude: 1, longitude: 2}])
    await wait(100)
  }
  await share()
  return {
    ...talk,
    // A start is skipped while the updates run and a stop while they don't, so the two counts
    // differ by one at most, as long as no start fails.
    isReporting: () =>
      jest.mocked(startLocationTask).mock.calls.length > jest.mocked(stopLocationTask).mock.calls.length,
    /** Loses the connection on the way of a call, before or after the service has carried it out. */
    loseIn: async (method: string, isDone: boolean, ask: () => Promise<unknown>) => {
      line.isDeaf = true
      // Ten minutes put the call off until well after the drop, so the service has not carried it
      // out when the connection goes.
      if (!isDone) service.rules.delays.set(method, 600_000)
      await ask()
      service.drop()
      service.rules.delays.clear()
      line.isDeaf = false
    },
    share,
  }
}

test.each([true, false])(
  'a live location ends with its message, although the connection is lost (deleted by then: %s)',
  async isDone => {
    const {conversationIDKey, error, go, isReporting, last, loseIn, service, share} = await openSharing()
    const remove = () => go(createMessageDelete({conversationIDKey, ordinal: last('text').ordinal}))
    expect(isReporting()).toBe(true)
    await loseIn('chat.1.local.postDeleteNonblock', isDone, remove)
    await wait(5000)
    expect([isReporting(), service.world.chat.sharings.size, error()]).toEqual([false, 0, undefined])

    // The next one is counted for itself.
    await share()
    expect(isReporting()).toBe(true)
    await remove()
    await wait(100)
    expect(isReporting()).toBe(false)
  }
)

test.each([true, false])(
  'a live location goes on only if it is still there after the connection was lost (cleared by then: %s)',
  async isDone => {
    const {callsOf, conversationIDKey, go, isReporting, loseIn} = await openSharing()
    const method = 'chat.1.local.postDeleteHistoryByAge'
    await loseIn(method, isDone, () => go(createMessageDeleteHistory({conversationIDKey})))
    expect(isReporting()).toBe(false)
    await wait(5000)
    // If the history was cleared, the message is gone and the updates stay off. If not, the
    // message is still there and they are taken up again.
    expect(isReporting()).toBe(!isDone)
    // A second time would take what is new.
    expect(callsOf(method)).toHaveLength(1)
  }
)

test('a live location ends at once when it is stopped, and no other one with it', async () => {
  const {error, fail, isReporting, send, service, talkWith} = await openSharing()
  const {sharings} = service.world.chat
  const method = 'chat.1.local.postTextNonblock'
  fail(method)
  await send('/location stop')
  // The stop could not be sent, so the sharing has been resumed and the error is shown.
  expect([isReporting(), error()]).toEqual([true, expect.stringContaining('send the message')])

  service.rules.delays.set(method, 1000)
  await send('Are you there?')
  await send('/location stop')
  expect([isReporting(), sharings.size]).toEqual([false, 1])

  const conversationID = keyToConversationID(talkWith('carol').id)
  // Carol's sharing makes two watches, of which one has ended here, so the updates start again.
  await service.act('alice', method, {body: '/location live 8h', clientPrev: 0, conversationID})
  await wait()
  await send('/location stop')
  // The second stop in bob's talk names a message that has ended already. Counting it again would
  // make two ended out of two watches and silence carol's sharing.
  expect([isReporting(), sharings.size]).toEqual([true, 2])
  await wait(5000)
  // The service has now ended bob's sharing, and carol's is the one that remains.
  expect([isReporting(), sharings.size]).toEqual([true, 1])
})

test('a live location goes on when the wish to stop it is taken back', async () => {
  const {conversationIDKey, fail, go, isReporting, last, send} = await openSharing()
  // The stop gets as far as the local service but fails on its way out, so it stays in the thread
  // as an unsent message.
  fail('chat.1.remote.postRemote')
  await send('/location stop')
  expect(isReporting()).toBe(false)
  // The last text is that unsent stop, and deleting it resumes the sharing.
  await go(createMessageDelete({conversationIDKey, ordinal: last('text').ordinal}))
  expect(isReporting()).toBe(true)
})

test('whoever may no longer write ends a live location by taking its message away', async () => {
  const {callsOf, conversationIDKey, go, isReporting, send, service} = await openSharing()
  await go(createSaveMinWriterRole({cannotWrite: true, conversationIDKey, role: 'admin'}))
  await send('/location stop')
  await wait(100)
  expect([isReporting(), service.world.chat.sharings.size]).toEqual([false, 0])
  // The one call is the live location itself. The stop was not posted as text, since the service
  // would refuse it from someone who may not write.
  expect(callsOf('chat.1.local.postTextNonblock')).toHaveLength(1)
})

test('a live location that cannot start does not wait for the phone to tell somebody else where it is', async () => {
  jest.useFakeTimers()
  jest.resetAllMocks()
  // No permission is mocked here, so the request yields undefined, which counts as a refusal.
  const {error, send, service} = await openTalk('bob')
  await send('/location live 8h')
  await wait(100)
  // The client has sent a stop of its own. Otherwise the sharing would stay open and follow a
  // place that is shared later in another conversation.
  expect(service.world.chat.sharings.size).toBe(0)
  expect(error()).toContain('Failed to access location')
})
