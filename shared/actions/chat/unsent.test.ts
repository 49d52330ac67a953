import {openTalk, wait} from '@/actions/chat/testing'
import {createMessageDelete, createSendAudioRecording} from '@/constants/actions/chat'
import {createLogout} from '@/constants/actions/config'
import {createLoad, createRevoke} from '@/constants/actions/devices'
import {deleteFile} from '@/platform/files'
import {readSafe} from '@/platform/safe'

jest.mock('@/platform/files', () => ({
  ...jest.requireActual<object>('@/platform/files'),
  deleteFile: jest.fn(async () => {}),
}))

const recording = {amps: [0.1, 0.5], duration: 1500, path: '/cache/recording.m4a'}

/** With a text and a voice message that the service has yet to answer. */
const openWaiting = async () => {
  const talk = await openTalk('bob')
  const {rules} = talk.service
  for (const method of ['postTextNonblock', 'postFileAttachmentLocalNonblock'])
    rules.delays.set(`chat.1.local.${method}`, 60_000)
  rules.hold('zarnith.1.config.getBootstrapStatus', 3000, 1)
  talk.service.drop()
  await talk.send('On my way')
  await talk.go(createSendAudioRecording({...recording, conversationIDKey: talk.conversationIDKey}))
  await wait(2000)
  expect(await readSafe()).toMatch(/On my way.*recording\.m4a/)
  expect(deleteFile).not.toHaveBeenCalled()
  return talk
}

beforeEach(() => {
  jest.useFakeTimers()
  jest.mocked(deleteFile).mockClear()
})

test('a voice message that is taken back leaves no file', async () => {
  const {conversationIDKey, go, last} = await openWaiting()
  await go(createMessageDelete({conversationIDKey, ordinal: last('attachment').ordinal}))
  expect(jest.mocked(deleteFile).mock.calls).toEqual([[recording.path]])
})

test.each([
  ['an account', ['bob', 'carol']],
  ['the only account', []],
])('%s that is removed from the phone leaves nothing unsent there', async (_which, others) => {
  const {go, service, store} = await openWaiting()
  const {accounts} = service.world
  for (const name of accounts.keys()) if (name !== 'alice' && !others.includes(name)) accounts.delete(name)
  await wait(5000)
  await go(createLoad())
  await go(createRevoke({deviceID: service.world.device.id}))
  await wait(2000)
  expect(store.getState().config.loggedIn).toBe(false)
  expect(await readSafe()).toBe('{}')
  expect(jest.mocked(deleteFile).mock.calls).toEqual([[recording.path]])
})

test('who signs out keeps what is unsent, also while the service tells of no accounts', async () => {
  const {go, service, store} = await openWaiting()
  await wait(5000)
  service.rules.delays.set('zarnith.1.login.getConfiguredAccounts', 1000)
  await go(createLogout())
  await wait(500)
  service.world.accounts.clear()
  await wait(2000)
  expect(store.getState().config).toMatchObject({configuredAccounts: [], loggedIn: false})
  expect(await readSafe()).toMatch(/On my way.*recording\.m4a/)
  expect(deleteFile).not.toHaveBeenCalled()
})
