/*
 * Tests the devices actions against the simulated service, once with another device being revoked
 * and once with the phone in use.
 */
import {openLogin} from '@/actions/login/testing'
import {createLoad, createRevoke, createShowPaperKeyPage} from '@/constants/actions/devices'

beforeEach(() => {
  jest.useFakeTimers()
})

test('a new paper key and a revocation show in the list, as new', async () => {
  const {deviceID, go, state} = await openLogin('signed-in')
  const laptop = deviceID('alice', 'work laptop')
  await go(createShowPaperKeyPage(), createRevoke({deviceID: laptop}))
  const {deviceMap, isNew, newPaperkey} = state().devices
  expect(newPaperkey.stringValue().split(' ')).toHaveLength(13)
  // The revoked laptop stays in the list, marked by its revokedAt.
  expect([...deviceMap.values()].filter(({revokedAt}) => revokedAt)).toMatchObject([{deviceID: laptop}])
  // The two are the new paper key and the revoked laptop.
  expect(isNew.size).toBe(2)
})

test('revoking this phone signs out, and says so', async () => {
  const {go, service, state, wait} = await openLogin('signed-in')
  // The name is noted before the revocation, to compare it with what the store keeps after the
  // sign-out.
  const {id, name} = service.world.device
  await go(createLoad(), createRevoke({deviceID: id}))
  await wait(2000)
  expect(state().config).toMatchObject({defaultUsername: 'bob', loggedIn: false})
  expect(state().devices.justRevokedSelf).toBe(name)
})
