import {useEffect} from 'react'
import {type ConversationIDKey, getMessageCenterOrdinal, getMessageOrdinals} from '@/constants/chat'
import {useEvent, useSelector} from '@/util/container'
import {useTimeout} from '@/util/use-timers'
import type {usePosition} from './use-position'

/**
 * Brings the message that the user has jumped to into the middle, once the rows around it are there. Returns what
 * the list has to call as its `onLoad`: before that it goes to its end.
 */
export const useCentering = (
  conversationIDKey: ConversationIDKey,
  {jumpTo, willJump}: Pick<ReturnType<typeof usePosition>, 'jumpTo' | 'willJump'>
) => {
  const center = useSelector(state => getMessageCenterOrdinal(state, conversationIDKey)?.ordinal)
  const ordinals = useSelector(state => getMessageOrdinals(state, conversationIDKey))
  const jump = useEvent(() => {
    // Where the message has been deleted, the one before it takes its place.
    jumpTo(center === undefined ? undefined : ordinals.findLastIndex(ordinal => ordinal <= center))
  })
  const jumpSoon = useTimeout(jump, 100)
  useEffect(() => {
    if (center === undefined) return
    willJump()
    jumpSoon()
  }, [center, jumpSoon, willJump])
  return jumpSoon
}
