import {createDiscardRecording, createKeepRecording} from '@/constants/actions/chat'
import type {Recording} from '@/constants/actions/chat/attachments'
import type {ConversationIDKey} from '@/constants/chat'
import {failedTo} from '@/constants/chat/failed-to'
import {makeMessageAttachment} from '@/constants/chat/records/attachment'
import type {MakePreviewResult} from '@/constants/protocol/calls/chat-records'
import {localMakeAudioPreviewRpcPromise} from '@/constants/protocol/chat1'
import {
  configGuiGetValueRpcPromise,
  configGuiSetValueRpcPromise,
  StatusCode,
} from '@/constants/protocol/zarnith1'
import {toRPCError} from '@/engine/errors'
import logger from '@/engine/logger'
import {deleteFile} from '@/platform/files'
import {dispatchAll, listenAction} from '@/util/listener'
import {neverThrowPromiseFunc} from '@/util/promises'
import {takeBackFailure} from './failures'
import {deliver, hasArrived} from './leaving'
import {makeNewestSaver} from './newest-saver'
import {saveParcels} from './parcels'
import {beginAttempt, postFile} from './uploads'

interface Saved {
  recordings: ReadonlyArray<[ConversationIDKey, ReadonlyArray<Recording>]>
  uid: string
}

const path = 'ui.recordings'

const parse = (text: string): Saved | undefined => {
  try {
    return JSON.parse(text)
  } catch {
    logger.warn('The kept recordings are unreadable')
    return undefined
  }
}

/** Fails unless it is certain what has been saved. */
const read = async () => {
  try {
    return (await configGuiGetValueRpcPromise({path})).s
  } catch (error) {
    if (toRPCError(error).code === StatusCode.scnotfound) return undefined
    throw error
  }
}

const discard = (recordings: Iterable<Recording>) =>
  Promise.all([...recordings].map(recording => neverThrowPromiseFunc(() => deleteFile(recording.path))))

/** A voice message waits in its conversation, also for the next run of the app, until it is sent or discarded there. */
export const initRecordings = () => {
  let kept: ReadonlyArray<Recording> = []
  /** Whether the recordings of the last run are here. From then on only the store knows which there are. */
  let isRead = false
  /** The last run may have ended before it could save that they were on their way. */
  const sent = new Set<string>()

  const saver = makeNewestSaver<typeof path>(
    ({getState}) => {
      const {chat2, config} = getState()
      return JSON.stringify({recordings: [...chat2.recordingMap], uid: config.uid} satisfies Saved)
    },
    (_api, _path, s) => configGuiSetValueRpcPromise({path, value: {isNull: false, s}})
  )

  listenAction(
    ['chat2:keepRecording', 'chat2:discardRecording', 'chat2:sendAudioRecording'],
    async ({chat2, config}, {payload, type}, api) => {
      // The microphone's last word, when it goes because the user has logged out.
      if (!config.loggedIn) return type === 'chat2:keepRecording' && createDiscardRecording(payload)
      kept = [...chat2.recordingMap.values()].flat()
      // Until then it would wipe out those.
      if (isRead) await saver.save(api, path)
    }
  )
  listenAction('chat2:discardRecording', async (_state, {payload}) => {
    await discard([payload])
  })
  listenAction('common:resetStore', async () => {
    const left = kept
    kept = []
    isRead = false
    sent.clear()
    saver.forget()
    const value = {isNull: false, s: ''}
    const clear = () => neverThrowPromiseFunc(() => configGuiSetValueRpcPromise({path, value}))
    await Promise.all([discard(left), left.length > 0 && clear()])
  })
  listenAction('config:bootstrapStatusLoaded', async ({config}, _action, api) => {
    if (!config.loggedIn || isRead) return
    const text = await read()
    // The status may have come again meanwhile.
    if (isRead) return
    isRead = true
    const saved = text ? parse(text) : undefined
    const all = (saved?.recordings ?? []).flatMap(([conversationIDKey, recordings]) =>
      recordings.map(recording => ({...recording, conversationIDKey}))
    )
    if (saved?.uid === config.uid) {
      const left = all.filter(recording => !sent.has(recording.path))
      dispatchAll(api.dispatch, left.map(createKeepRecording))
    } else await discard(all)
    if (all.length > 0 || api.getState().chat2.recordingMap.size > 0) await saver.save(api, path)
  })

  listenAction('chat2:sendAudioRecording', async (state, {payload}, api) => {
    const {conversationIDKey, ...recording} = payload
    const {amps, duration, tried = beginAttempt(state, conversationIDKey)} = recording
    const wish = 'send the voice message'
    sent.add(recording.path)
    takeBackFailure(api, conversationIDKey, wish)
    let preview: MakePreviewResult | undefined
    try {
      await deliver(
        api,
        conversationIDKey,
        {...recording, kind: 'recording', tried},
        {
          make: fields =>
            makeMessageAttachment({
              ...fields,
              attachmentType: 'audio',
              audioAmps: amps,
              audioDuration: duration,
              transferState: 'uploading',
            }),
          post: () => postFile(state, {conversationIDKey}, {...recording, title: ''}, tried, preview),
          prepare: async () => {
            preview = await localMakeAudioPreviewRpcPromise({amps, duration})
          },
        }
      )
    } catch (error) {
      if (!hasArrived(api.getState(), conversationIDKey, tried.outboxID))
        dispatchAll(api.dispatch, [
          createKeepRecording({...recording, conversationIDKey, tried}),
          ...failedTo(conversationIDKey, wish, error),
        ])
      saveParcels(api, conversationIDKey)
    }
  })
}
