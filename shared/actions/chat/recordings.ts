import {createKeepRecording} from '@/constants/actions/chat'
import {failedTo} from '@/constants/chat/failed-to'
import {makeMessageAttachment} from '@/constants/chat/records/attachment'
import type {MakePreviewResult} from '@/constants/protocol/calls/chat-records'
import {localMakeAudioPreviewRpcPromise} from '@/constants/protocol/chat1'
import {dispatchAll, listenAction} from '@/util/listener'
import {takeBackFailure} from './failures'
import {deliver, hasArrived} from './leaving'
import {deleteRecordings} from './recording-files'
import {changeUnsent, saveUnsent} from './unsent'
import {beginAttempt, postFile} from './uploads'

/** A voice message waits in its conversation, also for its user's next sign-in, until it is sent or discarded there. */
export const initRecordings = () => {
  listenAction(
    ['chat2:keepRecording', 'chat2:discardRecording', 'chat2:sendAudioRecording'],
    ({chat2}, {payload: {conversationIDKey}}) => {
      changeUnsent(conversationIDKey, {recordings: chat2.recordingMap.get(conversationIDKey)})
      saveUnsent()
    }
  )
  listenAction('chat2:discardRecording', async (_state, {payload}) => {
    await deleteRecordings([payload])
  })

  listenAction('chat2:sendAudioRecording', async (state, {payload}, api) => {
    const {conversationIDKey, ...recording} = payload
    const {amps, duration, tried = beginAttempt(state, conversationIDKey)} = recording
    const wish = 'send the voice message'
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
          post: () =>
            postFile(api.getState(), {conversationIDKey}, {...recording, title: ''}, tried, preview),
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
      saveUnsent()
    }
  })
}
