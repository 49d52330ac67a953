import {useEffect, useState} from 'react'
import {StyleSheet} from 'react-native'
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated'
import {Box, Icon} from '@/common-adapters'
import {globalStyles} from '@/styles'

const tile = 80

/** A pattern that rises without end behind what stands after it in its parent: money is on its way. */
export const PendingBackground = () => {
  const [{height, width}, setSize] = useState({height: 0, width: 0})
  const shift = useSharedValue(0)
  useEffect(() => {
    shift.set(withRepeat(withTiming(-tile, {duration: 2000, easing: Easing.linear}), -1))
    return () => cancelAnimation(shift)
  }, [shift])
  const rising = useAnimatedStyle(() => ({transform: [{translateY: shift.get()}]}))
  // An image that repeats itself would count the file's pixels, of which there are three to a point.
  const columns = Math.ceil(width / tile)
  const rows = Math.ceil(height / tile) + 1
  return (
    <Box style={styles.ground} onLayout={({nativeEvent}) => setSize(nativeEvent.layout)}>
      <Animated.View style={[styles.tiles, {width: columns * tile}, rising]}>
        {Array.from({length: columns * rows}, (_, index) => (
          <Icon key={index} type="icon-payment-pattern-80" />
        ))}
      </Animated.View>
    </Box>
  )
}

const styles = StyleSheet.create({
  ground: {...globalStyles.fillAbsolute, overflow: 'hidden', pointerEvents: 'none'},
  tiles: {flexDirection: 'row', flexWrap: 'wrap'},
})
