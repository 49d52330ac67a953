import {type Ref, use} from 'react'
import {
  type ColorValue,
  type GestureResponderEvent,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
} from 'react-native'
import logger from '@/engine/logger'
import {
  type ColorName,
  DarkModeContext,
  globalMargins,
  globalStyles,
  type MarginSize,
  useColors,
} from '@/styles'
import {iconMeta} from '../../../images'
import {NativeImage} from '../media/native-image'
import {NativePressable} from '../presses/native-pressable'
import {touchSlop} from '../presses/touch-slop'
import type {IconType} from './catalogue'
import {Glyph} from './glyph'
import {type IconMetaEntry, spokenName} from './meta'

export type {IconType} from './catalogue'

const fontSizes = {Big: 32, Bigger: 48, Default: 20, Huge: 64, Small: 16, Tiny: 10}

export type IconSizeType = keyof typeof fontSizes

const defaultColors: Partial<Record<IconType, ColorName>> = {
  'iconfont-close': 'black_20',
  'iconfont-crown-admin': 'black_35',
  'iconfont-crown-owner': 'yellowDark',
  'iconfont-proof-broken': 'red',
  'iconfont-proof-pending': 'black_50',
}

interface LookProps {
  /** Glyphs only: pictures have colours of their own. */
  color?: ColorValue
  /** Glyphs only; goes before `sizeType`. */
  fontSize?: number
  sizeType?: IconSizeType
  style?: StyleProp<ImageStyle & TextStyle>
  type: IconType
}

interface IconProps extends LookProps {
  /** What a press does, for those who can't see the icon. */
  hint?: string
  /** Stay in the line of the text around it: no box, even with `onClick`. */
  noContainer?: boolean
  onClick?: (event: GestureResponderEvent) => void
  onLongPress?: (event: GestureResponderEvent) => void
  /** Room around the icon that takes presses too. */
  padding?: MarginSize
  ref?: Ref<View>
  /** -1: a keyboard passes it by. */
  tabIndex?: -1 | 0
}

/** One icon of the catalogue: a glyph, drawn as text, or a picture in its own size and colours. */
export const Icon = ({
  hint,
  noContainer,
  onClick,
  onLongPress,
  padding,
  ref,
  style,
  tabIndex = 0,
  ...look
}: IconProps) => {
  const meta = iconMeta(look.type)
  if (!meta) {
    logger.warn(look.type ? `Invalid icon type passed in: ${look.type}` : 'Null iconType passed')
    return null
  }
  const label = hint ?? spokenName(look.type)
  const height = meta.isFont ? look.fontSize || fontSizes[look.sizeType ?? 'Default'] : meta.height
  const room = height + 2 * (padding ? globalMargins[padding] : 0)
  if (onClick && !noContainer)
    return (
      <NativePressable
        ref={ref}
        aria-label={label}
        // Beside others an icon needs room of its own, which slop would take from them.
        hitSlop={room < 36 ? touchSlop(room, room) : undefined}
        role="button"
        style={({pressed}) => [
          style,
          padding && {padding: globalMargins[padding]},
          room >= 36 && styles.roomy,
          pressed && {opacity: 0.8},
        ]}
        tabIndex={tabIndex}
        onLongPress={onLongPress}
        onPress={onClick}
      >
        <Drawing {...look} meta={meta} />
      </NativePressable>
    )
  if (ref)
    return (
      <View ref={ref} style={style}>
        <Drawing {...look} meta={meta} />
      </View>
    )
  return (
    <Drawing
      {...look}
      label={onClick && label}
      meta={meta}
      style={style}
      onClick={onClick}
      onLongPress={onLongPress}
    />
  )
}

const styles = StyleSheet.create({
  roomy: {...globalStyles.flexBoxCenter, minHeight: 40, minWidth: 40},
})

interface DrawingProps extends LookProps {
  label?: string
  meta: IconMetaEntry
  onClick?: IconProps['onClick']
  onLongPress?: IconProps['onLongPress']
}

const Drawing = ({
  color,
  fontSize,
  label,
  meta,
  onClick,
  onLongPress,
  sizeType = 'Default',
  style,
  type,
}: DrawingProps) => {
  const isDark = use(DarkModeContext)
  const colors = useColors()
  if (!meta.isFont)
    return (
      <NativeImage
        aria-hidden
        source={(isDark ? meta.requireDark : undefined) ?? meta.require}
        style={[{height: meta.height, width: meta.width}, style]}
      />
    )
  return (
    <Glyph
      color={color ?? colors[defaultColors[type] ?? 'black_50']}
      fontSize={fontSize || fontSizes[sizeType]}
      label={label}
      style={style}
      type={type}
      onClick={onClick}
      onLongPress={onLongPress}
    />
  )
}
