import type {StyleProp, ViewStyle} from 'react-native'
import {Box} from '../layout/box'
import {Player} from './player'
import {type AnimationType, animations} from './table'

export type {AnimationType} from './table'

interface Props {
  animationType: AnimationType
  containerStyle?: StyleProp<ViewStyle>
  /** Gives the animation its size. */
  style?: StyleProp<ViewStyle>
}

/** One of the client's vector animations, playing as long as it is shown. */
export const Animation = ({animationType, containerStyle, style}: Props) => (
  <Box style={containerStyle}>
    <Player animation={animations[animationType]} style={style} />
  </Box>
)
