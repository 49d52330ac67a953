import type {FlashListRef} from '@shopify/flash-list'
import {type RefObject, useRef} from 'react'
import type {NativeScrollEvent, NativeSyntheticEvent} from 'react-native'
import type {Ordinal} from '@/constants/chat'
import {useEvent} from '@/util/container'

/** In heights of the list. */
const nearTop = 2

/**
 * Keeps who reads the newest messages at the end of the list, whatever comes there, and however the keyboard and
 * the input change its height. Tells when the user scrolls up and will soon be at the top.
 */
export const usePosition = (list: RefObject<FlashListRef<Ordinal> | null>, onNearTop: () => void) => {
  const isAtEnd = useRef(true)
  const lastOffset = useRef(0)
  const stayAtEnd = useEvent(() => {
    if (isAtEnd.current) list.current?.getNativeScrollRef()?.scrollToEnd({animated: false})
  })
  const onScroll = useEvent(({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) => {
    const {contentOffset, contentSize, layoutMeasurement} = nativeEvent
    const {y} = contentOffset
    const {height} = layoutMeasurement
    const goesUp = y < lastOffset.current
    lastOffset.current = y
    // Only the user leaves the end. A new message just puts it further down.
    if (y + height >= contentSize.height - 1) isAtEnd.current = true
    else if (goesUp) {
      isAtEnd.current = false
      if (y < nearTop * height) onNearTop()
    }
  })
  return {onContentSizeChange: stayAtEnd, onLayout: stayAtEnd, onScroll}
}
