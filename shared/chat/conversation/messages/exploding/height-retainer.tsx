import {type ReactNode, useState} from 'react'
import {Box} from '@/common-adapters'
import {getMessage, isTextOrAttachment} from '@/constants/chat'
import {useSelector} from '@/util/container'
import {useMessageIds} from '../contexts'
import {AshTower} from './ash'

/** Holds the body of an exploding message, and then its ash at the same height, so that the thread stands still. */
export const ExplodingHeightRetainer = ({children}: {children: ReactNode}) => {
  const {conversationIDKey, ordinal} = useMessageIds()
  const remains = useSelector(state => {
    const message = getMessage(state, conversationIDKey, ordinal)
    const isAsh = message && isTextOrAttachment(message) && (message.exploded || message.explodingUnreadable)
    return isAsh ? message : undefined
  })
  const [wasAlive] = useState(!remains)
  const [height, setHeight] = useState(20)
  if (remains) return <AshTower height={height} message={remains} slides={wasAlive} />
  // A screen that is covered measures nothing.
  return (
    <Box onLayout={({nativeEvent: {layout}}) => layout.height && setHeight(layout.height)}>{children}</Box>
  )
}
