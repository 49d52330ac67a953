import {use} from 'react'
import {Markdown} from '@/common-adapters'
import {getMessage, type Ordinal} from '@/constants/chat'
import {styleSheetCreate} from '@/styles'
import {useSelector} from '@/util/container'
import {ConvoIDContext, HighlightedContext, OrdinalContext} from './contexts'
import {WrapperMessage} from './wrapper'

export const WrapperText = ({ordinal}: {ordinal: Ordinal}) => (
  <WrapperMessage ordinal={ordinal}>
    <MessageMarkdown />
  </WrapperMessage>
)

const MessageMarkdown = () => {
  const styles = useStyles()
  const conversationIDKey = use(ConvoIDContext)
  const ordinal = use(OrdinalContext)
  const style = use(HighlightedContext) && styles.highlighted
  const text = useSelector(state => {
    const message = getMessage(state, conversationIDKey, ordinal)
    return message?.type === 'text' ? (message.decoratedText ?? message.text).stringValue() : ''
  })
  return (
    <Markdown allowFontScaling messageType="text" style={style} styleOverride={{paragraph: style}}>
      {text}
    </Markdown>
  )
}

const useStyles = styleSheetCreate(colors => ({highlighted: {color: colors.blackOrBlack}}))
