/*
 * Keeps the typed text and the chosen hit, while the hits and the status come from the store.
 * onEnter sends a search off, the first hit is selected by itself once there are any, which loads
 * the thread around it, and step moves on from there.
 */
import {useEffect, useEffectEvent, useRef, useState} from 'react'
import {
  createLoadMessagesCentered,
  createSetThreadSearchQuery,
  createThreadSearch,
} from '@/constants/actions/chat'
import {type ConversationIDKey, getThreadSearchInfo} from '@/constants/chat'
import {useDispatch, useSelector} from '@/util/container'
import {HiddenString, noText} from '@/util/hidden-string'

/** The words that a thread is searched for, and the walk from hit to hit. */
export const useThreadSearch = (conversationIDKey: ConversationIDKey) => {
  const dispatch = useDispatch()
  const {hasFailed, hits, status} = useSelector(state => getThreadSearchInfo(state, conversationIDKey))
  const initialText = useSelector(({chat2}) =>
    chat2.threadSearchQueryMap.get(conversationIDKey)?.stringValue()
  )
  const [text, setText] = useState('')
  const [selectedIndex, setSelectedIndex] = useState(0)
  const submitted = useRef('')

  // The inbox's search hands its words on.
  useEffect(() => {
    if (!initialText) return
    setText(initialText)
    dispatch(createSetThreadSearchQuery({conversationIDKey, query: noText}))
  }, [conversationIDKey, dispatch, initialText])

  const select = (index: number) => {
    const messageID = hits[index]?.id
    if (messageID)
      dispatch(createLoadMessagesCentered({conversationIDKey, highlightMode: 'always', messageID}))
    setSelectedIndex(index)
  }
  const hasHits = hits.length > 0
  // An effect event sees the newest hits, so the effect can depend on hasHits alone. It runs when
  // hits appear, and more that follow don't pull the user back to the first.
  const selectFirst = useEffectEvent(() => select(0))
  useEffect(() => {
    if (hasHits) selectFirst()
  }, [hasHits])

  const step = (by: number) => {
    // Wraps at both ends: with 5 hits, -1 from index 0 gives (0 - 1 + 5) % 5 = 4, and 1 from index
    // 4 gives 0. Without the added length the former would be -1. The check keeps the remainder
    // from being taken by 0.
    if (hasHits) select((selectedIndex + by + hits.length) % hits.length)
  }
  const onEnter = () => {
    // Enter on unchanged words means the next hit, unless the search failed, in which case it is
    // sent again.
    if (text === submitted.current && !hasFailed) return step(1)
    submitted.current = text
    setSelectedIndex(0)
    dispatch(createThreadSearch({conversationIDKey, query: new HiddenString(text)}))
  }
  return {hasFailed, numHits: hits.length, onEnter, selectedIndex, setText, status, step, text}
}
