import {use} from 'react'
import {Markdown} from '@/common-adapters'
import {getMessage, type Ordinal} from '@/constants/chat'
import {useSelector} from '@/util/container'
import {ConvoIDContext, OrdinalContext} from './contexts'
import {WrapperMessage} from './wrapper'

export const WrapperText = ({ordinal}: {ordinal: Ordinal}) => (
  <WrapperMessage ordinal={ordinal}>
    <MessageMarkdown />
  </WrapperMessage>
)

const MessageMarkdown = () => {
  const conversationIDKey = use(ConvoIDContext)
  const ordinal = use(OrdinalContext)
  const text = useSelector(state => {
    const message = getMessage(state, conversationIDKey, ordinal)
    return message?.type === 'text' ? (message.decoratedText ?? message.text).stringValue() : ''
  })
  return (
    <Markdown allowFontScaling messageType="text">
      {text}
    </Markdown>
  )
}
