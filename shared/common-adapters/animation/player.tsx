import LottieView from 'lottie-react-native'
import type {PlayerProps} from './player-props'

/** Plays an animation over and over. */
export const Player = ({animation, style}: PlayerProps) => (
  <LottieView autoPlay loop source={animation} style={style} />
)
