import type {FlashListRef} from '@shopify/flash-list'
import {type RefObject, useEffect, useRef} from 'react'
import {createLoadOlderMessagesDueToScroll} from '@/constants/actions/chat'
import {
  type ConversationIDKey,
  getMessageOrdinals,
  type Ordinal,
  waitingKeyThreadLoad,
} from '@/constants/chat'
import {useAnyWaiting, useDispatch, useEvent, useSelector} from '@/util/container'
import {growingPause} from '@/util/growing-pause'

/** Returns what to call when the user gets near the top of the list, and there is more to load. */
export const useOlderMessages = (
  conversationIDKey: ConversationIDKey,
  list: RefObject<FlashListRef<Ordinal> | null>
) => {
  const dispatch = useDispatch()
  const isLoading = useAnyWaiting(waitingKeyThreadLoad(conversationIDKey))
  const oldest = useSelector(state => getMessageOrdinals(state, conversationIDKey)[0])
  /** Before which message they were last asked for. */
  const asked = useRef<Ordinal>(undefined)
  const failures = useRef(0)
  const load = useEvent(() => {
    if (isLoading || oldest === undefined || oldest === asked.current) return
    asked.current = oldest
    dispatch(createLoadOlderMessagesDueToScroll({conversationIDKey}))
  })

  // The first load has failed, and all that there is has been written since.
  const isBare = useSelector(state => !state.chat2.moreToLoadMap.has(conversationIDKey))
  useEffect(() => {
    if (isBare && !isLoading && oldest !== undefined) load()
  }, [isBare, isLoading, load, oldest])

  // A load that has brought nothing has failed. At the top there is nowhere to scroll to, so it is tried again.
  useEffect(() => {
    if (isLoading) return undefined
    if (oldest === undefined || oldest !== asked.current) {
      failures.current = 0
      return undefined
    }
    const timeout = setTimeout(() => {
      failures.current++
      asked.current = undefined
      if (list.current && list.current.getFirstVisibleIndex() <= 0) load()
    }, growingPause(failures.current))
    return () => clearTimeout(timeout)
  }, [isLoading, list, load, oldest])
  return load
}
