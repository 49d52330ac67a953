import {type ReactNode, useState} from 'react'
import {StyleSheet} from 'react-native'
import Animated, {useReducedMotion} from 'react-native-reanimated'
import {Box} from '@/common-adapters'

interface Props {
  children: ReactNode
  /** Only a message that has just been written moves; one that is scrolled back into view stands still. */
  isOnItsWay: boolean
}

/** Slides the user's new message into its place. */
export const Sent = ({children, isOnItsWay}: Props) => {
  const mayMove = !useReducedMotion()
  const [slides] = useState(isOnItsWay && mayMove)
  if (!slides) return children
  return (
    <Box style={styles.place}>
      <Animated.View style={slideIn}>{children}</Animated.View>
    </Box>
  )
}

const slideIn = {
  animationDuration: 200,
  animationName: {from: {opacity: 0, transform: [{translateY: '100%'}]}},
} as const

// The list must not take the way of the message for a part of its height.
const styles = StyleSheet.create({place: {overflow: 'hidden'}})
