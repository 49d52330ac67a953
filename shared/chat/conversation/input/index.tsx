import {Box, Box2} from '@/common-adapters'
import {
  type ConversationIDKey,
  getMeta,
  getReplyToMessageID,
  getThreadSearchInfo,
  isValidConversationIDKey,
} from '@/constants/chat'
import {styleSheetCreate} from '@/styles'
import {useSelector} from '@/util/container'
import {ThreadSearch} from '../search'
import {CommandStatus} from './command-status'
import {ConnectedPlatformInput, type ThreadRequests} from './connected-platform-input'
import {ReplyPreview} from './reply-preview'

const hidden = {display: 'none'} as const

interface Props extends ThreadRequests {
  conversationIDKey: ConversationIDKey
}

/** The foot of a conversation. There is none where nothing can be written. */
export const InputAreaContainer = (props: Props) => {
  const {conversationIDKey} = props
  const isClosed = useSelector(state => {
    const {membershipType, resetParticipants, wasFinalizedBy} = getMeta(state, conversationIDKey)
    return resetParticipants.size > 0 || !!wasFinalizedBy || membershipType === 'youArePreviewing'
  })
  const isSearching = useSelector(state => getThreadSearchInfo(state, conversationIDKey).visible)
  const hasStatus = useSelector(state => state.chat2.commandStatusMap.has(conversationIDKey))
  return (
    <>
      {isSearching && hasStatus && <CommandStatus conversationIDKey={conversationIDKey} />}
      {isSearching && <ThreadSearch conversationIDKey={conversationIDKey} />}
      {/* Only hidden, so that it keeps all that it holds: an edit, too. */}
      <Box style={isSearching && hidden}>
        {!isClosed && isValidConversationIDKey(conversationIDKey) && <Input {...props} />}
      </Box>
    </>
  )
}

const Input = ({conversationIDKey, ...requests}: Props) => {
  const styles = useStyles()
  const replyTo = useSelector(state => getReplyToMessageID(state, conversationIDKey)) || undefined
  const hasStatus = useSelector(state => state.chat2.commandStatusMap.has(conversationIDKey))
  return (
    <Box2 fullWidth noShrink direction="vertical" style={styles.column}>
      {!!replyTo && <ReplyPreview conversationIDKey={conversationIDKey} />}
      {hasStatus && <CommandStatus conversationIDKey={conversationIDKey} />}
      <ConnectedPlatformInput {...requests} conversationIDKey={conversationIDKey} replyTo={replyTo} />
    </Box2>
  )
}

const useStyles = styleSheetCreate(colors => ({column: {backgroundColor: colors.white}}))
