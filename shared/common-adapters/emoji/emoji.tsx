import type {StyleProp, TextStyle} from 'react-native'
import {styleSheetCreate} from '@/styles'
import {NativeText} from '../text/native-text'
import {getStyle} from '../text/text-types'
import {emojiIndexByName} from './tables'

interface Props {
  allowFontScaling?: boolean
  /** As ":smile:" or ":+1::skin-tone-2:". */
  emojiName: string
  /** Makes it a button. */
  onClick?: () => void
  size?: number
  style?: StyleProp<TextStyle>
}

/** An emoji of the phone's own. */
export const Emoji = ({allowFontScaling = false, emojiName, onClick, size, style}: Props) => {
  const styles = useStyles()
  const characters = emojiIndexByName.get(emojiName)
  return (
    <NativeText
      allowFontScaling={allowFontScaling}
      {...(onClick && {'aria-label': emojiName, onPress: onClick, role: 'button'})}
      style={[styles.emoji, !!size && {fontSize: size - 2}, style]}
    >
      {/* The last character asks for a colourful picture where there is a plain one too. */}
      {characters && `${characters}\ufe0f`}
    </NativeText>
  )
}

const useStyles = styleSheetCreate(colors => {
  // A line makes room for the emoji in it.
  const {lineHeight, ...emoji} = getStyle('Body', colors)
  // Of a text's colour a picture takes the transparency, and would be dim.
  return {emoji: {...emoji, color: colors.blackOrWhite}}
})
