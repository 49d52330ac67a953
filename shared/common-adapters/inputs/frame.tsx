import {type ReactNode, useImperativeHandle, useRef, useState} from 'react'
import type {StyleProp, ViewStyle} from 'react-native'
import {styleSheetCreate} from '@/styles'
import {NativePressable} from '../presses/native-pressable'
import type {PlainInput, PlainInputProps} from './plain-input'

interface FrameProps {
  children: ReactNode
  error?: boolean
  focused: boolean
  hideBorder?: boolean
  onClick: () => void
  style?: StyleProp<ViewStyle>
}

/** The box around a field. It tells focus and errors by its border, and a tap anywhere on it begins to edit. */
export const Frame = ({children, error, focused, hideBorder, onClick, style}: FrameProps) => {
  const styles = useStyles()
  return (
    <NativePressable
      // What a screen reader looks for is the field.
      accessible={false}
      style={[
        styles.frame,
        focused && styles.focused,
        error && styles.error,
        hideBorder && styles.hideBorder,
        style,
      ]}
      tabIndex={-1}
      onPress={onClick}
    >
      {children}
    </NativePressable>
  )
}

/** For an input in a frame, which hands its own reference on to the field. */
export const useFramedInput = ({
  autoFocus = false,
  disabled,
  onBlur,
  onFocus,
  ref,
}: Pick<PlainInputProps, 'autoFocus' | 'disabled' | 'onBlur' | 'onFocus' | 'ref'>) => {
  const input = useRef<PlainInput>(null)
  useImperativeHandle<PlainInput | null, PlainInput | null>(ref, () => input.current)
  const [focused, setFocused] = useState(autoFocus)
  return {
    blur: () => input.current?.blur(),
    clear: () => input.current?.clear(),
    focus: () => input.current?.focus(),
    focused,
    inputProps: {
      autoFocus,
      disabled,
      onBlur: () => {
        setFocused(false)
        onBlur?.()
      },
      onFocus: () => {
        if (disabled) return
        setFocused(true)
        onFocus?.()
      },
      ref: input,
    },
  }
}

const useStyles = styleSheetCreate(colors => ({
  error: {borderColor: colors.red},
  focused: {borderColor: colors.blue},
  frame: {backgroundColor: colors.white, borderColor: colors.black_10, borderRadius: 4, borderWidth: 1},
  hideBorder: {borderWidth: 0},
}))
