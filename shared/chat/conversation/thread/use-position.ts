import type {FlashListRef} from '@shopify/flash-list'
import {type RefObject, useRef, useState} from 'react'
import type {LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent} from 'react-native'
import {useOnceDrawn} from '@/common-adapters/lists/use-once-drawn'
import type {Ordinal} from '@/constants/chat'
import {useEvent} from '@/util/container'
import {type More, useLoadOn} from '@/util/use-load-on'
import {mobileTypingContainerHeight} from '../input/typing'

type List = Pick<
  FlashListRef<Ordinal>,
  | 'getAbsoluteLastScrollOffset'
  | 'getFirstVisibleIndex'
  | 'getNativeScrollRef'
  | 'scrollToEnd'
  | 'scrollToIndex'
>

/** In heights of the list. */
const nearTop = 2

/**
 * Keeps who reads the newest messages at the end of the list, whatever comes there, and however the keyboard and
 * the input change its height. Loads older ones before the user is at the top.
 */
export const usePosition = (list: RefObject<List | null>, older: More) => {
  const isAtEnd = useRef(true)
  /** The jump that is under way. The first is the list's own, to the top of its last row. */
  const jump = useRef<object | undefined>({})
  const [hasLeftEnd, setLeftEnd] = useState(false)
  const last = useRef({contentHeight: 0, y: 0})
  const size = useRef({contentHeight: 0, height: 0})
  /** Below the last message there is only room for the line that tells who is typing. */
  const seesLastMessage = (y: number) =>
    y + size.current.height >= size.current.contentHeight - mobileTypingContainerHeight - 1
  const {fillView, loadMore} = useLoadOn(older, () => {
    const first = list.current?.getFirstVisibleIndex()
    if (older.held === undefined) return first === -1
    // Where there is nowhere to scroll to, the list doesn't know what is on view.
    return !jump.current && (first === 0 || seesLastMessage(0))
  })
  const keepAtEnd = useEvent(() => {
    if (isAtEnd.current) list.current?.getNativeScrollRef()?.scrollToEnd({animated: false})
  })
  const isDragged = useRef(false)
  const keepAtEndOnceDrawn = useOnceDrawn(() => {
    if (!isDragged.current) keepAtEnd()
  })
  const onResize = useEvent(() => {
    keepAtEnd()
    keepAtEndOnceDrawn()
    fillView()
  })
  /** No scroll tells of a last message that comes into view from behind the keyboard or the input. */
  const onSettled = useEvent(() => {
    if (!jump.current && seesLastMessage(list.current?.getAbsoluteLastScrollOffset() ?? 0))
      isAtEnd.current = true
    onResize()
  })
  const onContentSizeChange = useEvent((_width: number, contentHeight: number) => {
    size.current.contentHeight = contentHeight
    onResize()
  })
  const onLayout = useEvent(({nativeEvent}: LayoutChangeEvent) => {
    size.current.height = nativeEvent.layout.height
    onSettled()
  })
  const onStartReached = useEvent(() => {
    if (!jump.current) loadMore()
  })
  const onScroll = useEvent(({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) => {
    const {contentOffset, contentSize, layoutMeasurement} = nativeEvent
    const {y} = contentOffset
    const {height} = layoutMeasurement
    const contentHeight = contentSize.height
    const goesUp = y < last.current.y
    const isMoved = isAtEnd.current && contentHeight !== last.current.contentHeight
    last.current = {contentHeight, y}
    size.current = {contentHeight, height}
    // Only the user leaves the end. Messages that come and go move it, and the list with it.
    if (seesLastMessage(y)) isAtEnd.current = true
    else if (goesUp && !isMoved && !jump.current) {
      isAtEnd.current = false
      setLeftEnd(true)
      if (y < nearTop * height) onStartReached()
    }
  })
  return {
    /** Whether the user has ever scrolled up, or jumped to a message. */
    hasLeftEnd,
    /** Brings a row into the middle. The jump ends also when there is none. */
    jumpTo: useEvent(async (index?: number) => {
      const own = jump.current
      if (index !== undefined) {
        isAtEnd.current = false
        await list.current?.scrollToIndex({animated: false, index: Math.max(index, 0), viewPosition: 0.5})
        setLeftEnd(true)
        // The list's own last move may be due only now.
      } else await new Promise(resolve => setTimeout(resolve))
      // The next jump may have begun meanwhile.
      if (!own || jump.current !== own) return
      jump.current = undefined
      onSettled()
    }),
    leaveEnd: useEvent(() => {
      isAtEnd.current = false
    }),
    listeners: {
      onContentSizeChange,
      onLayout,
      onScroll,
      onScrollBeginDrag: useEvent(() => {
        isDragged.current = true
      }),
      onScrollEndDrag: useEvent(() => {
        isDragged.current = false
      }),
      onStartReached,
    },
    scrollToBottom: useEvent(() => {
      isAtEnd.current = true
      list.current?.scrollToEnd({animated: false})
    }),
    /** Until then more rows at the top would only disturb. */
    willJump: useEvent(() => {
      jump.current = {}
    }),
  }
}
