import {createDiscardRecording, createKeepRecording} from '@/constants/actions/chat'
import type {Recording} from '@/constants/actions/chat/attachments'
import type {ConversationIDKey} from '@/constants/chat'
import {failedTo} from '@/constants/chat/failed-to'
import {localMakeAudioPreviewRpcPromise} from '@/constants/protocol/chat1'
import {configGuiGetValueRpcPromise, configGuiSetValueRpcPromise} from '@/constants/protocol/zarnith1'
import logger from '@/engine/logger'
import {deleteFile} from '@/platform/files'
import {listenAction} from '@/util/listener'
import {neverThrowPromiseFunc} from '@/util/promises'
import {takeBackFailure} from './failures'
import {hasArrived, leaveWith} from './leaving'
import {beginAttempt, postFile} from './uploads'

interface Saved {
  recordings: ReadonlyArray<[ConversationIDKey, ReadonlyArray<Recording>]>
  uid: string
}

const path = 'ui.recordings'

const save = (saved?: Saved) =>
  neverThrowPromiseFunc(() =>
    configGuiSetValueRpcPromise({path, value: {isNull: false, s: saved ? JSON.stringify(saved) : ''}})
  )

const parse = (text: string): Saved | undefined => {
  try {
    return JSON.parse(text)
  } catch {
    logger.warn('The kept recordings are unreadable')
    return undefined
  }
}

const discard = (recordings: Iterable<Recording>) =>
  Promise.all([...recordings].map(recording => neverThrowPromiseFunc(() => deleteFile(recording.path))))

/** A voice message waits in its conversation, also for the next run of the app, until it is sent or discarded there. */
export const initRecordings = () => {
  let kept: ReadonlyArray<Recording> = []

  listenAction(
    ['chat2:keepRecording', 'chat2:discardRecording', 'chat2:sendAudioRecording'],
    async ({chat2, config}, {payload, type}) => {
      // The microphone's last word, when it goes because the user has logged out.
      if (!config.loggedIn) return type === 'chat2:keepRecording' && createDiscardRecording(payload)
      kept = [...chat2.recordingMap.values()].flat()
      await save({recordings: [...chat2.recordingMap], uid: config.uid})
    }
  )
  listenAction('chat2:discardRecording', async (_state, {payload}) => {
    await discard([payload])
  })
  listenAction('common:resetStore', async () => {
    const left = kept
    kept = []
    await Promise.all([discard(left), left.length > 0 && save()])
  })
  listenAction('config:bootstrapStatusLoaded', async ({chat2, config}) => {
    if (!config.loggedIn || chat2.recordingMap.size > 0) return
    const value = await neverThrowPromiseFunc(() => configGuiGetValueRpcPromise({path}))
    const saved = value?.s ? parse(value.s) : undefined
    if (!saved) return
    const all = saved.recordings.flatMap(([conversationIDKey, recordings]) =>
      recordings.map(recording => ({...recording, conversationIDKey}))
    )
    if (saved.uid === config.uid) return all.map(createKeepRecording)
    await Promise.all([discard(all), save()])
  })

  listenAction('chat2:sendAudioRecording', async (state, {payload}, api) => {
    const {conversationIDKey, ...recording} = payload
    const {amps, duration, tried = beginAttempt(state, conversationIDKey)} = recording
    const wish = 'send the voice message'
    takeBackFailure(api, conversationIDKey, wish)
    try {
      const look = {attachmentType: 'audio', audioAmps: amps, audioDuration: duration} as const
      await leaveWith(api, conversationIDKey, tried, look, async () => {
        const preview = await localMakeAudioPreviewRpcPromise({amps, duration})
        await postFile(state, {conversationIDKey}, {...recording, title: ''}, tried, preview)
      })
    } catch (error) {
      if (hasArrived(api.getState(), conversationIDKey, tried.outboxID)) return
      return [
        createKeepRecording({...recording, conversationIDKey, tried}),
        ...failedTo(conversationIDKey, wish, error),
      ]
    }
  })
}
