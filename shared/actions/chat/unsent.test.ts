import {getItemAsync} from 'expo-secure-store'
import {openChat, openTalk, wait} from '@/actions/chat/testing'
import {openClient, signIn} from '@/app/testing'
import {
  createKeepRecording,
  createMessageDelete,
  createMessageSend,
  createSendAudioRecording,
} from '@/constants/actions/chat'
import {createLogout} from '@/constants/actions/config'
import {createLoad, createRevoke} from '@/constants/actions/devices'
import {deleteFile} from '@/platform/files'
import {readSafe} from '@/platform/safe'
import {HiddenString} from '@/util/hidden-string'
import {textOf} from '../../../service/chat/messages'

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

type Waiting = Awaited<ReturnType<typeof openWaiting>>

const revokeHere = async ({go, service}: Waiting) => {
  await go(createLoad())
  await go(createRevoke({deviceID: service.world.device.id}))
}

const revokeElsewhere = ({service}: Waiting, deviceID = service.world.device.id) =>
  service.act('alice', 'zarnith.1.revoke.revokeDevice', {deviceID, forceLast: false, forceSelf: true})

test.each<[string, ReadonlyArray<string>, (talk: Waiting) => Promise<unknown>]>([
  ['an account that is removed from the phone', ['bob', 'carol'], revokeHere],
  ['the only account that is removed from the phone', [], revokeHere],
  ['the only account that is revoked from another device', [], revokeElsewhere],
  [
    'the only account that is revoked while there is no connection',
    [],
    talk => {
      talk.service.rules.hold('zarnith.1.config.getBootstrapStatus', 1000, 1)
      talk.service.drop()
      return revokeElsewhere(talk)
    },
  ],
  [
    'the only account that is revoked while the app is closed',
    [],
    async talk => {
      talk.line.switchOff()
      await revokeElsewhere(talk)
      await openClient({service: talk.service})
    },
  ],
])('%s leaves nothing unsent there', async (_which, others, remove) => {
  const talk = await openWaiting()
  const {accounts} = talk.service.world
  for (const name of accounts.keys()) if (name !== 'alice' && !others.includes(name)) accounts.delete(name)
  await wait(5000)
  await remove(talk)
  await wait(5000)
  expect(await readSafe()).toBe('{}')
  expect(jest.mocked(deleteFile).mock.calls).toEqual([[recording.path]])
})

test('who signs out keeps what is unsent, also while the service tells of no accounts', async () => {
  const {go, service, store} = await openWaiting()
  await wait(5000)
  service.rules.delays.set('zarnith.1.login.getConfiguredAccounts', 1000)
  await go(createLogout())
  await wait(500)
  service.rules.answers.set('zarnith.1.login.getConfiguredAccounts', [])
  await wait(2000)
  expect(store.getState().config).toMatchObject({configuredAccounts: [], loggedIn: false})
  expect(await readSafe()).toMatch(/On my way.*recording\.m4a/)
  expect(deleteFile).not.toHaveBeenCalled()
})

test('what somebody has left goes with their account, also if others have signed out since', async () => {
  const talk = await openWaiting()
  const {go, send, service} = talk
  const {id: deviceID} = service.world.device
  await signIn(service, 'bob')
  await send('Wait for me')
  await go(createLogout())
  await wait(2000)
  expect(await readSafe()).toMatch(/On my way.*Wait for me/)
  await revokeElsewhere(talk, deviceID)
  await signIn(service, 'carol')
  expect(await readSafe()).not.toMatch('On my way')
  expect(await readSafe()).toMatch('Wait for me')
})

test('an old list of accounts that comes late takes nothing from who has signed in since', async () => {
  const {go, send, service, store} = await openTalk('bob')
  service.rules.hold('zarnith.1.login.getConfiguredAccounts', 20_000, 1)
  await go(createLogout())
  await wait(100)
  service.rules.delays.set('chat.1.local.postTextNonblock', 60_000)
  await signIn(service, 'dave')
  await send('Wait for me')
  await go(createLogout())
  await wait(20_000)
  expect(store.getState().config.configuredAccounts.map(({username}) => username)).toContain('dave')
  expect(await readSafe()).toMatch('Wait for me')
})

test('a voice message that waits in the input is there for its user alone, also after others', async () => {
  const {chat, conversationIDKey, go, service} = await openTalk('bob')
  await go(createKeepRecording({...recording, conversationIDKey}))
  await signIn(service, 'bob')
  expect(chat().recordingMap.size).toBe(0)
  await signIn(service, 'alice')
  expect(chat().recordingMap.get(conversationIDKey)).toEqual([recording])
  expect(deleteFile).not.toHaveBeenCalled()
})

test('what is sent before the phone can be read is kept for the user’s next sign-in', async () => {
  const {conversationIDKey, line, messages, send, service} = await openTalk('bob')
  const count = messages.length
  service.drop()
  await send('One')
  line.switchOff()
  for (let refusals = 0; refusals < 5; refusals++)
    jest.mocked(getItemAsync).mockRejectedValueOnce(new Error('locked'))
  service.rules.delays.set('chat.1.local.postTextNonblock', 60_000)
  const next = await openChat({service})
  await next.go(createMessageSend({conversationIDKey, text: new HiddenString('Two')}))
  await next.go(createLogout())
  await wait(100)
  expect(next.store.getState().config.loggedIn).toBe(false)
  await expect(getItemAsync('unsent')).rejects.toThrow('locked')
  service.rules.delays.clear()
  await signIn(service, 'alice')
  await wait(60_000)
  expect(messages.slice(count).map(({body}) => textOf(body))).toEqual(['One', 'Two'])
})
