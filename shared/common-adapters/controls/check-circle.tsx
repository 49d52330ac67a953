import type {ColorValue, StyleProp, ViewStyle} from 'react-native'
import {globalStyles, useColors} from '@/styles'
import {Icon} from '../icon'
import {Box} from '../layout/box'
import {ClickableBox} from '../presses/clickable-box'
import {touchSlop} from '../presses/touch-slop'

interface CheckCircleProps {
  checked: boolean
  checkedColor?: ColorValue
  color?: ColorValue
  disabled?: boolean
  disabledColor?: ColorValue
  fontSize?: number
  /** What is chosen, for those who can't see the row. */
  hint?: string
  onCheck?: (checked: boolean) => void
  style?: StyleProp<ViewStyle>
}

/** Marks a row of a list as chosen. Without `onCheck` the row takes its presses; a disabled one swallows them. */
export const CheckCircle = ({
  checked,
  checkedColor,
  color,
  disabled,
  disabledColor,
  fontSize = 20,
  hint,
  onCheck,
  style,
}: CheckCircleProps) => {
  const colors = useColors()
  const shown = disabled
    ? (disabledColor ?? colors.black_05OrWhite_10)
    : checked
      ? (checkedColor ?? colors.blue)
      : (color ?? colors.black_20OrWhite_20)
  return (
    <ClickableBox
      accessible
      aria-checked={checked}
      aria-disabled={disabled}
      aria-label={hint}
      hitSlop={touchSlop(fontSize, fontSize)}
      role="checkbox"
      style={style}
      onClick={onCheck && (() => !disabled && onCheck(!checked))}
    >
      {checked && !disabled && (
        // The tick is a hole, which would show the colour of the row.
        <Box
          style={[
            globalStyles.fillAbsolute,
            {backgroundColor: colors.whiteOrWhite, borderRadius: fontSize, margin: fontSize / 4},
          ]}
        />
      )}
      <Icon color={shown} fontSize={fontSize} type={checked ? 'iconfont-success' : 'iconfont-circle'} />
    </ClickableBox>
  )
}
