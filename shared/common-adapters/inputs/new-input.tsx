/*
 * Draws a field in a framed row, with an icon and a prefix before it and a decoration after it. A
 * press on the frame focuses the field, and the focus it reports colours the border. No text is
 * kept here: `value` and `onChangeText` go straight to the plain input.
 */
import type {ReactNode} from 'react'
import type {StyleProp, ViewStyle} from 'react-native'
import {globalMargins, styleSheetCreate, useColors} from '@/styles'
import {regularHeight} from '../buttons/button'
import {Icon, type IconType} from '../icon'
import {Text} from '../text/text'
import {metaData} from '../text/text-types'
import {Frame, useFramedInput} from './frame'
import {PlainInput, type PlainInputProps} from './plain-input'

interface NewInputProps extends PlainInputProps {
  containerStyle?: StyleProp<ViewStyle>
  /** Stands after the field. */
  decoration?: ReactNode
  error?: boolean
  /**
   * Also drops the minimum height and side padding of `bordered`, which leaves only the row's own
   * padding.
   */
  hideBorder?: boolean
  /**
   * A glyph is drawn in the font size of `textType`, to match the text beside it.
   */
  icon?: IconType
  /** What the typed text goes on from, such as "#". */
  prefix?: string
}

export const NewInput = ({
  autoFocus,
  containerStyle,
  decoration,
  disabled,
  error,
  hideBorder,
  icon,
  onBlur,
  onFocus,
  prefix,
  ref,
  textType = 'BodySemibold',
  ...inputProps
}: NewInputProps) => {
  const colors = useColors()
  const styles = useStyles()
  // The props taken out above come back wrapped in `framed`. It has to be spread after
  // `inputProps`, so that the field gets the inner reference that `focus` works through.
  const {focus, focused, inputProps: framed} = useFramedInput({autoFocus, disabled, onBlur, onFocus, ref})
  return (
    <Frame
      error={error}
      focused={focused}
      hideBorder={hideBorder}
      style={[styles.row, !hideBorder && styles.bordered, containerStyle]}
      onClick={focus}
    >
      {icon && (
        <Icon
          color={colors.black_20}
          fontSize={metaData[textType].fontSize}
          style={styles.icon}
          type={icon}
        />
      )}
      {prefix && (
        <Text lineClamp={1} style={styles.prefix} type={textType}>
          {prefix}
        </Text>
      )}
      <PlainInput {...inputProps} {...framed} textType={textType} />
      {decoration}
    </Frame>
  )
}

/**
 * At the sides, `paddingHorizontal` beats the general `padding` of `row`.
 */
const useStyles = styleSheetCreate(() => ({
  bordered: {minHeight: regularHeight, paddingHorizontal: globalMargins.tiny},
  icon: {marginRight: globalMargins.xtiny},
  // A long one leaves room to type in.
  prefix: {flexShrink: 0, maxWidth: '60%'},
  row: {alignItems: 'center', flexDirection: 'row', padding: globalMargins.xtiny},
}))
