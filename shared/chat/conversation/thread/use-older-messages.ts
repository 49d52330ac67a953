import type {FlashListRef} from '@shopify/flash-list'
import {type RefObject, useEffect, useEffectEvent} from 'react'
import {createLoadOlderMessagesDueToScroll} from '@/constants/actions/chat'
import {
  type ConversationIDKey,
  getMessageOrdinals,
  type Ordinal,
  waitingKeyThreadLoad,
} from '@/constants/chat'
import {useAnyWaiting, useDispatch, useSelector} from '@/util/container'

/** In heights of the list. */
export const nearTop = 2
const pause = 1000

/** Loads what is older than the messages of the list, while its top is near. Returns what to call when it gets there. */
export const useOlderMessages = (
  conversationIDKey: ConversationIDKey,
  list: RefObject<FlashListRef<Ordinal> | null>
) => {
  const dispatch = useDispatch()
  const isLoading = useAnyWaiting(waitingKeyThreadLoad(conversationIDKey))
  const oldest = useSelector(state => getMessageOrdinals(state, conversationIDKey)[0])
  const load = () => {
    if (oldest !== undefined && !isLoading) dispatch(createLoadOlderMessagesDueToScroll({conversationIDKey}))
  }

  // The list tells only once that its top is near, but a load may fail, or bring little.
  const loadIfNear = useEffectEvent(() => {
    const {current} = list
    if (current && current.getAbsoluteLastScrollOffset() < nearTop * current.getWindowSize().height) load()
  })
  useEffect(() => {
    if (isLoading) return undefined
    const timeout = setTimeout(() => loadIfNear(), pause)
    return () => clearTimeout(timeout)
  }, [isLoading])
  return load
}
