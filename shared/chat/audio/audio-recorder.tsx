/*
 * Turns a touch on the microphone into a recording and decides how it ends: sent, cancelled or
 * staged for listening. The gesture runs on the UI thread and keeps its verdict in a shared value;
 * React state holds the phase, which decides what is drawn. The two meet in the callbacks
 * scheduled from the worklets, which can arrive late, so the changes of phase look at the current
 * one first. The recording itself is left to useRecorder.
 */
import {useIsFocused} from '@react-navigation/native'
import {useState} from 'react'
import {Keyboard, View} from 'react-native'
import {Gesture, GestureDetector} from 'react-native-gesture-handler'
import {useSharedValue, withSpring, withTiming} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'
import {Icon, Portal} from '@/common-adapters'
import type {ConversationIDKey} from '@/constants/chat'
import {globalStyles, styleSheetCreate} from '@/styles'
import {useDepChangeEffect, useEvent, useSelector} from '@/util/container'
import {ConvOverlayPortal} from '../conversation/conv-overlay'
import {AudioSend} from './audio-send'
import {RecordingOverlay} from './overlay'
import {useTooltip} from './tooltip'
import {useRecorder} from './use-recorder'

interface Props {
  conversationIDKey: ConversationIDKey
  /** A stopped recording makes room for the edit. */
  isEditing: boolean
  /** The portal host in which a stopped recording is offered. */
  previewHost: string
}

// How far the finger goes to the left to cancel, and up to lock.
const cancelAt = -120
const lockAt = -100

/** The microphone: hold it to record, lift to send, slide left to cancel, slide up to go on without the finger. */
export const AudioRecorder = ({conversationIDKey, isEditing, previewHost}: Props) => {
  const styles = useStyles()
  const amp = useSharedValue(0)
  const dragX = useSharedValue(0)
  const dragY = useSharedValue(0)
  const fade = useSharedValue(0)
  /** What lifting the finger will do. */
  const fate = useSharedValue<'cancel' | 'lock' | 'send'>('send')
  // Goes from hidden to held, perhaps to locked, then through fading back to hidden. The overlay
  // stays mounted while fading, so that it can be seen to leave.
  const [phase, setPhase] = useState<'fading' | 'held' | 'hidden' | 'locked'>('hidden')
  const isRecording = phase === 'held' || phase === 'locked'
  const {flashTip, tooltip} = useTooltip()

  // The end of a fade is also reported when a new recording interrupts it. The phase is then held
  // or locked, and the overlay must stay.
  const hide = useEvent(() => setPhase(now => (now === 'fading' ? 'hidden' : now)))
  const fadeOut = useEvent(() => {
    // A mere tap also comes through here by way of cancel; it must not bring up an overlay that
    // was hidden.
    setPhase(now => (now === 'hidden' ? now : 'fading'))
    fade.set(
      withTiming(0, {duration: 200}, () => {
        'worklet'
        scheduleOnRN(hide)
      })
    )
  })
  const recorder = useRecorder(conversationIDKey, {
    onAmp: level => amp.set(withTiming(3 + 5 * level, {duration: 100})),
    onFailure: fadeOut,
  })

  const start = useEvent((as: 'held' | 'locked') => {
    // Otherwise the circle would begin at the last level of the recording before.
    amp.set(0)
    fade.set(withSpring(1))
    setPhase(as)
    recorder.startRecording()
  })
  // A lock that arrives when the recording is already fading must not revive it.
  const lock = useEvent(() => setPhase(now => (now === 'held' ? 'locked' : now)))
  const cancel = useEvent(() => {
    fadeOut()
    recorder.cancelRecording()
  })
  const send = useEvent(() => {
    fadeOut()
    recorder.sendRecording()
  })
  const stage = useEvent(() => {
    fadeOut()
    Keyboard.dismiss()
    recorder.stageRecording()
  })
  // Runs at the end of every touch; isHold tells whether it lasted long enough to count as a hold
  // and wasn't broken off. A hold that has locked leaves the recording running. A tap on a locked
  // recording stages it; any other tap flashes the tip and cancels.
  const lift = useEvent((isHold: boolean) => {
    if (isHold && fate.get() === 'lock') return
    if (!isHold && phase === 'locked') return stage()
    if (!isHold) flashTip()
    if (isHold && fate.get() === 'send') send()
    else cancel()
  })

  // Nothing is recorded out of sight of the overlay.
  const isAppOpen = useSelector(state => state.config.appFocused)
  const isOnView = useIsFocused() && isAppOpen
  // Follows the view alone, so that starting or ending a recording doesn't set it off.
  useDepChangeEffect(() => {
    if (isRecording && !isOnView) stage()
  }, [isOnView])

  // A touch shorter than 200 ms never starts this gesture, but still ends in onFinalize, with
  // isHold false. That is how a tap is told from a hold.
  const hold = Gesture.Pan()
    .maxPointers(1)
    .activateAfterLongPress(200)
    .onStart(() => {
      'worklet'
      // The shared value outlives a gesture, so the verdict of the last one has to go.
      fate.set('send')
      dragX.set(0)
      dragY.set(0)
      scheduleOnRN(start, 'held')
    })
    .onUpdate(({translationX, translationY}) => {
      'worklet'
      // The first verdict is final: sliding back neither undoes a cancel nor unlocks.
      if (fate.get() !== 'send') return
      dragX.set(Math.min(Math.max(translationX, cancelAt), 0))
      dragY.set(Math.min(Math.max(translationY, lockAt), 0))
      // Cancelling has precedence if both limits are passed at once. At a translation of -130 the
      // drag stays at -120 and the fate becomes cancel, though nothing is cancelled until the
      // finger lifts.
      if (translationX < cancelAt) fate.set('cancel')
      else if (translationY < lockAt) {
        fate.set('lock')
        // The finger no longer steers, so the circles glide back to the microphone.
        dragX.set(withTiming(0))
        dragY.set(withTiming(0))
        scheduleOnRN(lock)
      }
    })
    .onFinalize((_event, isHold) => {
      'worklet'
      scheduleOnRN(lift, isHold)
    })

  // During an edit the staged recording is hidden, not dropped, and shows again afterwards if it
  // is still staged. Its path is the key, so another recording gets a fresh preview.
  return (
    <>
      <GestureDetector gesture={hold}>
        <View
          accessible
          accessibilityActions={[{name: 'activate'}]}
          aria-label="Record audio"
          collapsable={false}
          role="button"
          style={styles.microphone}
          // A screen reader has no finger to hold.
          onAccessibilityAction={() => start('locked')}
        >
          <Icon type="iconfont-mic" />
        </View>
      </GestureDetector>
      {tooltip}
      {recorder.staged && !isEditing && (
        <Portal hostName={previewHost}>
          <AudioSend
            key={recorder.staged.path}
            recording={recorder.staged}
            onDiscard={recorder.discardStaged}
            onSend={recorder.sendStaged}
          />
        </Portal>
      )}
      {phase !== 'hidden' && (
        <ConvOverlayPortal>
          <RecordingOverlay
            amp={amp}
            dragX={dragX}
            dragY={dragY}
            fade={fade}
            isLocked={phase === 'locked'}
            isRecording={isRecording}
            onCancel={cancel}
            onSend={send}
            onStage={stage}
          />
        </ConvOverlayPortal>
      )}
    </>
  )
}

const useStyles = styleSheetCreate(() => ({
  microphone: {...globalStyles.flexBoxCenter, height: 40, width: 40},
}))
