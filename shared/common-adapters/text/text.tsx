import type {ReactNode, Ref} from 'react'
import type {GestureResponderEvent, Text as PlatformText, StyleProp, TextStyle} from 'react-native'
import {styleSheetCreate} from '@/styles'
import openURL from '@/util/open-url'
import {touchSlop} from '../presses/touch-slop'
import {showLinkMenu} from './link-menu'
import {NativeText} from './native-text'
import {headerTypes, metaData, styleOf, type TextType} from './text-types'

interface TextProps {
  /** Follow the phone's text size. */
  allowFontScaling?: boolean
  center?: boolean
  children?: ReactNode
  ellipsizeMode?: 'clip' | 'head' | 'middle' | 'tail'
  /** A title, which screen readers can jump to. The types of the headers are for nothing else. */
  heading?: boolean
  lineClamp?: number
  /** The text stands on a coloured background. */
  negative?: boolean
  onClick?: (event: GestureResponderEvent) => void
  onClickURL?: string
  onLongPress?: (event: GestureResponderEvent) => void
  /** A long press offers to open or copy this address. */
  onLongPressURL?: string
  ref?: Ref<PlatformText>
  selectable?: boolean
  /** A phone's screen reader says it as soon as it is there. In the row of a list it would do so with each scroll. */
  spoken?: boolean
  /** A link beside or below which nothing else can be pressed: more than its line takes presses. */
  standsAlone?: boolean
  style?: StyleProp<TextStyle>
  textBreakStrategy?: 'balanced' | 'highQuality' | 'simple'
  type: TextType
  underline?: boolean
}

/** Draws all text of the client; texts inside a text run on in its line. */
export const Text = ({
  allowFontScaling = false,
  center,
  children,
  ellipsizeMode,
  heading,
  lineClamp,
  negative,
  onClick,
  onClickURL,
  onLongPress,
  onLongPressURL,
  ref,
  selectable,
  spoken,
  standsAlone,
  style,
  textBreakStrategy = 'simple',
  type,
  underline,
}: TextProps) => {
  const styles = useStyles()
  const types = useTypeStyles()
  const press = onClick ?? (onClickURL ? () => openURL(onClickURL) : undefined)
  const offerLink = onLongPressURL ? () => showLinkMenu(onLongPressURL) : undefined
  // As an alert, what can be pressed would be out of reach.
  const isFailure = type === 'BodySmallError' && !press
  return (
    <NativeText
      ref={ref}
      accessibilityLiveRegion={spoken ? 'polite' : undefined}
      allowFontScaling={allowFontScaling}
      aria-live={isFailure ? 'polite' : undefined}
      role={(heading ?? headerTypes.has(type)) ? 'heading' : isFailure ? 'alert' : undefined}
      ellipsizeMode={ellipsizeMode}
      numberOfLines={lineClamp}
      onLongPress={onLongPress ?? offerLink}
      onPress={press ?? (selectable ? keepPress : undefined)}
      selectable={selectable}
      style={[
        types[negative ? `${type}:negative` : type],
        center && styles.center,
        underline && styles.underline,
        standsAlone && roomToPress,
        style,
      ]}
      textBreakStrategy={textBreakStrategy}
    >
      {children}
    </NativeText>
  )
}

// A press on a text that can be selected must not reach the row around it.
const keepPress = () => {}

// A text takes no slop.
const {bottom: slop} = touchSlop(20)
const roomToPress = {marginVertical: -slop, paddingVertical: slop}

const underlined = {textDecorationLine: 'underline'} as const

const useStyles = styleSheetCreate(() => ({
  center: {textAlign: 'center'},
  underline: underlined,
}))

const useTypeStyles = styleSheetCreate(colors =>
  Object.fromEntries(
    Object.entries(metaData).flatMap(([type, meta]) => {
      const style = styleOf(meta, colors)
      // In a row a text makes room for what is beside it, but in a column it keeps its line. Without a least
      // width the browser breaks long words for that, as the phone does.
      const layout = {flexShrink: 1, minHeight: style.lineHeight, minWidth: 0}
      return [
        [type, {...style, ...layout}],
        // Colour no longer marks a link there.
        [`${type}:negative`, {...styleOf(meta, colors, true), ...layout, ...(meta.isLink && underlined)}],
      ]
    })
  )
)
