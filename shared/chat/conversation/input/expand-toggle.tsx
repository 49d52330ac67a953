/*
 * Draws the same arrow icon twice, in opposite corners of a small square button, and turns both by
 * one shared rotation. It keeps no state: a press only calls `onClick`, and the arrows turn when
 * the caller hands back another `expanded`.
 */
import Animated, {useReducedMotion} from 'react-native-reanimated'
import {Box, ClickableBox, Icon, touchSlop} from '@/common-adapters'
import {globalMargins, styleSheetCreate, useColors} from '@/styles'

interface Props {
  expanded: boolean
  onClick: () => void
}

/** Two arrows that point apart, or at each other once the text takes the whole room. */
export const ExpandToggle = ({expanded, onClick}: Props) => {
  const colors = useColors()
  const styles = useStyles()
  const turns = !useReducedMotion()
  // From 45 to 225 degrees is half a turn, so each arrow ends up pointing the opposite way. With
  // reduced motion the first entry is `false`, which a style array ignores, and the arrows jump to
  // their new angle.
  const rotation = [turns && turning, {transform: [{rotate: expanded ? '225deg' : '45deg'}]}]
  const arrow = <Icon color={colors.black_35} fontSize={18} type="iconfont-arrow-full-up" />
  return (
    <ClickableBox
      aria-expanded={expanded}
      aria-label={expanded ? 'Make the input smaller' : 'Make the input larger'}
      hitSlop={touchSlop(size, size)}
      role="button"
      style={styles.toggle}
      onClick={onClick}
    >
      <Box style={styles.upper}>
        <Animated.View style={rotation}>{arrow}</Animated.View>
      </Box>
      <Box style={styles.lower}>
        <Animated.View style={rotation}>{arrow}</Animated.View>
      </Box>
    </ClickableBox>
  )
}

/** The text's room grows as long as the arrows turn. */
export const expandingTime = 300

const size = 28
const turning = {transitionDuration: expandingTime, transitionProperty: 'transform'} as const

/**
 * The negative scale flips the lower arrow on both axes, which equals half a turn. That is why one
 * rotation serves both.
 */
const useStyles = styleSheetCreate(() => ({
  lower: {bottom: -1, left: -1, position: 'absolute', transform: [{scale: -0.6}]},
  toggle: {height: size, margin: globalMargins.xtiny, width: size},
  upper: {position: 'absolute', right: -1, top: -1, transform: [{scale: 0.6}]},
}))
