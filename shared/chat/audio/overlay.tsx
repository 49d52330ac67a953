/*
 * Draws the circles, hints and buttons around the microphone during a recording. Finger, level and
 * fade arrive as shared values, so the motion runs on the UI thread without rendering again; React
 * props decide which parts exist. The circles share one centre, and transforms move and scale them
 * from there. Touches on the microphone are handled by the owner, which gets the buttons' presses
 * through callbacks.
 */
import {useState} from 'react'
import Animated, {
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useDerivedValue,
  withTiming,
} from 'react-native-reanimated'
import {Box, Icon, Text, useInterval} from '@/common-adapters'
import {useScreenOn} from '@/platform/screen-on'
import {globalStyles, styleSheetCreate, useColors} from '@/styles'
import {formatAudioRecordDuration} from '@/util/format-duration'

interface Motion {
  /**
   * Both drags are 0 at rest and negative to the left and upwards; the recorder stops them at -120
   * and -100.
   */
  dragX: SharedValue<number>
  dragY: SharedValue<number>
  /** How far the overlay is there, from 0 to 1. */
  fade: SharedValue<number>
}

interface Props extends Motion {
  /** The scale of the circle that shows the level. */
  amp: SharedValue<number>
  isLocked: boolean
  /**
   * False while the overlay fades out, when isLocked is false too.
   */
  isRecording: boolean
  onCancel: () => void
  onSend: () => void
  onStage: () => void
}

/** From 1 to 0 over the first 50 points of a drag. */
const leftOf = (drag: number) => {
  'worklet'
  // A drag of -25 gives 0.5. The clamp holds the result at 0 beyond -50 and at 1 for a drag the
  // other way. Upward drags are measured with it as well.
  return interpolate(drag, [-50, 0], [0, 1], 'clamp')
}

/** What lies over the conversation while the microphone is on. */
export const RecordingOverlay = ({
  amp,
  isLocked,
  isRecording,
  onCancel,
  onSend,
  onStage,
  ...motion
}: Props) => {
  const colors = useColors()
  const styles = useStyles()
  const {dragX, dragY, fade} = motion
  // The circles fade on the way to the left, unless the finger also goes up.
  const presence = useDerivedValue(() => (dragY.get() < -10 ? 1 : leftOf(dragX.get())))
  const faded = useAnimatedStyle(() => ({opacity: fade.get()}))
  const background = useAnimatedStyle(() => ({opacity: 0.9 * fade.get(), transform: [{scale: fade.get()}]}))
  // The level circle is 34 points wide and the recorder scales it from 3 to 8, so silence gives
  // 102 points, a thin ring around the inner circle of 84. Moving before scaling keeps the shift
  // in plain points, so both circles travel together.
  const level = useAnimatedStyle(() => ({
    opacity: presence.get(),
    transform: [{translateY: dragY.get()}, {scale: amp.get() * fade.get()}],
  }))
  const inner = useAnimatedStyle(() => ({
    opacity: presence.get(),
    transform: [{translateY: dragY.get()}, {scale: fade.get()}],
  }))
  // Waits unseen 50 points below the microphone and rises to 100 above it on locking. As isLocked
  // turns false when the overlay fades, the button leaves by the same way and needs no share of
  // the fade.
  const sendButton = useAnimatedStyle(() => ({
    opacity: withTiming(isLocked ? 1 : 0),
    transform: [{translateY: withTiming(isLocked ? -100 : 50)}],
  }))
  const white = colors.whiteOrWhite
  return (
    <Box style={styles.layer}>
      <Animated.View style={[styles.background, background]} />
      <Animated.View style={[styles.level, isLocked && styles.levelLocked, level]} />
      <Animated.View style={[styles.inner, isLocked && styles.innerLocked, inner]}>
        {isLocked ? (
          <Icon color={white} hint="Stop recording" padding="medium" type="iconfont-stop" onClick={onStage} />
        ) : (
          <Icon color={white} type="iconfont-mic" />
        )}
      </Animated.View>
      <Animated.View style={[styles.send, sendButton]}>
        <Icon
          color={white}
          hint="Send the recording"
          padding="tiny"
          sizeType="Small"
          type="iconfont-arrow-full-up"
          onClick={isLocked ? onSend : undefined}
        />
      </Animated.View>
      {isRecording && !isLocked && (
        <>
          <LockHint {...motion} presence={presence} />
          <CancelHint {...motion} />
        </>
      )}
      {isLocked && (
        <Text style={styles.cancel} type="BodySmallPrimaryLink" onClick={onCancel}>
          Cancel
        </Text>
      )}
      <Animated.View style={[styles.counter, faded]}>{isRecording && <AudioCounter />}</Animated.View>
    </Box>
  )
}

