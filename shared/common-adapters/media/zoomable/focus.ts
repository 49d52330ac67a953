import type {View} from 'react-native'
import type {PinchGestureHandlerEventPayload} from 'react-native-gesture-handler'
import type {AnimatedRef} from 'react-native-reanimated'

/** The point between the two fingers, in the box. */
export const focusOf = ({focalX, focalY}: PinchGestureHandlerEventPayload, _box: AnimatedRef<View>) => {
  'worklet'
  return {x: focalX, y: focalY}
}
