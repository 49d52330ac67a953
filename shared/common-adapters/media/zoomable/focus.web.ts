import type {View} from 'react-native'
import type {PinchGestureHandlerEventPayload} from 'react-native-gesture-handler'
import {type AnimatedRef, measure} from 'react-native-reanimated'

/** The browser tells it in the window. */
export const focusOf = ({focalX, focalY}: PinchGestureHandlerEventPayload, box: AnimatedRef<View>) => {
  const place = measure(box)
  return {x: focalX - (place?.pageX ?? 0), y: focalY - (place?.pageY ?? 0)}
}
