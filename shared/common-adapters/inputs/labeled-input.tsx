/*
 * Draws a framed field whose label fills the empty box and shrinks to the top once the field is in
 * use. A press on the frame focuses the field, and `useFramedInput` reports the focus back. That
 * focus and the text, remembered here for owners that pass no `value`, decide the label's size and
 * whether the hint may show.
 */
import {useState} from 'react'
import type {StyleProp, ViewStyle} from 'react-native'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {Box} from '../layout/box'
import {Text} from '../text/text'
import {metaData} from '../text/text-types'
import {Frame, useFramedInput} from './frame'
import {PlainInput, type PlainInputProps} from './plain-input'

interface LabeledInputProps extends PlainInputProps {
  containerStyle?: StyleProp<ViewStyle>
  error?: boolean
  /** Stands in the field as long as it is empty and the label doesn't. */
  hoverPlaceholder?: string
  /** The label: inside the empty box, and above the text once there is one. */
  placeholder?: string
}

/**
 * `placeholder` never reaches the field as such: it is drawn as the label and also names the field
 * for screen readers.
 */
export const LabeledInput = ({
  autoFocus,
  containerStyle,
  disabled,
  error,
  hoverPlaceholder,
  multiline,
  onBlur,
  onChangeText,
  onFocus,
  placeholder,
  ref,
  style,
  textType = 'BodySemibold',
  value,
  ...inputProps
}: LabeledInputProps) => {
  const styles = useStyles()
  const {focus, focused, inputProps: framed} = useFramedInput({autoFocus, disabled, onBlur, onFocus, ref})
  const [ownText, setOwnText] = useState('')
  // A multiline label is small from the start, because it lies above the text and not over it. An
  // empty `value` counts as given: with "" the label is large again after a blur, whatever
  // `ownText` holds.
  const isSmall = focused || multiline || (value ?? ownText) !== ''
  const {fontSize} = metaData[textType]
  // At a font size of 16, a single line is 64 points high, and a multiline box starts at 2 * 16 +
  // 48 = 80 and can grow with its text.
  const size = multiline ? {minHeight: 2 * fontSize + roomAround} : {height: fontSize + roomAround}
  return (
    <Frame
      error={error}
      focused={focused}
      style={[globalStyles.fullWidth, size, containerStyle]}
      onClick={focus}
    >
      <Box style={[styles.label, !multiline && globalStyles.fillAbsolute, !isSmall && styles.large]}>
        <Text
          lineClamp={multiline ? undefined : 1}
          style={isSmall ? (focused ? styles.focused : styles.black) : styles.grey}
          type={isSmall ? 'BodyTinySemibold' : 'BodySemibold'}
        >
          {placeholder}
        </Text>
      </Box>
      <PlainInput
        {...inputProps}
        {...framed}
        aria-label={placeholder}
        multiline={multiline}
        placeholder={isSmall ? hoverPlaceholder : undefined}
        style={[styles.field, multiline && styles.belowLabel, style]}
        textType={textType}
        value={value}
        onChangeText={text => {
          setOwnText(text)
          onChangeText?.(text)
        }}
      />
    </Frame>
  )
}

const roomAround = 48

/**
 * The label of a single line covers the whole box, so `pointerEvents` has to let taps through to
 * what lies below. The top margin of `field` keeps the text clear of that label; `belowLabel`
 * replaces it where the label takes up room of its own.
 */
const useStyles = styleSheetCreate(colors => ({
  belowLabel: {marginTop: globalMargins.xtiny},
  black: {color: colors.black},
  field: {marginBottom: globalMargins.xsmall, marginHorizontal: globalMargins.xsmall, marginTop: 30},
  focused: {color: colors.blueDarkOrBlueLight},
  grey: {color: colors.black_50},
  label: {
    marginHorizontal: globalMargins.xsmall,
    paddingTop: globalMargins.tiny,
    pointerEvents: 'none',
  },
  large: {justifyContent: 'center', paddingTop: 0},
}))
