/*
 * Draws progress as a pie: a blue half turns with a spring, and a fixed half on top of it hides or
 * completes it.
 */
import Animated, {useAnimatedStyle, withSpring} from 'react-native-reanimated'
import {Box} from '@/common-adapters'
import {globalStyles, styleSheetCreate} from '@/styles'

/** Fills clockwise from the top. */
export const PieSlice = ({degrees}: {degrees: number}) => {
  const styles = useStyles()
  // At 90 degrees the grey left half covers all but the first quarter. At 270 the turned half
  // spans 90 to 270, and the fixed one, now blue on the right, fills 0 to 180.
  const turn = useAnimatedStyle(() => ({transform: [{rotate: withSpring(`${degrees}deg`)}]}))
  return (
    <Box style={styles.disc}>
      <Animated.View style={[globalStyles.fillAbsolute, turn]}>
        <Box style={[styles.half, styles.filled]} />
      </Animated.View>
      <Box style={[styles.half, degrees > 180 && [styles.filled, styles.right]]} />
    </Box>
  )
}

const useStyles = styleSheetCreate(colors => ({
  disc: {backgroundColor: colors.greyLight, borderRadius: 8, height: 16, overflow: 'hidden', width: 16},
  filled: {backgroundColor: colors.blue},
  half: {backgroundColor: colors.greyLight, height: 16, position: 'absolute', width: 8},
  right: {left: 8},
}))
