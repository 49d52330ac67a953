import type {ReactNode} from 'react'
import {type LayoutChangeEvent, type StyleProp, StyleSheet, type View, type ViewStyle} from 'react-native'
import {Gesture, GestureDetector} from 'react-native-gesture-handler'
import Animated, {
  cancelAnimation,
  useAnimatedReaction,
  useAnimatedRef,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'
import {globalStyles} from '@/styles'
import {Box} from '../../layout/box'
import {Image} from '../image'
import {focusOf} from './focus'
import {move, pinch, reportOf, type Sizes, unzoomed, type Zoom, type ZoomReport, zoomTo} from './zoom'

interface ZoomableBoxProps {
  children: ReactNode
  contentContainerStyle?: StyleProp<ViewStyle>
  /** Where the content stands before it is touched. */
  firstZoom?: Zoom
  maxZoom?: number
  minZoom?: number
  /** Told whenever another part of the content shows. */
  onZoom?: (report: ZoomReport) => void
  style?: StyleProp<ViewStyle>
}

/** Two fingers zoom its content, one finger moves it, and a double tap zooms in or out. */
export const ZoomableBox = ({
  children,
  contentContainerStyle,
  firstZoom = unzoomed,
  maxZoom = 3,
  minZoom = 1,
  onZoom,
  style,
}: ZoomableBoxProps) => {
  const box = useAnimatedRef<View>()
  const zoom = useSharedValue<Zoom>(firstZoom)
  const boxSize = useSharedValue(noSize)
  const contentSize = useSharedValue(noSize)
  const sizes = useDerivedValue<Sizes>(() => ({box: boxSize.get(), content: contentSize.get()}))

  const pan = Gesture.Pan().onChange(({changeX, changeY, numberOfPointers}) => {
    'worklet'
    if (numberOfPointers === 1) zoom.set(move(zoom.get(), {x: changeX, y: changeY}, sizes.get()))
  })
  const pinching = Gesture.Pinch()
    .onStart(() => {
      'worklet'
      cancelAnimation(zoom)
    })
    .onChange(event => {
      'worklet'
      const next = pinch(zoom.get(), event.scaleChange, focusOf(event, box), sizes.get())
      if (event.numberOfPointers === 2 && next.scale >= minZoom && next.scale <= maxZoom) zoom.set(next)
    })
    .onEnd(() => {
      'worklet'
      if (zoom.get().scale < 1.1) zoom.set(withTiming(unzoomed))
    })
  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .onEnd((tap, success) => {
      'worklet'
      if (success) zoom.set(withTiming(zoom.get().scale === 1 ? zoomTo(tap, sizes.get()) : unzoomed))
    })

  useAnimatedReaction(
    () => reportOf(zoom.get(), sizes.get()),
    report => {
      if (onZoom) scheduleOnRN(onZoom, report)
    }
  )
  const zoomed = useAnimatedStyle(() => {
    const {scale, x, y} = zoom.get()
    return {transform: [{translateX: x}, {translateY: y}, {scale}]}
  })
  return (
    <GestureDetector gesture={Gesture.Race(doubleTap, Gesture.Simultaneous(pan, pinching))}>
      <Box ref={box} style={[styles.box, style]} onLayout={event => boxSize.set(sizeOf(event))}>
        <Animated.View
          style={[contentContainerStyle, zoomed]}
          onLayout={event => contentSize.set(sizeOf(event))}
        >
          {children}
        </Animated.View>
      </Box>
    </GestureDetector>
  )
}

interface ZoomableImageProps {
  src: string
  style?: StyleProp<ViewStyle>
}

/** A picture that fits into its box until it is zoomed. */
export const ZoomableImage = ({src, style}: ZoomableImageProps) => (
  <ZoomableBox contentContainerStyle={styles.whole} style={style}>
    <Image src={src} style={globalStyles.flexOne} />
  </ZoomableBox>
)

const noSize = {height: 0, width: 0}

const sizeOf = ({nativeEvent}: LayoutChangeEvent) => ({
  height: nativeEvent.layout.height,
  width: nativeEvent.layout.width,
})

const styles = StyleSheet.create({
  box: {...globalStyles.flexBoxCenter, overflow: 'hidden'},
  whole: {alignSelf: 'stretch', flex: 1},
})
