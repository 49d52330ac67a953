import {createContext, type ReactNode, type RefObject, use, useState} from 'react'
import {Pressable, type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
import {Gesture, GestureDetector} from 'react-native-gesture-handler'
import Animated, {
  cancelAnimation,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'
import {globalStyles, useColors} from '@/styles'
import {useDepChangeEffect} from '@/util/hooks'
import {Box} from '../layout/box'
import {ClickableBox} from '../presses/clickable-box'
import {takeTouch} from './take-touch'

interface SwipeableProps {
  /** How far the row opens. */
  actionWidth: number
  children: ReactNode
  /** When it changes, the row is closed at once: it now shows something else. */
  extraData?: unknown
  /** Draws what the row uncovers. It gets the row's offset, from 0 when closed to minus `actionWidth`. */
  makeActions: (tx: SharedValue<number>) => ReactNode
  onClick?: () => void
  style?: StyleProp<ViewStyle>
  /** Shared by the rows of a list, of which one at most is open: closes that one. */
  swipeCloseRef: SwipeCloseRef
}

export type SwipeCloseRef = RefObject<(() => void) | undefined>

type Changing = Pick<SwipeableProps, 'children' | 'extraData' | 'makeActions' | 'onClick'>

// A list gives its rows other content all the time while it scrolls. That goes past the gesture and the
// animated view, which cost more to draw again than the content does.
const ChangingContext = createContext<Changing>({children: null, makeActions: () => null})

/** A row that uncovers actions when it is dragged to the left. */
export const Swipeable = ({actionWidth, style, swipeCloseRef, ...changing}: SwipeableProps) => (
  <ChangingContext value={changing}>
    <Slider actionWidth={actionWidth} style={style} swipeCloseRef={swipeCloseRef} />
  </ChangingContext>
)

/** The speed is that of the last move: at the end, a finger that has rested counts as standing still. */
const noDrag = {speed: 0, startx: 0}

const Slider = ({actionWidth, style, swipeCloseRef}: Omit<SwipeableProps, keyof Changing>) => {
  const colors = useColors()
  const tx = useSharedValue(0)
  const drag = useSharedValue(noDrag)
  const [actionsEnabled, setActionsEnabled] = useState(false)
  // Most rows are never dragged, and those make no actions.
  const [hasSwiped, setHasSwiped] = useState(false)
  const [close] = useState(() => makeClose(tx, swipeCloseRef))

  const begin = () => {
    takeTouch()
    setHasSwiped(true)
    if (swipeCloseRef.current !== close) swipeCloseRef.current?.()
    swipeCloseRef.current = close
  }
  const reset = () => {
    if (!hasSwiped) return
    drag.set(noDrag)
    tx.set(0)
  }
  useAnimatedReaction(
    () => tx.get() < -10,
    (enabled, before) => {
      if (enabled !== (before ?? false)) scheduleOnRN(setActionsEnabled, enabled)
    }
  )
  const rowStyle = useAnimatedStyle(() => ({
    backgroundColor: tx.get() < 0 ? colors.white : 'transparent',
    transform: [{translateX: tx.get()}],
  }))

  const pan = Gesture.Pan()
    .activeOffsetX([-10, 10])
    .maxPointers(1)
    .onStart(() => {
      'worklet'
      cancelAnimation(tx)
      drag.set({speed: 0, startx: tx.get()})
      scheduleOnRN(begin)
    })
    .onUpdate(({translationX, velocityX}) => {
      'worklet'
      const {startx} = drag.get()
      drag.set({speed: velocityX, startx})
      tx.set(Math.max(-actionWidth, Math.min(0, startx + translationX)))
    })
    .onEnd(({velocityX}, isWhole) => {
      'worklet'
      if (isWhole && drag.get().speed < 0) {
        tx.set(withSpring(-actionWidth, {...opening, velocity: velocityX}))
      } else {
        tx.set(0)
        scheduleOnRN(close)
      }
    })
  return (
    <GestureDetector gesture={pan} touchAction="pan-y">
      <Box style={[styles.outer, style]}>
        {hasSwiped && <Strip isEnabled={actionsEnabled} tx={tx} />}
        <Animated.View style={[globalStyles.flexGrow, rowStyle]}>
          <Content onReplaced={reset} />
          {actionsEnabled && (
            <Pressable aria-label="Close" role="button" style={globalStyles.fillAbsolute} onPress={close} />
          )}
        </Animated.View>
      </Box>
    </GestureDetector>
  )
}

const Content = ({onReplaced}: {onReplaced: () => void}) => {
  const {children, extraData, onClick} = use(ChangingContext)
  useDepChangeEffect(onReplaced, [extraData])
  return (
    <ClickableBox role="button" style={globalStyles.flexGrow} onClick={onClick}>
      {children}
    </ClickableBox>
  )
}

const makeClose = (tx: SharedValue<number>, swipeCloseRef: SwipeCloseRef) => {
  const close = () => {
    if (swipeCloseRef.current === close) swipeCloseRef.current = undefined
    tx.set(withSpring(0, closing))
  }
  return close
}

interface StripProps {
  isEnabled: boolean
  tx: SharedValue<number>
}

/** As wide as the row has moved. */
const Strip = ({isEnabled, tx}: StripProps) => {
  const {makeActions} = use(ChangingContext)
  const width = useAnimatedStyle(() => ({width: Math.max(0, -tx.get())}))
  return (
    <Animated.View style={[styles.strip, !isEnabled && styles.untouchable, width]}>
      {makeActions(tx)}
    </Animated.View>
  )
}

const opening = {damping: 30, mass: 1, overshootClamping: true, stiffness: 100}
const closing = {damping: 30, mass: 1, overshootClamping: true, stiffness: 300}

const styles = StyleSheet.create({
  outer: {overflow: 'hidden', width: '100%'},
  strip: {bottom: 0, overflow: 'hidden', position: 'absolute', right: 0, top: 0},
  untouchable: {pointerEvents: 'none'},
})
