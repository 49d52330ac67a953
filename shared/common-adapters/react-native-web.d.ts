declare module 'react-native-web/dist/modules/usePressEvents' {
  import type {RefObject} from 'react'
  import type {TextProps} from 'react-native'

  /** What makes an element take presses as a phone does: a long press holds back the short one. */
  export default function usePressEvents(
    element: RefObject<unknown>,
    handlers: Pick<TextProps, 'onLongPress' | 'onPress'>
  ): object
}

declare module 'react-native-web/dist/exports/createElement' {
  import type {ReactElement} from 'react'

  /** Makes an element of the browser that takes the styles and events of a phone. */
  export default function createElement(name: string, props: object): ReactElement
}

declare module 'react-native-web/dist/exports/StyleSheet' {
  /** Here a style may hold whatever the browser knows. */
  const StyleSheet: {create: <Name extends string>(styles: Record<Name, object>) => Record<Name, object>}
  export default StyleSheet
}
