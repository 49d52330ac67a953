/*
 * Words the notices about a channel's name, its description and its pinned message. All are plain
 * sentences drawn from the message itself, and the one about a pin can also be tapped.
 */
import {Text} from '@/common-adapters'
import {createReplyJump} from '@/constants/actions/chat'
import type {MessagePin, MessageSetChannelname, MessageSetDescription} from '@/constants/chat'
import {useDispatch} from '@/util/container'
import {useMessagePopup} from '../popup/use-message-popup'

export const SetDescriptionMessage = ({message}: {message: MessageSetDescription}) => {
  // An empty description means that it was removed, which gets its own sentence instead of an
  // empty pair of quotation marks.
  const description = message.newDescription.stringValue()
  if (!description) return <Text type="BodySmall">cleared the channel description.</Text>
  return (
    <Text type="BodySmall">
      {'changed the channel description to '}
      <Text type="BodySmallItalic">{`“${description}”`}</Text>
    </Text>
  )
}

export const ChannelNameMessage = ({message}: {message: MessageSetChannelname}) => (
  <Text type="BodySmall">{`set the channel name to #${message.newChannelname}`}</Text>
)

/**
 * A tap jumps to the pinned message through the same action as a tap on a quote. A long press
 * concerns the notice itself, as the popup gets this message's ids.
 */
export const Pin = ({message}: {message: MessagePin}) => {
  const dispatch = useDispatch()
  const showPopup = useMessagePopup(message)
  const {conversationIDKey, pinnedMessageID} = message
  const jump = () => dispatch(createReplyJump({conversationIDKey, messageID: pinnedMessageID}))
  return (
    <Text type="BodySmall" onClick={jump} onLongPress={showPopup}>
      pinned a message to this chat.
    </Text>
  )
}
