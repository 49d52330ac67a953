/*
 * Shows at most one banner over the thread, chosen by the status in the store. The two for work in
 * progress stay as long as their status does, while the last one hides itself. With no status, or
 * a different one, the box remains and is empty.
 */
import {useEffect, useState} from 'react'
import {Banner, Box} from '@/common-adapters'
import type {ConversationIDKey} from '@/constants/chat'
import {UIChatThreadStatusTyp} from '@/constants/protocol/chat1'
import {styleSheetCreate} from '@/styles'
import {useSelector} from '@/util/container'

/** How far the service has got with loading and checking the thread. */
export const ThreadLoadStatus = ({conversationIDKey}: {conversationIDKey: ConversationIDKey}) => {
  const styles = useStyles()
  const status = useSelector(({chat2}) => chat2.threadLoadStatus.get(conversationIDKey)?.typ)
  return (
    <Box style={styles.place}>
      {status === UIChatThreadStatusTyp.server && (
        <Banner small color="grey">
          Syncing messages with server...
        </Banner>
      )}
      {status === UIChatThreadStatusTyp.validating && (
        <Banner small color="grey">
          Validating sender signing keys...
        </Banner>
      )}
      {status === UIChatThreadStatusTyp.validated && <ValidatedStatus />}
    </Box>
  )
}

const ValidatedStatus = () => {
  // Kept here and not in the parent, so that it starts at true again whenever the status returns
  // to validated from another one.
  const [isShown, setShown] = useState(true)
  useEffect(() => {
    // Two seconds. If the status changes sooner, the banner unmounts and the cleanup stops the
    // timer.
    const timeout = setTimeout(() => setShown(false), 2000)
    return () => clearTimeout(timeout)
  }, [])
  return (
    isShown && (
      <Banner small color="green">
        End-to-end encrypted.
      </Banner>
    )
  )
}

const useStyles = styleSheetCreate(() => ({
  // Over the thread, which would jump each time that the line comes and goes.
  place: {left: 0, pointerEvents: 'none', position: 'absolute', right: 0, top: 0, zIndex: 1},
}))
