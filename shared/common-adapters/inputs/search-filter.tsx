import {useEffect, useEffectEvent, useState} from 'react'
import type {StyleProp, ViewStyle} from 'react-native'
import {borderRadius, globalMargins, globalStyles, styleSheetCreate, useColors} from '@/styles'
import {Icon, type IconType} from '../icon'
import {Box, Box2} from '../layout/box'
import {ProgressIndicator} from '../loading/progress-indicator'
import {ClickableBox} from '../presses/clickable-box'
import {touchSlop} from '../presses/touch-slop'
import {Text} from '../text/text'
import {Frame, useFramedInput} from './frame'
import {keepFocus} from './keep-focus'
import {PlainInput, type PlainInputProps} from './plain-input'

type FieldProps = Pick<
  PlainInputProps,
  'dummyInput' | 'onBlur' | 'onEnterKeyDown' | 'onFocus' | 'onKeyPress' | 'ref' | 'value'
>

interface SearchFilterProps extends FieldProps {
  /** Takes the focus when it is first shown, and whenever this turns on. */
  focusOnMount?: boolean
  icon?: IconType
  /** Shows "Cancel" beside the box, and the icon in the box only clears the text. */
  mobileCancelButton?: boolean
  /** Without it, cancelling clears the text. */
  onCancel?: () => void
  onChange?: (text: string) => void
  /** Makes the whole box a button: nothing can be typed. So does `dummyInput`, which then calls `onFocus`. */
  onClick?: () => void
  /** It stands on a coloured ground. */
  onColor?: boolean
  placeholderCentered?: boolean
  placeholderText?: string
  /** Whether the icon that cancels shows; if not given, while the field is in use, or beside "Cancel" with text. */
  showXOverride?: boolean
  style?: StyleProp<ViewStyle>
  /** The search is going on. */
  waiting?: boolean
}

/** The search box above a list. Its owner searches, and waits with that if it takes long. */
export const SearchFilter = ({
  dummyInput,
  focusOnMount = false,
  icon,
  mobileCancelButton,
  onBlur,
  onCancel,
  onChange,
  onClick,
  onColor,
  onFocus,
  placeholderCentered,
  placeholderText,
  ref,
  showXOverride,
  style,
  value,
  waiting,
  ...fieldProps
}: SearchFilterProps) => {
  const colors = useColors()
  const styles = useStyles()
  const framed = useFramedInput({autoFocus: focusOnMount, onBlur, onFocus, ref})
  const {blur, focus, focused, inputProps} = framed
  // The field holds the text, so that most letters redraw nothing but the field.
  const [holdsText, setHoldsText] = useState(false)
  const hasText = value === undefined ? holdsText : value !== ''
  const isTyping = focused || hasText
  const takeFocus = useEffectEvent(focus)
  useEffect(() => {
    if (!focusOnMount) return undefined
    // What the field stands in has to be there first.
    const timeout = setTimeout(() => takeFocus(), 20)
    return () => clearTimeout(timeout)
  }, [focusOnMount])

  const change = (next: string) => {
    setHoldsText(next !== '')
    onChange?.(next)
  }
  const clear = () => {
    framed.clear()
    change('')
  }
  const cancel = () => {
    blur()
    if (onCancel) onCancel()
    else clear()
  }

  const onlyClears = hasText && (mobileCancelButton || !onCancel)
  const box = [styles.box, onColor && styles.opaque]
  const hint = (
    <Box2
      direction="horizontal"
      gap="tiny"
      pointerEvents="none"
      style={placeholderCentered ? styles.centered : styles.hint}
    >
      {icon && <Icon color={colors.black_50} sizeType="Small" type={icon} />}
      <Text lineClamp={1} style={styles.placeholder} type="BodySemibold">
        {value || placeholderText}
      </Text>
    </Box2>
  )
  const press = onClick ?? (dummyInput ? onFocus : undefined)
  if (press)
    return (
      <Box2 direction="horizontal" style={[styles.row, style]}>
        <ClickableBox
          aria-label={placeholderText}
          hitSlop={touchSlop(32)}
          role="button"
          style={box}
          onClick={() => press()}
        >
          {hint}
        </ClickableBox>
      </Box2>
    )
  return (
    <Box2 direction="horizontal" gap="small" style={[styles.row, style]}>
      {mobileCancelButton && (
        <Box {...keepFocus} style={styles.cancel}>
          <Text type="BodyBigLink" onClick={cancel}>
            Cancel
          </Text>
        </Box>
      )}
      <Frame hideBorder focused={focused} style={[box, focused && styles.focused]} onClick={focus}>
        {!isTyping && hint}
        <PlainInput
          {...fieldProps}
          {...inputProps}
          aria-label={placeholderText}
          placeholder={isTyping ? placeholderText : undefined}
          returnKeyType="search"
          style={styles.field}
          textType="BodySemibold"
          value={value}
          onChangeText={change}
        />
        {waiting && <ProgressIndicator />}
        {(showXOverride ?? (mobileCancelButton ? hasText : isTyping)) && (
          <Box {...keepFocus}>
            <Icon
              color={colors.black_50}
              hint={onlyClears ? 'Clear' : 'Stop searching'}
              padding="tiny"
              sizeType="Small"
              // Without text it goes as soon as a keyboard has left the field, whose focus would be lost with it.
              tabIndex={hasText || showXOverride ? 0 : -1}
              type="iconfont-remove"
              onClick={mobileCancelButton ? clear : cancel}
            />
          </Box>
        )}
      </Frame>
    </Box2>
  )
}

const useStyles = styleSheetCreate(colors => ({
  box: {
    alignItems: 'center',
    backgroundColor: colors.black_10,
    borderRadius,
    flexDirection: 'row',
    flexGrow: 1,
    flexShrink: 1,
    height: 32,
  },
  cancel: {flexShrink: 0},
  centered: {...globalStyles.fillAbsolute, justifyContent: 'center'},
  field: {marginHorizontal: globalMargins.tiny},
  focused: {backgroundColor: colors.black_05},
  hint: {...globalStyles.fillAbsolute, marginHorizontal: globalMargins.tiny},
  opaque: {backgroundColor: colors.white},
  placeholder: {color: colors.black_35},
  row: {marginHorizontal: globalMargins.small},
}))
