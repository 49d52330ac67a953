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
  // What the thread was opened with isn't new, nor is what comes last again because a later message has gone.
  const [latest, setLatest] = useState<{isNew: boolean; ordinal: Ordinal}>()
  if (newest && (!latest || newest.ordinal > latest.ordinal))
    setLatest({isNew: !!latest, ordinal: newest.ordinal})
  else if (latest?.isNew && newest?.ordinal !== latest.ordinal) setLatest({...latest, isNew: false})
  if (!newest || !latest?.isNew || newest.author === you || !isUsable(newest) || !isTextOrAttachment(newest))
    return <Announcement />
  const words = wordsOf(newest) || (newest.type === 'attachment' && newest.attachmentType)
  return <Announcement id={newest.ordinal} text={`${newest.author}: ${words}`} />
}
