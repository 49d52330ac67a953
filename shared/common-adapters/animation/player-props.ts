/*
 * Props shared by both players, so that they stay interchangeable.
 */
import type {StyleProp, ViewStyle} from 'react-native'
import type {animation} from './lottie'

export interface PlayerProps {
  animation: ReturnType<typeof animation>
  style?: StyleProp<ViewStyle>
}
