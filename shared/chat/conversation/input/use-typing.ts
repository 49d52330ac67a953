import {useEffect, useState} from 'react'
import {createSendTyping} from '@/constants/actions/chat'
import type {ConversationIDKey} from '@/constants/chat'
import {useDispatch} from '@/util/container'
import {throttle} from '@/util/throttle'

/** Gives the function that lets the others know whether the user is writing. */
export const useTyping = (conversationIDKey: ConversationIDKey) => {
  const dispatch = useDispatch()
  const [tell] = useState(() =>
    throttle((typing: boolean) => {
      dispatch(createSendTyping({conversationIDKey, typing}))
    }, 2000)
  )
  useEffect(() => tell.cancel, [tell])
  return (typing: boolean) => {
    // Whoever has stopped is no longer announced.
    if (!typing) tell.cancel()
    tell(typing)
  }
}
