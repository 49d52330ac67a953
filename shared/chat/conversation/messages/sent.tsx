import {type ReactNode, useState} from 'react'
import Animated from 'react-native-reanimated'

interface Props {
  children: ReactNode
  /** Only a message that has just been written moves; one that is scrolled back into view stands still. */
  isOnItsWay: boolean
}

/** Slides the user's new message into its place. */
export const Sent = ({children, isOnItsWay}: Props) => {
  const [slides] = useState(isOnItsWay)
  return slides ? <Animated.View style={slideIn}>{children}</Animated.View> : children
}

const slideIn = {
  animationDuration: 200,
  animationName: {from: {opacity: 0, transform: [{translateY: '100%'}]}},
} as const
