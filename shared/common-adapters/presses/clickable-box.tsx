import type {ReactNode, Ref} from 'react'
import type {
  AccessibilityProps,
  GestureResponderEvent,
  Insets,
  StyleProp,
  View,
  ViewStyle,
} from 'react-native'
import {Box} from '../layout/box'
import {NativePressable} from './native-pressable'

type PressHandler = (event: GestureResponderEvent) => void

interface ClickableBoxProps extends AccessibilityProps {
  /** How much of the content is left to see while it is pressed. */
  activeOpacity?: number
  children?: ReactNode
  /** It takes no press, as without `onClick`, but keeps the keyboard's focus until it takes them again. */
  disabled?: boolean
  /** Whether a press shows. */
  feedback?: boolean
  /** Room around the box that takes presses too. */
  hitSlop?: Insets
  onClick?: PressHandler
  onLongPress?: PressHandler
  onPressIn?: PressHandler
  onPressOut?: PressHandler
  ref?: Ref<View>
  style?: StyleProp<ViewStyle>
}

/**
 * Without `onClick` it is a plain box, and a press on it goes to the box around it. Say `role="button"`, or
 * "link" if it may hold other buttons: the browser has no button in a button.
 */
export const ClickableBox = ({
  activeOpacity = 0.7,
  children,
  disabled,
  feedback = true,
  hitSlop,
  onClick,
  onLongPress,
  onPressIn,
  onPressOut,
  ref,
  style,
  ...accessibility
}: ClickableBoxProps) => {
  const off = disabled && {'aria-disabled': true}
  if (!onClick)
    return (
      <Box {...accessibility} {...off} {...(ref && {ref})} style={style}>
        {children}
      </Box>
    )
  return (
    <NativePressable
      {...accessibility}
      {...off}
      disabled={disabled}
      {...(accessibility.accessible === false && {tabIndex: -1})}
      ref={ref}
      hitSlop={hitSlop}
      style={({pressed}) => [rounded, style, feedback && pressed && {opacity: activeOpacity}]}
      onLongPress={onLongPress}
      onPress={onClick}
      onPressIn={onPressIn}
      onPressOut={onPressOut}
    >
      {children}
    </NativePressable>
  )
}

const rounded = {borderRadius: 3}
