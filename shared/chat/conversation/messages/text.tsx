import {use} from 'react'
import {shallowEqual} from 'react-redux'
import {Markdown} from '@/common-adapters'
import {type ConversationIDKey, getMessage, type Ordinal} from '@/constants/chat'
import type {RootState} from '@/reducers'
import {styleSheetCreate} from '@/styles'
import {useSelector} from '@/util/container'
import {ConvoIDContext, HighlightedContext} from './contexts'
import {Reply} from './reply'
import {WrapperMessage} from './wrapper'

/** Says which pieces there are, so that a plain text builds none of them. */
const getTextState = (state: RootState, conversationIDKey: ConversationIDKey, ordinal: Ordinal) => {
  const message = getMessage(state, conversationIDKey, ordinal)
  if (message?.type !== 'text') return undefined
  return {
    isReply: !!message.replyTo?.id,
    text: (message.decoratedText ?? message.text).stringValue(),
  }
}

export const WrapperText = ({ordinal}: {ordinal: Ordinal}) => {
  const conversationIDKey = use(ConvoIDContext)
  const pieces = useSelector(state => getTextState(state, conversationIDKey, ordinal), shallowEqual)
  if (!pieces) return null
  return (
    <WrapperMessage ordinal={ordinal}>
      {pieces.isReply && <Reply />}
      <MessageMarkdown>{pieces.text}</MessageMarkdown>
    </WrapperMessage>
  )
}

/** What somebody wrote, as the body of a message or the title of a file. */
export const MessageMarkdown = ({children}: {children: string}) => {
  const styles = useStyles()
  return (
    <Markdown
      allowFontScaling
      messageType="text"
      styleOverride={use(HighlightedContext) ? {paragraph: styles.highlighted} : undefined}
    >
      {children}
    </Markdown>
  )
}

const useStyles = styleSheetCreate(colors => ({highlighted: {color: colors.blackOrBlack}}))
