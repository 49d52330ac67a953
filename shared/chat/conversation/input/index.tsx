import {Box} from '@/common-adapters'
import {
  type ConversationIDKey,
  getMeta,
  getReplyToMessageID,
  getThreadSearchInfo,
  isValidConversationIDKey,
} from '@/constants/chat'
import type {RootState} from '@/reducers'
import {styleSheetCreate} from '@/styles'
import {useSelector} from '@/util/container'
import {ThreadSearchContainer} from '../search'
import {ChannelPreview} from './channel-preview'
import {CommandMarkdown} from './command-markdown'
import {CommandStatus} from './command-status'
import {ConnectedPlatformInput, type ThreadRequests} from './connected-platform-input'
import {FailedElsewhere} from './failed-elsewhere'
import {GiphySearch} from './giphy-search'
import {ReplyPreview} from './reply-preview'
import {UnsavedEdits} from './unsaved-edits'

interface Props extends ThreadRequests {
  conversationIDKey: ConversationIDKey
}

const chooseForm = (state: RootState, conversationIDKey: ConversationIDKey) => {
  const {membershipType, resetParticipants, wasFinalizedBy} = getMeta(state, conversationIDKey)
  if (resetParticipants.size > 0 || wasFinalizedBy || !isValidConversationIDKey(conversationIDKey))
    return 'closed'
  return membershipType === 'youArePreviewing' ? 'preview' : 'input'
}

/** The foot of a conversation. What has gone wrong shows above whatever stands there. */
export const InputAreaContainer = (props: Props) => {
  const {conversationIDKey} = props
  const styles = useStyles()
  const form = useSelector(state => chooseForm(state, conversationIDKey))
  const isSearching = useSelector(state => getThreadSearchInfo(state, conversationIDKey).visible)
  return (
    <Box style={styles.column}>
      <FailedElsewhere />
      <CommandStatus conversationIDKey={conversationIDKey} />
      {isSearching && <ThreadSearchContainer conversationIDKey={conversationIDKey} />}
      {/* Only hidden, and on a phone always the same view, so that it keeps all that it holds: an edit, too. */}
      <Box collapsable={false} style={isSearching ? styles.hidden : styles.form}>
        {form === 'preview' && <ChannelPreview conversationIDKey={conversationIDKey} />}
        {form === 'input' && <Input {...props} />}
      </Box>
    </Box>
  )
}

const Input = ({conversationIDKey, ...requests}: Props) => {
  const replyTo = useSelector(state => getReplyToMessageID(state, conversationIDKey)) || undefined
  return (
    <>
      <UnsavedEdits conversationIDKey={conversationIDKey} />
      {!!replyTo && <ReplyPreview conversationIDKey={conversationIDKey} />}
      <CommandMarkdown conversationIDKey={conversationIDKey} />
      <GiphySearch conversationIDKey={conversationIDKey} />
      <ConnectedPlatformInput {...requests} conversationIDKey={conversationIDKey} replyTo={replyTo} />
    </>
  )
}

const useStyles = styleSheetCreate(colors => ({
  // Panels and buttons keep their heights, so that it is the text that gives way to a banner or a keyboard.
  column: {backgroundColor: colors.white, flexShrink: 1},
  form: {flexShrink: 1},
  hidden: {display: 'none'},
}))
