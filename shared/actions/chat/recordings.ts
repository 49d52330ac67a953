/*
 * Sends or discards recorded voice messages. Sending puts one item in the conversation's queue,
 * which holds the placeholder message, the step that makes the preview and the post that hands
 * over the file. If the queue answers with a refusal, the recording is given back to its
 * conversation together with a notice of the failure.
 */
import {createKeepRecording} from '@/constants/actions/chat'
import {failedTo} from '@/constants/chat/failed-to'
import {makeMessageAttachment} from '@/constants/chat/records/attachment'
import type {MakePreviewResult} from '@/constants/protocol/calls/chat-records'
import {localMakeAudioPreviewRpcPromise} from '@/constants/protocol/chat1'
import {deleteFile} from '@/platform/files'
import {listenAction} from '@/util/listener'
import {neverThrowPromiseFunc} from '@/util/promises'
import {takeBackFailure} from '../wishes'
import {enqueue} from './queue'
import {beginAttempt, postFile} from './uploads'

/** A voice message waits in its conversation until it is sent or discarded there. */
export const initRecordings = () => {
  listenAction('chat2:discardRecording', async (_state, {payload: {path}}) => {
    await neverThrowPromiseFunc(() => deleteFile(path))
  })

  listenAction('chat2:sendAudioRecording', async (state, {payload}, api) => {
    const {conversationIDKey, ...sent} = payload
    // A recording that was tried before brings its attempt along, and only a fresh one begins a
    // new attempt. It is also put into the recording, so that one kept after a refusal still
    // carries the same attempt.
    const tried = sent.tried ?? beginAttempt(state, conversationIDKey)
    const recording = {...sent, tried}
    const {amps, duration} = recording
    const wish = 'send the voice message'
    takeBackFailure(api, conversationIDKey, wish)
    // Shared by the two closures below: prepare fills it in and post reads it, so a post that ran
    // first would go out without a preview.
    let preview: MakePreviewResult | undefined
    const [refusal] = await enqueue(api, conversationIDKey, [
      {
        make: fields =>
          makeMessageAttachment({
            ...fields,
            attachmentType: 'audio',
            audioAmps: amps,
            audioDuration: duration,
            transferState: 'uploading',
          }),
        post: () => postFile(api.getState(), {conversationIDKey}, {...recording, title: ''}, tried, preview),
        prepare: async () => {
          preview = await localMakeAudioPreviewRpcPromise({amps, duration})
        },
        recording,
        tried,
      },
    ])
    return refusal
      ? [
          createKeepRecording({...recording, conversationIDKey}),
          ...failedTo(conversationIDKey, wish, refusal),
        ]
      : undefined
  })
}
