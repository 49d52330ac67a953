import {type ComponentProps, type ReactNode, type Ref, useEffect, useRef} from 'react'
import type {GestureResponderEvent, StyleProp, TextStyle, View, ViewStyle} from 'react-native'
import {
  borderRadius,
  type ColorName,
  globalMargins,
  globalStyles,
  colors as lightColors,
  styleSheetCreate,
  useColors,
} from '@/styles'
import {getLastTap, noteChange, noteNewMeaning} from '@/util/second-tap'
import {Animation} from '../animation'
import {Icon, type IconSizeType, type IconType} from '../icon'
import {spokenName} from '../icon/meta'
import {Badge} from '../labels/badge'
import {Box, Box2} from '../layout/box'
import {WithTooltip} from '../popups/with-tooltip'
import {ClickableBox} from '../presses/clickable-box'
import {touchSlop} from '../presses/touch-slop'
import {Text} from '../text/text'

export const regularHeight = 40
export const smallHeight = 32

interface Look {
  fill: ColorName
  label: ColorName
}

const primary = {
  Danger: {fill: 'red', label: 'whiteOrWhite'},
  Default: {fill: 'blue', label: 'whiteOrWhite'},
  Dim: {fill: 'grey', label: 'black'},
  Success: {fill: 'green', label: 'whiteOrWhite'},
  Wallet: {fill: 'purple', label: 'whiteOrWhite'},
} satisfies Record<string, Look>

type ButtonType = keyof typeof primary

const secondary: Record<ButtonType, Look> = {
  Danger: {fill: 'white', label: 'redDarkOrRed'},
  Default: {fill: 'white', label: 'blueDarkOrBlueLight'},
  Dim: {fill: 'white', label: 'black_50'},
  Success: {fill: 'white', label: 'greenDarkOrGreen'},
  Wallet: {fill: 'white', label: 'purpleDarkOrPurpleLight'},
}

const primaryOn = {
  black: {fill: 'white', label: 'black'},
  blue: {fill: 'white', label: 'blueDark'},
  green: {fill: 'white', label: 'greenDark'},
  purple: {fill: 'white', label: 'purpleDark'},
  red: {fill: 'white', label: 'redDark'},
  yellow: {fill: 'white', label: 'brown_75OrYellow'},
} satisfies Record<string, Look>

const secondaryOn: Look = {fill: 'black_20', label: 'white'}

export interface ButtonProps {
  /** The coloured surface below the button, which then has a say in place of `type`. */
  backgroundColor?: keyof typeof primaryOn
  badgeNumber?: number
  /** Stands before the label. */
  children?: ReactNode
  disabled?: boolean
  fullWidth?: boolean
  /** What a press does, for those who can't see the icon of a button without a label. */
  hint?: string
  icon?: IconType
  iconSizeType?: IconSizeType
  label?: string
  labelContainerStyle?: StyleProp<ViewStyle>
  /** The icon's too. */
  labelStyle?: ComponentProps<typeof Icon>['style']
  mode?: 'Primary' | 'Secondary'
  narrow?: boolean
  onClick?: (event: GestureResponderEvent) => void
  ref?: Ref<View>
  small?: boolean
  style?: StyleProp<ViewStyle>
  subLabel?: string
  subLabelStyle?: StyleProp<TextStyle>
  /** Tells whoever presses the disabled button why it is. */
  tooltip?: string
  type?: ButtonType
  /** A spinner takes the place of the label. */
  waiting?: boolean
}

/** Whoever taps twice on "Save" hasn't meant the "Send" that takes its place, nor the next row's "Save". */
const useGuardedPress = ({label, onClick, waiting}: ButtonProps): ButtonProps['onClick'] => {
  const tap = useRef<ReturnType<typeof getLastTap>>(undefined)
  // biome-ignore lint/correctness/useExhaustiveDependencies: It runs when the label changes.
  useEffect(() => noteNewMeaning(tap.current), [label])
  // biome-ignore lint/correctness/useExhaustiveDependencies: It runs when the wait ends, or the button goes.
  useEffect(() => () => noteChange(tap.current), [waiting])
  return (
    onClick &&
    (event => {
      tap.current = getLastTap()
      onClick(event)
    })
  )
}

