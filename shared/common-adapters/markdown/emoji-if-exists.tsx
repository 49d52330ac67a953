import type {StyleProp, TextStyle} from 'react-native'
import {Emoji} from '../emoji/emoji'
import {emojiIndexByName} from '../emoji/tables'
import {Markdown} from '.'

interface Props {
  allowFontScaling?: boolean
  /** As ":smile:". */
  emojiName: string
  size?: number
  style?: StyleProp<TextStyle>
}

/** The emoji of a name, or the name itself where there is none. */
export const EmojiIfExists = ({allowFontScaling, emojiName, size, style}: Props) => {
  const name = emojiName.toLowerCase()
  return emojiIndexByName.has(name) ? (
    <Emoji allowFontScaling={allowFontScaling} emojiName={name} size={size} />
  ) : (
    <Markdown allowFontScaling={allowFontScaling} style={style}>
      {emojiName}
    </Markdown>
  )
}
