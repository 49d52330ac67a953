declare module 'react-native-web/dist/modules/usePressEvents' {
  import type {RefObject} from 'react'
  import type {TextProps} from 'react-native'

  /** What makes an element take presses as a phone does: a long press holds back the short one. */
  export default function usePressEvents(
    element: RefObject<unknown>,
    handlers: Pick<TextProps, 'onLongPress' | 'onPress'>
  ): object
}
