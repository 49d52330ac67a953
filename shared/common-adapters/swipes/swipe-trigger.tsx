import {type ReactNode, useEffect, useRef, useState} from 'react'
import {Animated, type GestureResponderEvent, StyleSheet} from 'react-native'
import {Box, Box2} from '../layout/box'
import {draggable, isForRow} from './draggable'

interface SwipeTriggerProps {
  children: ReactNode
  /** Draws what shows behind the row while it is dragged. */
  makeAction: () => ReactNode
  /** Without it the row stays where it is. */
  onSwiped?: () => void
}

const distance = 40

/**
 * A row that acts when it is dragged to the left and let go, and then slides back. Long lists have one in every
 * row, so at rest it is two plain views, without a gesture handler or an animated value.
 */
export const SwipeTrigger = ({children, makeAction, onSwiped}: SwipeTriggerProps) => {
  const start = useRef({x: 0, y: 0})
  const [offset, setOffset] = useState(0)
  const [releasedAt, setReleasedAt] = useState(0)
  useEffect(() => {
    if (!releasedAt) return undefined
    const way = new Animated.Value(releasedAt)
    way.addListener(({value}) => setOffset(value))
    const slide = Animated.timing(way, {duration: 200, toValue: 0, useNativeDriver: false})
    slide.start()
    return slide.stop
  }, [releasedAt])

  const note = ({nativeEvent}: GestureResponderEvent) => {
    const touch = nativeEvent.changedTouches[0]
    if (touch) start.current = {x: touch.pageX, y: touch.pageY}
    return false
  }
  const leftBy = ({nativeEvent}: GestureResponderEvent) => Math.max(0, start.current.x - nativeEvent.pageX)
  const isSwipe = (event: GestureResponderEvent) =>
    !!onSwiped && isForRow(leftBy(event), Math.abs(event.nativeEvent.pageY - start.current.y))
  const follow = (event: GestureResponderEvent) => {
    setReleasedAt(0)
    setOffset(leftBy(event))
  }
  const release = (event: GestureResponderEvent) => {
    setReleasedAt(leftBy(event) || 1)
    if (leftBy(event) > distance) onSwiped?.()
  }
  return (
    <Box
      style={draggable}
      onMoveShouldSetResponderCapture={isSwipe}
      onResponderGrant={event => {
        follow(event)
        // Or a phone's list still takes the drag as soon as it goes up or down.
        return true
      }}
      onResponderMove={follow}
      onResponderRelease={release}
      onResponderTerminate={() => setReleasedAt(offset || 1)}
      onResponderTerminationRequest={keep}
      // This one tells of a mouse, the other also of a touch that is kept from all presses.
      onStartShouldSetResponderCapture={note}
      onTouchStart={note}
    >
      {offset > 0 && (
        <Box2 centerChildren direction="vertical" style={styles.action}>
          {makeAction()}
        </Box2>
      )}
      <Box collapsable={false} style={offset > 0 && [styles.dragged, {transform: [{translateX: -offset}]}]}>
        {children}
      </Box>
    </Box>
  )
}

const keep = () => false

const styles = StyleSheet.create({
  action: {bottom: 0, position: 'absolute', right: 0, top: 0},
  // The drag must not end as a press on something in the row.
  dragged: {pointerEvents: 'none'},
})
