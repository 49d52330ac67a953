import type {FlashListRef} from '@shopify/flash-list'
import type {RefObject} from 'react'
import {type ConversationIDKey, getMessageCenterOrdinal, type Ordinal} from '@/constants/chat'
import {useDepChangeEffect, useEvent, useSelector} from '@/util/container'
import {useTimeout} from '@/util/use-timers'

/** Brings the message that the user has jumped to into the middle, once the rows around it are there. */
export const useCentering = (
  conversationIDKey: ConversationIDKey,
  list: RefObject<FlashListRef<Ordinal> | null>
) => {
  const item = useSelector(state => getMessageCenterOrdinal(state, conversationIDKey)?.ordinal)
  const center = useEvent(() => {
    if (item !== undefined) list.current?.scrollToItem({animated: false, item, viewPosition: 0.5})
  })
  const centerSoon = useTimeout(center, 100)
  useDepChangeEffect(centerSoon, [item])
}
