/*
 * Shows a message as a single line of small text, for example "requested a payment". The message
 * is looked up by conversation and ordinal and turned into words by its type.
 */
import {use} from 'react'
import {Text} from '@/common-adapters'
import {getMessage, type Message, type Ordinal} from '@/constants/chat'
import {useSelector} from '@/util/container'
import {ConvoIDContext} from './contexts'
import {WrapperMessage} from './wrapper'

const attachments = {audio: 'Voice message', file: 'File', image: 'Picture'}

/**
 * A video that plays inline is named first, as the table has no word for it: the title "Harbour"
 * gives "Video: Harbour", and with neither title nor file name just "Video" remains. An empty list
 * of joiners means that the author joined.
 */
const describe = (message: Message) => {
  switch (message.type) {
    case 'attachment': {
      const {attachmentType, fileName, inlineVideoPlayable, title} = message
      const name = title || fileName
      return `${inlineVideoPlayable ? 'Video' : attachments[attachmentType]}${name && `: ${name}`}`
    }
    case 'placeholder':
      return 'This message is on its way.'
    case 'requestPayment':
      return 'requested a payment'
    case 'sendPayment':
      return 'sent a payment'
    case 'systemJoined':
      return `${(message.joiners.length ? message.joiners : [message.author]).join(', ')} joined`
    default:
      return message.bodySummary.stringValue() || 'System message'
  }
}

/** A message of a kind that has no row of its own: one line that says what it is. */
export const PlainRow = ({ordinal}: {ordinal: Ordinal}) => {
  const conversationIDKey = use(ConvoIDContext)
  // Selects the finished string, not the message, so a change that leaves the words alone causes
  // no new render.
  const line = useSelector(state => {
    const message = getMessage(state, conversationIDKey, ordinal)
    return message && describe(message)
  })
  return (
    <WrapperMessage ordinal={ordinal}>
      <Text type="BodySmall">{line}</Text>
    </WrapperMessage>
  )
}
