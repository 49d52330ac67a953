import {act, renderHook} from '@testing-library/react-native'
import type {ReactNode} from 'react'
import {Provider} from 'react-redux'
import {openTalk, wait} from '@/actions/chat/testing'
import {makeRecording} from '@/platform/audio-recorder'
import {deleteFile} from '@/platform/files'
import {vibrateForSuccess} from '@/platform/haptics'
import {readMicrophonePermission} from '@/platform/microphone'
import {timeoutPromise} from '@/util/promises'
import {useRecorder} from './use-recorder'

jest.mock('@/platform/audio-mode', () => ({setupAudioMode: jest.fn()}))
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
    does: (what: `${'send' | 'stage' | 'start'}Recording`, thenWait: number) => {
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

test('a staged recording is sent with its own length, and keeps its file', async () => {
  const {does, isOn, sent, unmount} = await openRecorder()
  await does('startRecording', 3000)
  await does('stageRecording', 60_000)
  expect(isOn()).toBe(false)
  await does('sendRecording', 0)
  unmount()
  await wait()
  expect(sent()).toEqual([{amps: Array(20).fill(expect.closeTo(0.1)), duration: 1000}])
  expect(deleteFile).not.toHaveBeenCalled()
  expect(vibrateForSuccess).toHaveBeenCalledTimes(1)
})

test('a recording ends with its input', async () => {
  const {does, isOn, unmount} = await openRecorder()
  await does('startRecording', 3000)
  expect(isOn()).toBe(true)
  unmount()
  await wait()
  expect([isOn(), jest.mocked(deleteFile).mock.calls]).toEqual([false, [[path]]])
})

test('a recorder that fails says why', async () => {
  const {does, error, onFailure} = await openRecorder()
  jest.mocked(makeRecording).mockRejectedValue(new Error('The microphone is in use.'))
  await does('startRecording', 3000)
  expect(error()).toBe('Failed to access audio. The microphone is in use.')
  expect(onFailure).toHaveBeenCalledTimes(1)
})
