import {useEffect, useRef} from 'react'
import {useStore} from 'react-redux'
import {
  createDiscardRecording,
  createKeepRecording,
  createSendAudioRecording,
  createSetCommandStatusInfo,
} from '@/constants/actions/chat'
import type {ConversationIDKey} from '@/constants/chat'
import {UICommandStatusActionTyp, UICommandStatusDisplayTyp} from '@/constants/protocol/chat1'
import {convertToError} from '@/engine/errors'
import logger from '@/engine/logger'
import {vibrateForSuccess} from '@/platform/haptics'
import type {RootState} from '@/reducers'
import {useDispatch, useEvent, useSelector} from '@/util/container'
import {discard, record} from './record'

interface Events {
  onAmp: (amp: number) => void
  /** The recording that was asked for could not begin. */
  onFailure: () => void
}

/** A voice message from its start until it is sent or given up. A staged one waits to be listened to. */
export const useRecorder = (conversationIDKey: ConversationIDKey, {onAmp, onFailure}: Events) => {
  const dispatch = useDispatch()
  const {getState} = useStore<RootState>()
  const running = useRef<ReturnType<typeof record>>(undefined)
  const speaker = useRef('')
  const staged = useSelector(({chat2}) => chat2.recordingMap.get(conversationIDKey)?.[0])

  const stop = () => {
    const end = running.current
    running.current = undefined
    return end?.()
  }
  /** Ends what is being recorded, and yields it unless it was a slip of the finger, or its user has gone. */
  const finish = async () => {
    const uid = speaker.current
    const take = await stop()
    // Somebody else may have signed in meanwhile.
    const isTheirs = getState().config.uid === uid
    if (isTheirs && take && take.duration > 500 && take.amps.length > 0) return {...take, conversationIDKey}
    discard(take)
    return undefined
  }
  const cancelRecording = useEvent(async () => discard(await stop()))
  const stageRecording = useEvent(async () => {
    const recording = await finish()
    if (recording) dispatch(createKeepRecording(recording))
  })
  useEffect(
    () => () => {
      stageRecording()
    },
    [stageRecording]
  )

  const tellOfFailure = (error: unknown) => {
    const {message} = convertToError(error)
    logger.info(`failed to get audio perms: ${message}`)
    const info = {
      actions: [UICommandStatusActionTyp.appsettings],
      displayText: `Failed to access audio. ${message}`,
      displayType: UICommandStatusDisplayTyp.error,
    }
    dispatch(createSetCommandStatusInfo({conversationIDKey, info}))
  }

  return {
    cancelRecording,
    discardStaged: () => staged && dispatch(createDiscardRecording({...staged, conversationIDKey})),
    sendRecording: useEvent(async () => {
      const recording = await finish()
      if (!recording) return
      vibrateForSuccess()
      dispatch(createSendAudioRecording(recording))
    }),
    sendStaged: () => {
      if (!staged) return
      vibrateForSuccess()
      dispatch(createSendAudioRecording({...staged, conversationIDKey}))
    },
    staged,
    stageRecording,
    startRecording: useEvent(() => {
      cancelRecording()
      speaker.current = getState().config.uid
      const end = record({
        onAmp,
        onFailure: error => {
          tellOfFailure(error)
          if (running.current !== end) return
          cancelRecording()
          onFailure()
        },
      })
      running.current = end
    }),
  }
}
