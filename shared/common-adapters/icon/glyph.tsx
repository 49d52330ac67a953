/*
 * Draws one character of the icon font as text, looked up by name in the glyph table. A name
 * without a font entry leaves the text empty.
 */
import type {ColorValue, GestureResponderEvent, StyleProp, TextStyle} from 'react-native'
import {glyph} from '../../../images/glyphs'
import {NativeText} from '../text/native-text'
import type {IconType} from './catalogue'

interface GlyphProps {
  color: ColorValue
  fontSize: number
  /**
   * Without it the sign is hidden from screen readers.
   */
  label?: string
  onClick?: (event: GestureResponderEvent) => void
  onLongPress?: (event: GestureResponderEvent) => void
  /**
   * Comes last, so its colour and size go before `color` and `fontSize`.
   */
  style?: StyleProp<TextStyle>
  type: IconType
}

/** A sign of the icon font. What the start shows uses it instead of `Icon`, which brings a thousand pictures. */
export const Glyph = ({color, fontSize, label, onClick, onLongPress, style, type}: GlyphProps) => {
  const meta = glyph(type)
  return (
    <NativeText
      allowFontScaling={false}
      aria-hidden={!label}
      aria-label={label}
      selectable={false}
      style={[font, {color, fontSize}, style]}
      suppressHighlighting
      onLongPress={onLongPress}
      onPress={onClick}
    >
      {meta?.isFont && String.fromCharCode(meta.charCode)}
    </NativeText>
  )
}

const font = {fontFamily: 'zn', fontWeight: 'normal'} as const
