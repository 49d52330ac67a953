/*
 * Draws a ratio as a short bar. The fill springs towards each new ratio, while the value for
 * screen readers jumps there at once.
 */
import {useEffect} from 'react'
import type {StyleProp, ViewStyle} from 'react-native'
import Animated, {useAnimatedStyle, useSharedValue, withSpring} from 'react-native-reanimated'
import {styleSheetCreate} from '@/styles'
import {clamp} from '@/util/clamp'
import {Box} from '../layout/box'

interface Props {
  fillStyle?: StyleProp<ViewStyle>
  /** From 0, empty, to 1, full. */
  ratio: number
  style?: StyleProp<ViewStyle>
}

export const ProgressBar = ({fillStyle, ratio, style}: Props) => {
  const styles = useStyles()
  const full = clamp(ratio, 0, 1)
  // Starts at the first ratio, so that a bar that appears half full doesn't grow from nothing.
  const shown = useSharedValue(full)
  useEffect(() => shown.set(withSpring(full)), [full, shown])
  // A spring may run past its end; what exceeds the track is cut off by its hidden overflow.
  const width = useAnimatedStyle(() => ({width: `${shown.get() * 100}%`}))
  return (
    <Box
      accessible
      aria-valuemax={100}
      aria-valuenow={Math.round(full * 100)}
      role="progressbar"
      style={[styles.track, style]}
    >
      <Animated.View style={[styles.fill, fillStyle, width]} />
    </Box>
  )
}

const useStyles = styleSheetCreate(colors => ({
  fill: {backgroundColor: colors.blue, borderRadius: 3, height: 4},
  track: {backgroundColor: colors.greyLight, borderRadius: 3, height: 4, overflow: 'hidden', width: 64},
}))
