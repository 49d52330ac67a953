import type {FlashListRef} from '@shopify/flash-list'
import {type RefObject, useEffect, useRef} from 'react'
import type {NativeScrollEvent, NativeSyntheticEvent} from 'react-native'
import {createLoadOlderMessagesDueToScroll} from '@/constants/actions/chat'
import {
  type ConversationIDKey,
  getMessageOrdinals,
  type Ordinal,
  waitingKeyThreadLoad,
} from '@/constants/chat'
import {useAnyWaiting, useDispatch, useEvent, useSelector} from '@/util/container'

/** In heights of the list. */
const nearTop = 2
const pause = 1000

/**
 * Loads older messages before the user gets to the top of the list. Who only reads what is new causes no work,
 * unless that doesn't fill the list.
 */
export const useOlderMessages = (
  conversationIDKey: ConversationIDKey,
  list: RefObject<FlashListRef<Ordinal> | null>
) => {
  const dispatch = useDispatch()
  const isLoading = useAnyWaiting(waitingKeyThreadLoad(conversationIDKey))
  const oldest = useSelector(state => getMessageOrdinals(state, conversationIDKey)[0])
  /** Before which message they were last asked for. */
  const asked = useRef<Ordinal>(undefined)
  const lastOffset = useRef(0)

  const load = useEvent(() => {
    if (isLoading || oldest === undefined || oldest === asked.current) return
    asked.current = oldest
    dispatch(createLoadOlderMessagesDueToScroll({conversationIDKey}))
  })
  const onScroll = useEvent(({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) => {
    const {contentOffset, contentSize, layoutMeasurement} = nativeEvent
    const {y} = contentOffset
    const {height} = layoutMeasurement
    // While the list settles it moves too, but stays at its end.
    const goesUp = y < lastOffset.current && y + height < contentSize.height - 1
    lastOffset.current = y
    if (goesUp && y < nearTop * height) load()
  })

  // A load that has brought nothing has failed. At the top there is nowhere to scroll to, so it is tried again.
  useEffect(() => {
    if (isLoading || oldest === undefined || oldest !== asked.current) return undefined
    const timeout = setTimeout(() => {
      asked.current = undefined
      if (list.current && list.current.getAbsoluteLastScrollOffset() <= 0) load()
    }, pause)
    return () => clearTimeout(timeout)
  }, [isLoading, list, load, oldest])
  return {onScroll, onStartReached: load}
}
