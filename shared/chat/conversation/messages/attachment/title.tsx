/*
 * Renders the title of an attachment as Markdown, from the decorated text or, where that is
 * missing or empty, the plain one.
 */
import {Markdown} from '@/common-adapters'
import type {MessageAttachment} from '@/constants/chat'

export const Title = ({message: {decoratedText, title}}: {message: MessageAttachment}) => (
  <Markdown allowFontScaling messageType="attachment">
    {decoratedText?.stringValue() || title}
  </Markdown>
)