const LockHint = ({dragY, fade, presence}: Motion & {presence: Readonly<SharedValue<number>>}) => {
  const styles = useStyles()
  // Rises from 20 to -130 as the overlay fades in, and by up to 20 more as the finger goes up,
  // reaching -150 at a drag of -50.
  const lock = useAnimatedStyle(() => ({
    opacity: fade.get() * presence.get(),
    transform: [{translateY: 20 - 150 * fade.get() - 20 * (1 - leftOf(dragY.get()))}],
  }))
  // Rests at -100, thus 30 points below the lock, and doesn't follow the finger: it vanishes over
  // the first 50 points upwards.
  const arrow = useAnimatedStyle(() => ({
    opacity: fade.get() * presence.get() * leftOf(dragY.get()),
    transform: [{translateY: 50 - 150 * fade.get()}],
  }))
  return (
    <>
      <Animated.View style={[styles.hint, lock]}>
        <Icon type="iconfont-lock" />
      </Animated.View>
      <Animated.View style={[styles.hint, arrow]}>
        <Icon sizeType="Tiny" type="iconfont-arrow-up" />
      </Animated.View>
    </>
  )
}

const CancelHint = ({dragX, fade}: Motion) => {
  const styles = useStyles()
  // Comes in from 220 points to the right, halfway there at a fade of 0.5, and gives way by up to
  // 8 points to a drag to the left.
  const row = useAnimatedStyle(() => ({
    opacity: fade.get(),
    transform: [{translateX: 220 * (1 - fade.get()) - 8 * (1 - leftOf(dragX.get()))}],
  }))
  // Arrow and cross lie in the same place and change over as the finger moves; at a drag of -25
  // both are half visible.
  const arrow = useAnimatedStyle(() => ({opacity: leftOf(dragX.get())}))
  const cross = useAnimatedStyle(() => ({opacity: 1 - leftOf(dragX.get())}))
  return (
    <Animated.View style={[styles.cancel, row]}>
      <Animated.View style={arrow}>
        <Icon sizeType="Tiny" type="iconfont-arrow-left" />
      </Animated.View>
      <Animated.View style={[styles.cross, cross]}>
        <Icon sizeType="Tiny" type="iconfont-close" />
      </Animated.View>
      <Text type="BodySmall">Slide to cancel</Text>
    </Animated.View>
  )
}

/**
 * Counts from its own mounting, so it has to be mounted when a recording starts and removed when
 * it ends.
 */
const AudioCounter = () => {
  // A recording ends when the screen goes dark, and whoever talks doesn't touch it.
  useScreenOn()
  // The function is passed, not called, so React reads the clock once, at the first render.
  const [since] = useState(Date.now)
  const [seconds, setSeconds] = useState(0)
  // Taken from the clock instead of adding one per tick, so late ticks don't add up to a lag.
  // Rounding makes a tick at 1.98 s show 2.
  useInterval(() => setSeconds(Math.round((Date.now() - since) / 1000)), 1000)
  return <Text type="BodyBold">{formatAudioRecordDuration(seconds * 1000)}</Text>
}

/** Where the middle of the microphone is, from the corner of the conversation. */
const microphone = {bottom: 22, right: 58}

/**
 * Places a circle of any size around the microphone's middle: for 84 the bottom is 22 - 42 = -20
 * and the right 58 - 42 = 16.
 */
const circle = (size: number) =>
  ({
    alignItems: 'center',
    borderRadius: size / 2,
    bottom: microphone.bottom - size / 2,
    height: size,
    justifyContent: 'center',
    position: 'absolute',
    right: microphone.right - size / 2,
    width: size,
  }) as const

/**
 * The layer covers the conversation yet lets touches through wherever no child takes them, and it
 * cuts off the background circle, which at 750 points reaches past the edges. The background and
 * level circles ignore touches for the same reason.
 */
const useStyles = styleSheetCreate(colors => ({
  background: {...circle(750), backgroundColor: colors.white, pointerEvents: 'none'},
  cancel: {
    alignItems: 'center',
    bottom: microphone.bottom - 20,
    flexDirection: 'row',
    gap: 8,
    padding: 12,
    position: 'absolute',
    right: microphone.right + 80,
  },
  counter: {bottom: microphone.bottom - 10, left: 10, position: 'absolute'},
  cross: {left: 12, position: 'absolute'},
  hint: circle(32),
  inner: {...circle(84), backgroundColor: colors.blue},
  innerLocked: {backgroundColor: colors.red},
  layer: {...globalStyles.fillAbsolute, overflow: 'hidden', pointerEvents: 'box-none'},
  level: {...circle(34), backgroundColor: colors.blueLighterOrBlueLight, pointerEvents: 'none'},
  levelLocked: {backgroundColor: colors.redLight},
  send: {...circle(32), backgroundColor: colors.blue},
}))
