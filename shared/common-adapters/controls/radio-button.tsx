/*
 * Draws a circle, with a dot in it while selected, and a label, all in one pressable row. It keeps
 * no state: a press passes the opposite of `selected` to `onSelect`, and the drawing changes once
 * the owner hands in the new value. A press on a selected button thus reports false.
 */
import type {ReactNode} from 'react'
import type {StyleProp, ViewStyle} from 'react-native'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {Box} from '../layout/box'
import {ClickableBox} from '../presses/clickable-box'
import {touchSlop} from '../presses/touch-slop'
import {Text} from '../text/text'

interface RadioButtonProps {
  /**
   * Blocks the whole row, label included, but fades the circle alone.
   */
  disabled?: boolean
  /**
   * A string becomes body text that may shrink to fit the row. Anything else is drawn as it is and
   * brings its own style.
   */
  label: ReactNode
  /** In a group its argument says nothing: the owner selects this one. */
  onSelect: (selected: boolean) => void
  selected: boolean
  style?: StyleProp<ViewStyle>
}

export const RadioButton = ({disabled, label, onSelect, selected, style}: RadioButtonProps) => {
  const styles = useStyles()
  return (
    <ClickableBox
      aria-checked={selected}
      disabled={disabled}
      hitSlop={touchSlop(30)}
      role="radio"
      style={[styles.row, style]}
      onClick={() => onSelect(!selected)}
    >
      <Box style={[styles.circle, selected && styles.selected, disabled && styles.disabled]}>
        {selected && <Box style={styles.dot} />}
      </Box>
      {typeof label === 'string' ? (
        <Text style={styles.label} type="Body">
          {label}
        </Text>
      ) : (
        label
      )}
    </ClickableBox>
  )
}

/**
 * The radius is half of this, 11, which makes the box a circle. Its border leaves 20 inside, so
 * the centred dot of 10 has 5 around it on each side.
 */
const size = 22

const useStyles = styleSheetCreate(colors => ({
  circle: {
    ...globalStyles.flexBoxCenter,
    backgroundColor: colors.white,
    borderColor: colors.black_20,
    borderRadius: size / 2,
    borderWidth: 1,
    height: size,
    marginRight: globalMargins.tiny,
    width: size,
  },
  disabled: {opacity: 0.4},
  dot: {backgroundColor: colors.blue, borderRadius: 5, height: 10, width: 10},
  label: {flexShrink: 1},
  row: {alignItems: 'center', flexDirection: 'row', paddingVertical: globalMargins.xtiny},
  selected: {borderColor: colors.blue},
}))
