import {useState} from 'react'
import {Announcement} from '@/common-adapters'
import {
  type ConversationIDKey,
  getMessage,
  getMessageOrdinals,
  isTextOrAttachment,
  isUsable,
  type Ordinal,
} from '@/constants/chat'
import type {RootState} from '@/reducers'
import {useSelector} from '@/util/container'
import {wordsOf} from '../messages/quoted'

const getNewest = (state: RootState, conversationIDKey: ConversationIDKey) => {
  const ordinal = getMessageOrdinals(state, conversationIDKey).at(-1)
  const hasEnd = state.chat2.containsLatestMessageMap.get(conversationIDKey)
  return ordinal !== undefined && hasEnd ? getMessage(state, conversationIDKey, ordinal) : null
}

/** Has a screen reader say what others write while the thread is open. */
export const NewMessage = ({conversationIDKey}: {conversationIDKey: ConversationIDKey}) => {
  const you = useSelector(({config}) => config.username)
  const newest = useSelector(state => getNewest(state, conversationIDKey))
  // Of the thread as it was opened.
  const [last, setLast] = useState<Ordinal>()
  if (newest && last === undefined) setLast(newest.ordinal)
  const isNew = newest && last !== undefined && newest.ordinal > last && newest.author !== you
  if (!isNew || !isUsable(newest) || !isTextOrAttachment(newest)) return <Announcement />
  const words = wordsOf(newest) || (newest.type === 'attachment' && newest.attachmentType)
  return <Announcement id={newest.ordinal} text={`${newest.author}: ${words}`} />
}
