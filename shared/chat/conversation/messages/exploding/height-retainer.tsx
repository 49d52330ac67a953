import {type ReactNode, useState} from 'react'
import {Box} from '@/common-adapters'
import {getMessage, isTextOrAttachment, type Ordinal} from '@/constants/chat'
import {useSelector} from '@/util/container'
import {useMessageIds} from '../contexts'
import {AshTower} from './ash'

const lineHeight = 20

/** Holds the body of an exploding message, and then its ash at the same height, so that the thread stands still. */
export const ExplodingHeightRetainer = ({children}: {children: ReactNode}) => {
  const {conversationIDKey, ordinal} = useMessageIds()
  const remains = useSelector(state => {
    const message = getMessage(state, conversationIDKey, ordinal)
    const isAsh = message && isTextOrAttachment(message) && (message.exploded || message.explodingUnreadable)
    return isAsh ? message : undefined
  })
  // The list hands the row on to other messages, which is cheaper without building the body anew.
  const [seenAlive, setSeenAlive] = useState<Ordinal>()
  const [height, setHeight] = useState(lineHeight)
  if (seenAlive !== ordinal && (!remains || seenAlive !== undefined))
    setSeenAlive(remains ? undefined : ordinal)
  const wasAlive = seenAlive === ordinal
  if (remains)
    return (
      <AshTower key={ordinal} height={wasAlive ? height : lineHeight} message={remains} slides={wasAlive} />
    )
  // A screen that is covered measures nothing.
  return (
    <Box onLayout={({nativeEvent: {layout}}) => layout.height && setHeight(layout.height)}>{children}</Box>
  )
}
