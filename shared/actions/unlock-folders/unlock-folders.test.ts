/*
 * Plays the service's side of the rekey exchange against a running client: it asks for a session,
 * sends refreshes under the id it was given, and reads from the store what the popup would show.
 */
import {openClient, wait} from '@/app/testing'

test('the service hands over its rekey interface and then names the devices that can unlock', async () => {
  jest.useFakeTimers()
  const {service, store} = await openClient()
  const answer = service.client.answerTo('zarnith.1.rekeyUI.delegateRekeyUI', undefined)
  await wait()
  const sessionID = await answer
  if (typeof sessionID !== 'number') throw new Error('No session')

  const devices = [{deviceID: 'a', name: 'Laptop', type: 'mobile'}]
  const refresh = (problemSetDevices: object) =>
    service.client.call('zarnith.1.rekeyUI.refresh', {problemSetDevices, sessionID}, sessionID)
  refresh({devices})
  await wait()
  expect(store.getState().unlockFolders).toEqual({
    devices: [{deviceID: 'a', name: 'Laptop', type: 'mobile'}],
    popupOpen: true,
    sessionID,
  })
  // With no devices field the list falls back to an empty one, which closes the popup.
  refresh({})
  await wait()
  expect(store.getState().unlockFolders).toMatchObject({devices: [], popupOpen: false})
})
