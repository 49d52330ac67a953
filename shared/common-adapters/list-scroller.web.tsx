import {type ComponentPropsWithRef, useRef} from 'react'
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewProps,
} from 'react-native'

/**
 * The browser's scroll view sends a last event 100 ms after a scroll. On a screen that is covered by then it reads
 * an offset of 0, and the list would draw its first rows only. So the event waits until the list is back on view.
 */
export const ListScroller = ({onLayout, onScroll, ...props}: ComponentPropsWithRef<typeof ScrollView>) => {
  const held = useRef<NativeSyntheticEvent<NativeScrollEvent>>(undefined)
  const passOn = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    // An event measures anew each time that it is read.
    const isCovered = event.nativeEvent.layoutMeasurement.width === 0
    held.current = isCovered ? event : undefined
    if (!isCovered) onScroll?.(event)
  }
  return (
    <ScrollView
      {...props}
      onLayout={event => {
        onLayout?.(event)
        if (held.current) passOn(held.current)
      }}
      onScroll={passOn}
    />
  )
}

export const renderListScroller = (props: ScrollViewProps) => <ListScroller {...props} />
