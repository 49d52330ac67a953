declare module 'react-native-web/dist/modules/usePressEvents' {
  import type {KeyboardEvent, RefObject} from 'react'
  import type {GestureResponderEvent, PressableProps} from 'react-native'

  interface Handlers extends Pick<PressableProps, 'disabled' | 'onLongPress' | 'onPress'> {
    onPressChange?: (isPressed: boolean) => void
    onPressEnd?: PressableProps['onPressOut']
    onPressStart?: PressableProps['onPressIn']
  }

  /** What makes an element take presses as a phone does: a long press holds back the short one. */
  export default function usePressEvents(
    element: RefObject<unknown>,
    handlers: Handlers
  ): {
    onContextMenu: (event: GestureResponderEvent) => void
    onKeyDown: (event: KeyboardEvent) => void
    onResponderTerminationRequest: (event: GestureResponderEvent) => boolean
  }
}

declare module 'react-native-web/dist/exports/createElement' {
  import type {ReactElement} from 'react'

  /** Makes an element of the browser that takes the styles and events of a phone. */
  export default function createElement(name: string, props: object): ReactElement
}

declare module 'react-native-web/dist/exports/StyleSheet' {
  import type {CSSProperties} from 'react'

  const StyleSheet: {
    /** The classes for what comes from a sheet, and the rest of the styles. */
    (styles: ReadonlyArray<unknown>): [className: string, inline: CSSProperties | undefined]
    /** Here a style may hold whatever the browser knows. */
    create: <Name extends string>(styles: Record<Name, object>) => Record<Name, object>
  }
  export default StyleSheet
}

declare module 'react-native-web/dist/exports/Text/TextAncestorContext' {
  import type {Context} from 'react'

  const TextAncestorContext: Context<boolean>
  export default TextAncestorContext
}
