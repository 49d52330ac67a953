import {type ReactNode, useState} from 'react'
import {StyleSheet} from 'react-native'
import {Gesture, GestureDetector} from 'react-native-gesture-handler'
import Animated, {useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'
import {Box, Box2} from './box'
import {takeTouch} from './take-touch'

interface SwipeTriggerProps {
  children: ReactNode
  /** Draws what shows behind the row while it is dragged. */
  makeAction: () => ReactNode
  onSwiped: () => void
}

const distance = 40

/** A row that acts when it is dragged to the left and let go, and then slides back. */
export const SwipeTrigger = ({children, makeAction, onSwiped}: SwipeTriggerProps) => {
  const tx = useSharedValue(0)
  const [isDragged, setIsDragged] = useState(false)
  // The row is late by the distance that had to be dragged, and catches up.
  const lag = useSharedValue(0)
  const rowStyle = useAnimatedStyle(() => ({transform: [{translateX: Math.min(0, tx.get() + lag.get())}]}))
  const begin = () => {
    takeTouch()
    setIsDragged(true)
  }
  const pan = Gesture.Pan()
    .activeOffsetX(-distance)
    .maxPointers(1)
    .onStart(() => {
      'worklet'
      lag.set(distance)
      lag.set(withTiming(0, {duration: 100}))
      scheduleOnRN(begin)
    })
    .onUpdate(({translationX}) => {
      'worklet'
      // It is counted from where the drag was taken.
      tx.set(Math.min(0, translationX - distance))
    })
    .onEnd(() => {
      'worklet'
      if (tx.get() < -distance) scheduleOnRN(onSwiped)
      tx.set(withTiming(0, {duration: 200}))
      scheduleOnRN(setIsDragged, false)
    })
  return (
    <GestureDetector gesture={pan} touchAction="pan-y">
      <Box style={styles.outer}>
        {isDragged && (
          <Box2 centerChildren direction="vertical" style={styles.action}>
            {makeAction()}
          </Box2>
        )}
        <Animated.View style={rowStyle}>{children}</Animated.View>
      </Box>
    </GestureDetector>
  )
}

const styles = StyleSheet.create({
  action: {bottom: 0, position: 'absolute', right: 0, top: 0},
  outer: {overflow: 'hidden', width: '100%'},
})
