import {useEffect, useRef, useState} from 'react'
import {createSendAudioRecording, createSetCommandStatusInfo} from '@/constants/actions/chat'
import type {ConversationIDKey} from '@/constants/chat'
import {UICommandStatusActionTyp, UICommandStatusDisplayTyp} from '@/constants/protocol/chat1'
import {convertToError} from '@/engine/errors'
import logger from '@/engine/logger'
import {vibrateForSuccess} from '@/platform/haptics'
import {useDispatch, useEvent} from '@/util/container'
import {useMounted} from '@/util/use-timers'
import {discard, record, type Take} from './record'

/** Anything shorter was a slip of the finger. */
const isWorthSending = (take?: Take): take is Take => !!take && take.duration > 500 && take.amps.length > 0

interface Events {
  onAmp: (amp: number) => void
  /** The recording that was asked for could not begin. */
  onFailure: () => void
}

/** A voice message from its start until it is sent or given up. A staged one waits to be listened to. */
export const useRecorder = (conversationIDKey: ConversationIDKey, {onAmp, onFailure}: Events) => {
  const dispatch = useDispatch()
  const isMounted = useMounted()
  const running = useRef<ReturnType<typeof record>>(undefined)
  const kept = useRef<Take>(undefined)
  const [staged, setStaged] = useState<Take>()

  /** Hands over what is being recorded or has been staged. */
  const finish = async () => {
    const [stop, take] = [running.current, kept.current]
    running.current = undefined
    kept.current = undefined
    setStaged(undefined)
    return stop ? stop() : take
  }

  const cancelRecording = useEvent(async () => discard(await finish()))
  useEffect(
    () => () => {
      cancelRecording()
    },
    [cancelRecording]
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
    sendRecording: useEvent(async () => {
      const take = await finish()
      if (!isWorthSending(take)) return discard(take)
      vibrateForSuccess()
      dispatch(createSendAudioRecording({...take, conversationIDKey}))
    }),
    staged,
    stageRecording: useEvent(async () => {
      const take = await finish()
      if (!isWorthSending(take) || !isMounted() || running.current) return discard(take)
      kept.current = take
      setStaged(take)
    }),
    startRecording: useEvent(() => {
      cancelRecording()
      const stop = record({
        onAmp,
        onFailure: error => {
          tellOfFailure(error)
          if (running.current !== stop) return
          cancelRecording()
          onFailure()
        },
      })
      running.current = stop
    }),
  }
}
