import {useEffect} from 'react'
import Animated, {
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated'
import {styleSheetCreate} from '@/styles'
import {DelayedMounting} from './delayed-mounting'

/** A line at the top edge of its container that begins to pulse when loading takes more than a second. */
export const LoadingLine = () => (
  <DelayedMounting delay={1000}>
    <Pulse />
  </DelayedMounting>
)

const Pulse = () => {
  const styles = useStyles()
  // Where nothing may move, the pulse stays as it begins.
  const shown = useSharedValue(useReducedMotion() ? 1 : 0)
  useEffect(() => shown.set(withRepeat(withTiming(1, {duration: 600}), -1, true)), [shown])
  const opacity = useAnimatedStyle(() => ({opacity: shown.get()}))
  return <Animated.View aria-hidden style={[styles.line, opacity]} />
}

const useStyles = styleSheetCreate(colors => ({
  line: {backgroundColor: colors.blue, height: 1, left: 0, position: 'absolute', top: 0, width: '100%'},
}))
