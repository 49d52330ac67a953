/*
 * Draws a text field over a coloured line, either as one row with a label beside it or as a column
 * with a hint above and an error below. `useFramedInput` follows the focus and passes the caller's
 * reference on to the field. The text is remembered here as well, so the hint knows when to float
 * even if the owner passes no `value`. Both layouts place the same `field` element.
 */
import {type ReactNode, useState} from 'react'
import type {StyleProp, TextStyle, ViewStyle} from 'react-native'
import {globalMargins, globalStyles, styleSheetCreate, useColors} from '@/styles'
import {Box2} from '../box'
import {Text} from '../text'
import {useFramedInput} from './frame'
import {PlainInput, type PlainInputProps} from './plain-input'

/**
 * `hintText` takes the place of `placeholder`, and `small` decides the text type. `style` is for
 * the outer box, `inputStyle` for the field itself.
 */
interface InputProps extends Omit<PlainInputProps, 'placeholder' | 'style' | 'textType'> {
  errorStyle?: StyleProp<TextStyle>
  errorText?: string
  /** Between the field and the line for errors. */
  errorTextComponent?: ReactNode
  /** Floats above the text in place of the hint. */
  floatingHintTextOverride?: string
  hideLabel?: boolean
  /**
   * The line turns transparent but keeps its width, so the layout doesn't move.
   */
  hideUnderline?: boolean
  /** Stands in the empty field, and floats above the text. */
  hintText?: string
  inputStyle?: StyleProp<TextStyle>
  /** A single row, without hint and errors. */
  small?: boolean
  /**
   * Shown only together with `small`, and not with `hideLabel`.
   */
  smallLabel?: string
  smallLabelStyle?: StyleProp<TextStyle>
  style?: StyleProp<ViewStyle>
}

/** A field over a line, with a hint that floats above the text. */
export const Input = ({
  autoFocus,
  disabled,
  errorStyle,
  errorText,
  errorTextComponent,
  floatingHintTextOverride,
  hideLabel,
  hideUnderline,
  hintText,
  inputStyle,
  onBlur,
  onChangeText,
  onFocus,
  ref,
  small,
  smallLabel,
  smallLabelStyle,
  style,
  value,
  ...fieldProps
}: InputProps) => {
  const colors = useColors()
  const styles = useStyles()
  // Counts only while `value` is undefined; an empty `value` is still a value and wins.
  const [ownText, setOwnText] = useState('')
  const {focused, inputProps} = useFramedInput({autoFocus, disabled, onBlur, onFocus, ref})
  // The first match wins: hidden, error, focus, rest. A focused field with an `errorText` is
  // therefore red, not blue. In the small layout this colour is the only sign of the error.
  const underline = {
    borderBottomColor:
      colors[hideUnderline ? 'transparent' : errorText ? 'red' : focused ? 'blue' : 'black_10_on_white'],
  }
  // `inputProps` is spread after `fieldProps`, so nothing in the latter can replace the focus
  // handlers or the reference that `focused` depends on.
  const field = (
    <PlainInput
      {...fieldProps}
      {...inputProps}
      placeholder={hintText}
      placeholderColor={colors.black_40}
      style={[!small && styles.large, inputStyle]}
      textType={small ? 'Body' : 'Header'}
      value={value}
      onChangeText={text => {
        setOwnText(text)
        onChangeText?.(text)
      }}
    />
  )
  if (small)
    return (
      <Box2 fullWidth direction="horizontal" gap="tiny" style={[styles.underline, underline, style]}>
        {smallLabel && !hideLabel && (
          <Text style={[styles.smallLabel, smallLabelStyle]} type="BodySemibold">
            {smallLabel}
          </Text>
        )}
        {field}
      </Box2>
    )
  // With text "a" and no override, the hint's line reads `hintText`; with no text it is empty.
  // `hideLabel` removes that line altogether.
  return (
    <Box2 direction="vertical" style={[styles.column, style]}>
      {!hideLabel && (
        <Text center style={styles.hint} type="BodySmall">
          {(value ?? ownText) && (floatingHintTextOverride ?? hintText)}
        </Text>
      )}
      <Box2 direction="vertical" style={[styles.underline, underline]}>
        {field}
      </Box2>
      {errorTextComponent}
      <Text center style={errorStyle} type="BodySmallError">
        {errorText}
      </Text>
    </Box2>
  )
}

const useStyles = styleSheetCreate(colors => ({
  column: {maxWidth: 400},
  hint: {color: colors.blueDarkOrBlueLight, marginBottom: globalMargins.tiny},
  large: {...globalStyles.fontSemibold, minWidth: 200, textAlign: 'center'},
  smallLabel: {color: colors.blueDarkOrBlueLight},
  underline: {borderBottomWidth: 1, paddingBottom: globalMargins.xtiny},
}))
