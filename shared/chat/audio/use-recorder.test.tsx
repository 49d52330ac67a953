import {act, renderHook} from '@testing-library/react-native'
import type {ReactNode} from 'react'
import {Provider} from 'react-redux'
import {openTalk, wait} from '@/actions/chat/testing'
import {createDiscardRecording, createKeepRecording} from '@/constants/actions/chat'
import {getUnsent} from '@/constants/chat'
import {makeRecording} from '@/platform/audio-recorder'
import {deleteFile} from '@/platform/files'
import {vibrateForSuccess} from '@/platform/haptics'
import {readMicrophonePermission} from '@/platform/microphone'
import {timeoutPromise} from '@/util/promises'
import {deviceFiles} from '../../../service/device-files'
import {useRecorder} from './use-recorder'

jest.mock('@/platform/audio-recorder', () => ({makeRecording: jest.fn()}))
jest.mock('@/platform/microphone', () => ({readMicrophonePermission: jest.fn()}))
jest.mock('@/platform/files')
jest.mock('@/platform/haptics')

const path = '/cache/recording.m4a'

/** The permission takes a second, and so does the recorder. */
const openRecorder = async () => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  let levels: ReturnType<typeof setInterval> | undefined
  jest.mocked(readMicrophonePermission).mockImplementation(() => timeoutPromise(1000).then(() => 'granted'))
  jest.mocked(makeRecording).mockImplementation(async onLevel => {
    await timeoutPromise(1000)
    return {
      path,
      start: () => {
        levels = setInterval(() => onLevel(-20), 100)
      },
      stop: async () => {
        clearInterval(levels)
        levels = undefined
      },
    }
  })
  const talk = await openTalk('bob')
  const onFailure = jest.fn()
  const wrapper = ({children}: {children: ReactNode}) => <Provider store={talk.store}>{children}</Provider>
  const {result, unmount} = renderHook(
    () => useRecorder(talk.conversationIDKey, {onAmp: jest.fn(), onFailure}),
    {wrapper}
  )
  return {
    ...talk,
    does: (what: 'sendRecording' | 'sendStaged' | 'stageRecording' | 'startRecording', thenWait: number) => {
      act(() => {
        result.current[what]()
      })
      return wait(thenWait)
    },
    isOn: () => levels !== undefined,
    onFailure,
    sent: () => talk.callsOf('chat.1.local.makeAudioPreview'),
    unmount,
  }
}

test.each([
  ['during the question for the permission', 500, []],
  ['while the recorder is prepared', 1500, [[path]]],
  ['at once', 2400, [[path]]],
])('a finger that is lifted %s leaves nothing on, and nothing behind', async (_when, held, deleted) => {
  const {does, isOn, sent} = await openRecorder()
  await does('startRecording', held)
  await does('sendRecording', 5000)
  expect([isOn(), sent(), jest.mocked(deleteFile).mock.calls]).toEqual([false, [], deleted])
  expect(vibrateForSuccess).not.toHaveBeenCalled()
})

test('a staged recording waits in its conversation, and is sent with its own length', async () => {
  const {chat, conversationIDKey, does, isOn, open, sent, store, talkWith, unmount} = await openRecorder()
  await does('startRecording', 3000)
  await does('stageRecording', 0)
  expect(isOn()).toBe(false)
  await open(talkWith('carol').id)
  expect(chat().recordingMap.get(conversationIDKey)).toMatchObject([{duration: 1000, path}])
  expect(getUnsent(store.getState(), conversationIDKey)).toBe('Voice message')
  deviceFiles.set(path, {content: new Uint8Array([1]), type: 'audio/mp4'})
  await does('sendStaged', 0)
  unmount()
  expect(sent()).toEqual([{amps: Array(20).fill(expect.closeTo(0.1)), duration: 1000}])
  expect(chat().recordingMap.size).toBe(0)
  expect(deleteFile).not.toHaveBeenCalled()
  expect(vibrateForSuccess).toHaveBeenCalledTimes(1)
})

test('a recording stops with its input, and its file goes when it is discarded', async () => {
  const {chat, conversationIDKey, does, go, isOn, unmount} = await openRecorder()
  await does('startRecording', 3000)
  expect(isOn()).toBe(true)
  unmount()
  await wait()
  const [kept] = chat().recordingMap.get(conversationIDKey) ?? []
  if (!kept) throw new Error('The recording is lost')
  expect(isOn()).toBe(false)
  expect(deleteFile).not.toHaveBeenCalled()

  const again = {...kept, conversationIDKey, path: '/cache/another.m4a'}
  await go(createKeepRecording(again), createDiscardRecording(again))
  expect(jest.mocked(deleteFile).mock.calls).toEqual([[again.path]])
})

test('a recording that is cut off by the sign-in of somebody else is not theirs', async () => {
  const {chat, does, service, store, unmount} = await openRecorder()
  await does('startRecording', 3000)
  await service.act('bob', 'zarnith.1.login.login', {username: 'bob'})
  await wait()
  expect(store.getState().config.username).toBe('bob')
  unmount()
  await wait()
  expect(chat().recordingMap.size).toBe(0)
  expect(jest.mocked(deleteFile).mock.calls).toEqual([[path]])
})

test('a recorder that fails says why', async () => {
  const {does, error, onFailure} = await openRecorder()
  jest.mocked(makeRecording).mockRejectedValue(new Error('The microphone is in use.'))
  await does('startRecording', 3000)
  expect(error()).toBe('Failed to access audio. The microphone is in use.')
  expect(onFailure).toHaveBeenCalledTimes(1)
})
