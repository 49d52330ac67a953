/*
 * Draws a centred line of small text in the two given colours; `style` is applied last, so it can
 * replace either colour or the padding.
 */
import type {StyleProp, TextStyle} from 'react-native'
import {globalMargins} from '@/styles'
import {Text} from '../text/text'

interface PopupHeaderTextProps {
  backgroundColor: string
  children: string
  color: string
  style?: StyleProp<TextStyle>
}

/** The coloured line on top of a popup. */
export const PopupHeaderText = ({backgroundColor, children, color, style}: PopupHeaderTextProps) => (
  <Text
    center
    style={[{backgroundColor, color, padding: globalMargins.tiny}, style]}
    type="BodySmallSemibold"
  >
    {children}
  </Text>
)
