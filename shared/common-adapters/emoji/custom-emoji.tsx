import type {ImageStyle, StyleProp} from 'react-native'
import {globalStyles} from '@/styles'
import {Box} from '../layout/box'
import {FastImage} from '../media/fast-image'

interface Props {
  size: number
  src: string
  style?: StyleProp<ImageStyle>
}

/** An emoji that a team has made itself. */
export const CustomEmoji = ({size, src, style}: Props) => (
  // In a browser's text only a box without content of its own stands on the line, as it does on a phone.
  <Box style={[{height: size, width: size}, style]}>
    <FastImage
      key={`${size} ${src}`}
      resizeMode="contain"
      source={{uri: src}}
      style={globalStyles.fillAbsolute}
    />
  </Box>
)
