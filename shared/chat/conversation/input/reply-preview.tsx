/*
 * Shows the message to be answered in a panel that can be closed, with its author above a one-line
 * quote. Nothing is kept here: the message is looked up in the store by the ordinal noted for the
 * conversation, and closing only dispatches the toggle without naming a message.
 */
import {Avatar, Box2, Text} from '@/common-adapters'
import {createToggleReplyToMessage} from '@/constants/actions/chat'
import {type ConversationIDKey, getMessage, getReplyToOrdinal, isGone} from '@/constants/chat'
import {useDispatch, useSelector} from '@/util/container'
import {QuotedGone, QuotedPicture, QuotedText} from '../messages/quoted'
import {Panel} from './panel'

/** The message that the next one answers. */
export const ReplyPreview = ({conversationIDKey}: {conversationIDKey: ConversationIDKey}) => {
  const dispatch = useDispatch()
  const message = useSelector(state =>
    getMessage(state, conversationIDKey, getReplyToOrdinal(state, conversationIDKey) ?? 0)
  )
  // Not every kind of message has an author, and there may be no message at all. The empty string
  // then keeps the avatar out.
  const author = message && 'author' in message ? message.author : ''
  return (
    <Panel
      closeHint="Don't reply"
      title="Replying to:"
      onClose={() => dispatch(createToggleReplyToMessage({conversationIDKey}))}
    >
      <Box2 direction="horizontal" gap="tiny">
        {!!author && <Avatar size={32} username={author} />}
        <Text lineClamp={1} style={{flexShrink: 1}} type="BodyBold">
          {author}
        </Text>
      </Box2>
      {isGone(message) ? (
        <QuotedGone />
      ) : (
        <Box2 direction="horizontal" gap="tiny">
          <QuotedPicture message={message} />
          <QuotedText lineClamp={1} message={message} />
        </Box2>
      )}
    </Panel>
  )
}
