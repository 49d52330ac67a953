import type {ImageStyle, StyleProp} from 'react-native'
import {FastImage} from '../fast-image'

interface Props {
  size: number
  src: string
  style?: StyleProp<ImageStyle>
}

/** An emoji that a team has made itself. */
export const CustomEmoji = ({size, src, style}: Props) => (
  <FastImage
    key={size}
    resizeMode="contain"
    source={{uri: src}}
    style={[{height: size, width: size}, style]}
  />
)
