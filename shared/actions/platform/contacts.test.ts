/*
 * Drives the contact import end to end: the phone's contact module is mocked, the store is real,
 * and the client from openChat talks to a service whose calls can be held, delayed or made to
 * fail. Fake timers place each action before, during or after the read and the upload. The outcome
 * is judged by what the service holds for alice, by the calls it got and by the settings in the
 * store.
 */
import {openChat, wait} from '@/actions/chat/testing'
import {createResetStore} from '@/constants/actions/common'
import {
  createEditContactImportEnabled,
  createLoadedContactImportEnabled,
  createRequestContactPermissions,
} from '@/constants/actions/settings'
import {anyWaiting} from '@/constants/waiting'
import {readContacts, readContactsPermission, requestContactsPermission} from '@/platform/contacts'
import {getVisibleScreen} from '@/router-v2/navigation'
import {timeoutPromise} from '@/util/promises'

jest.mock('@/platform/contacts', () => ({
  readContacts: jest.fn(),
  readContactsPermission: jest.fn(),
  requestContactsPermission: jest.fn(),
}))

const contact = (name: string, number: string) => ({
  emails: [],
  id: name,
  name,
  phones: [{id: '', label: 'home', number}],
})
const save = 'zarnith.1.contacts.saveContactList'
const turn = (enable: boolean) => createEditContactImportEnabled({enable})

beforeEach(() => {
  jest.useFakeTimers()
  jest.mocked(readContactsPermission).mockResolvedValue('granted')
  jest.mocked(requestContactsPermission).mockResolvedValue('granted')
  // Reading takes a second.
  jest.mocked(readContacts).mockImplementation(async () => {
    await timeoutPromise(1000)
    // The first number loses its spaces and goes up as +12125550142. The second is no usable phone
    // number, so that contact is left out and the count is 1.
    return [contact('Bobby', '+1 212 555 0142'), contact('Voicemail', '*1')]
  })
})

const open = async () => {
  const client = await openChat()
  return {
    ...client,
    contacts: () => client.store.getState().settings.contacts,
    uploaded: () => client.service.world.contacts.books.get('alice') ?? [],
  }
}

test('a granted permission uploads the usable contacts, and shows who of them is a user', async () => {
  const {contacts, go, uploaded} = await open()
  await go(createRequestContactPermissions({fromSettings: true, thenToggleImportOn: true}))
  await wait(2000)
  expect(uploaded()).toEqual([{components: [{label: 'home', phoneNumber: '+12125550142'}], name: 'Bobby'}])
  expect(contacts()).toMatchObject({alreadyOnZarnith: [{username: 'bob'}], importedCount: 1})
  expect(getVisibleScreen()?.name).toBe('settingsContactsJoined')
})

test.each([
  ['is turned off', turn(false)],
  ['loses its user', createResetStore()],
])('an import that %s while the phone is read sends nobody', async (_how, action) => {
  const {callsOf, go} = await open()
  await go(turn(true))
  // Half of the one-second read has passed, so the action lands between the permission check and
  // the upload.
  await wait(500)
  await go(action)
  await wait(2000)
  // Turning the import off still sends an empty list, so the test looks for the name and not for
  // the absence of calls.
  expect(JSON.stringify(callsOf(save))).not.toContain('Bobby')
})

test('an upload that is cut off by a logout does not hold up those of the next user', async () => {
  const {callsOf, go, service} = await open()
  service.rules.hold(save, 60_000, 1)
  await go(turn(true))
  // The read ends after 1000 ms, so by now the upload is with the service.
  await wait(1500)
  await go(createResetStore())
  await go(createLoadedContactImportEnabled({enabled: false}))
  expect(callsOf(save).at(-1)).toEqual({contacts: []})
})

test('a removal waits for the upload before it, and tells when it is refused', async () => {
  const {contacts, go, service, uploaded} = await open()
  service.rules.delays.set(save, 1000)
  await go(turn(true))
  // The upload runs from 1000 to 2000 ms. Without the queue, the undelayed removal asked for at
  // 1500 would finish first, and the upload would then put Bobby back.
  await wait(1500)
  service.rules.delays.clear()
  await go(turn(false))
  await wait(2000)
  expect([uploaded(), contacts().importedCount]).toEqual([[], undefined])

  service.rules.fail(save, 'scgeneric', 'Not now', 1)
  await go(turn(false))
  expect(contacts().importError).toBe('Not now')
})

test('a prompt that fails ends the wait', async () => {
  const {contacts, go, store} = await open()
  jest.mocked(requestContactsPermission).mockRejectedValue(new Error('No activity'))
  jest.mocked(readContactsPermission).mockResolvedValue('undetermined')
  await go(createRequestContactPermissions({thenToggleImportOn: true}))
  expect(anyWaiting(store.getState(), 'settings:importContacts')).toBe(false)
  expect(contacts().permissionStatus).toBe('undetermined')
})
