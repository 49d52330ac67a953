import {useEffect, useState} from 'react'
import Animated, {
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated'
import {Text} from '@/common-adapters'
import {borderRadius, globalMargins, styleSheetCreate} from '@/styles'
import {ConvOverlayPortal} from '../conversation/conv-overlay'

const fading = {duration: 200}
const staying = 1000

/** Tells who only taps the microphone how it works. */
export const useTooltip = () => {
  const [isShown, setShown] = useState(false)
  useEffect(() => {
    if (!isShown) return undefined
    const timeout = setTimeout(() => setShown(false), staying + 2 * fading.duration)
    return () => clearTimeout(timeout)
  }, [isShown])
  return {
    flashTip: () => setShown(true),
    tooltip: isShown && (
      <ConvOverlayPortal>
        <Tooltip />
      </ConvOverlayPortal>
    ),
  }
}

const Tooltip = () => {
  const styles = useStyles()
  // Otherwise it would be over at once.
  const fades = !useReducedMotion()
  const opacity = useSharedValue(fades ? 0 : 1)
  const shown = useAnimatedStyle(() => ({opacity: opacity.get()}))
  useEffect(() => {
    if (fades) opacity.set(withSequence(withTiming(1, fading), withDelay(staying, withTiming(0, fading))))
  }, [fades, opacity])
  return (
    <Animated.View role="alert" style={[styles.tip, shown]}>
      <Text style={styles.text} type="BodySmall">
        Hold to record audio.
      </Text>
    </Animated.View>
  )
}

const useStyles = styleSheetCreate(colors => ({
  text: {color: colors.white},
  tip: {
    backgroundColor: colors.black,
    borderRadius,
    bottom: 45,
    paddingHorizontal: globalMargins.tiny,
    paddingVertical: globalMargins.xtiny,
    pointerEvents: 'none',
    position: 'absolute',
    right: 20,
  },
}))