/** Disabled, waiting or without `onClick` it takes no press, which then goes to the box around it. */
export const Button = ({
  backgroundColor,
  badgeNumber,
  children,
  disabled,
  fullWidth,
  hint,
  icon,
  iconSizeType,
  label,
  labelContainerStyle,
  labelStyle,
  mode = 'Primary',
  narrow,
  onClick,
  ref,
  small,
  style,
  subLabel,
  subLabelStyle,
  tooltip,
  type = 'Default',
  waiting,
}: ButtonProps) => {
  const press = useGuardedPress({label, onClick, waiting})
  const themeColors = useColors()
  // A coloured surface looks the same in both themes, and so does what stands on it; only a black one turns white.
  const colors = backgroundColor && backgroundColor !== 'black' ? lightColors : themeColors
  const styles = useStyles()
  const isPrimary = mode === 'Primary'
  const look = backgroundColor
    ? isPrimary
      ? primaryOn[backgroundColor]
      : secondaryOn
    : (isPrimary ? primary : secondary)[type]
  const isOff = disabled || waiting
  const hidden = waiting && globalStyles.opacity0
  const text = [styles.label, {color: colors[look.label]}, hidden]

  const button = (
    <ClickableBox
      ref={ref}
      accessible={isOff || !!onClick}
      aria-busy={waiting}
      aria-disabled={isOff}
      aria-label={label ?? hint ?? (icon && spokenName(icon))}
      hitSlop={touchSlop(small ? smallHeight : regularHeight)}
      role={isOff || onClick ? 'button' : undefined}
      style={[
        styles.button,
        {backgroundColor: colors[look.fill]},
        !isPrimary && !backgroundColor && styles.border,
        fullWidth && styles.fullWidth,
        small && styles.small,
        icon && !label && styles.iconOnly,
        narrow && styles.narrow,
        isOff && styles.off,
        style,
      ]}
      onClick={isOff ? undefined : press}
    >
      {/* A finger hits the button and not its icon or its label, or they would pass for two in a double tap. */}
      <Box2 centerChildren direction="horizontal" pointerEvents="none" style={labelContainerStyle}>
        {!waiting && children}
        <Box2 centerChildren direction={icon && label ? 'horizontal' : 'vertical'}>
          {icon && (
            <Icon
              sizeType={iconSizeType}
              style={[text, label && styles.iconBesideLabel, labelStyle]}
              type={icon}
            />
          )}
          {label && (
            <Text lineClamp={1} style={[text, labelStyle]} type="BodySemibold">
              {label}
            </Text>
          )}
          {subLabel && (
            <Text
              lineClamp={1}
              style={[isPrimary ? text : [styles.label, hidden], subLabelStyle]}
              type="BodyTiny"
            >
              {subLabel}
            </Text>
          )}
        </Box2>
        {!!badgeNumber && <Badge badgeNumber={badgeNumber} badgeStyle={styles.badge} />}
        {waiting && (
          <Box style={styles.spinnerFrame}>
            <Animation
              animationType={
                look.label === 'white' || look.label === 'whiteOrWhite' ? 'spinnerWhite' : 'spinner'
              }
              style={small ? styles.smallSpinner : styles.spinner}
            />
          </Box>
        )}
      </Box2>
    </ClickableBox>
  )
  if (!tooltip) return button
  return (
    <WithTooltip multiline showOnPressMobile={disabled} tooltip={tooltip}>
      {button}
    </WithTooltip>
  )
}

const useStyles = styleSheetCreate(colors => ({
  badge: {marginLeft: globalMargins.xtiny},
  border: {borderColor: colors.black_20, borderWidth: 1},
  button: {
    ...globalStyles.flexBoxCenter,
    borderRadius,
    height: regularHeight,
    minWidth: 120,
    paddingHorizontal: globalMargins.small,
  },
  fullWidth: {alignSelf: 'center', flexShrink: 1, maxWidth: 460, minHeight: smallHeight, width: '100%'},
  iconBesideLabel: {paddingRight: globalMargins.xtiny},
  iconOnly: {minWidth: 0, paddingHorizontal: globalMargins.xtiny, width: regularHeight},
  label: {textAlign: 'center'},
  narrow: {minWidth: 80, paddingHorizontal: globalMargins.tiny},
  // The browser's disabled button would keep the press to itself.
  off: {opacity: 0.3, pointerEvents: 'none'},
  small: {height: smallHeight, minWidth: 0},
  smallSpinner: {height: 28, width: 28},
  spinner: {height: 32, width: 32},
  spinnerFrame: {...globalStyles.fillAbsolute, ...globalStyles.flexBoxCenter},
}))
