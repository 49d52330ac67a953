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
    return message && isTextOrAttachment(message) && message.exploded ? message : undefined
  })
  // The list hands the row on to other messages, which is cheaper without building the body anew.
  const [alive, setAlive] = useState<{body?: ReactNode; ordinal: Ordinal}>()
  const [height, setHeight] = useState(lineHeight)
  const wasAlive = alive?.ordinal === ordinal
  if (remains) {
    if (alive && !wasAlive) setAlive(undefined)
    return (
      <AshTower
        key={ordinal}
        buries={wasAlive && alive.body}
        height={wasAlive ? height : lineHeight}
        message={remains}
        onBuried={() => setAlive({ordinal})}
      />
    )
  }
  if (!wasAlive || alive.body !== children) setAlive({body: children, ordinal})
  return <Box onLayout={({nativeEvent: {layout}}) => setHeight(layout.height)}>{children}</Box>
}
