import type {EmojiLoadSource} from '@/constants/protocol/calls/chat-records'
import {EmojiLoadSourceTyp, UITextDecorationTyp} from '@/constants/protocol/chat1/enums'
import {isLocalURL} from '@/util/local-url'
import {emojiDataToRenderableEmoji, RPCToEmojiData, renderEmoji} from '../emoji/renderable'
import {type DecorationRecord, fieldOf, readDecoration, textOf} from './decoration-record'
import {MailLink, WebLink} from './links'
import type {StyleOverride} from './styles'

interface Props {
  allowFontScaling: boolean
  /** In a line nothing is big, and nothing moves. */
  isLine?: boolean
  json: string
  messageType?: 'attachment' | 'text'
  styleOverride: StyleOverride
}

const emojiSource = (record: DecorationRecord, name: string): EmojiLoadSource =>
  fieldOf(record, 'emoji', name, 'typ') === EmojiLoadSourceTyp.str
    ? {str: textOf(record, 'emoji', name, 'str'), typ: EmojiLoadSourceTyp.str}
    : {httpsrv: textOf(record, 'emoji', name, 'httpsrv'), typ: EmojiLoadSourceTyp.httpsrv}

/**
 * Draws what the service has found in a text. Some texts never pass the service, and there anybody may have
 * written the record.
 */
export const ServiceDecoration = ({
  allowFontScaling,
  isLine = false,
  json,
  messageType,
  styleOverride,
}: Props) => {
  const record = readDecoration(json)
  switch (fieldOf(record, 'typ')) {
    case UITextDecorationTyp.link:
      return (
        <WebLink
          allowFontScaling={allowFontScaling}
          punycode={textOf(record, 'link', 'punycode')}
          style={styleOverride.link}
          url={textOf(record, 'link', 'url')}
        />
      )
    case UITextDecorationTyp.mailto:
      return (
        <MailLink
          allowFontScaling={allowFontScaling}
          style={styleOverride.mailto}
          url={textOf(record, 'mailto', 'url')}
        />
      )
    case UITextDecorationTyp.emoji: {
      const alias = textOf(record, 'emoji', 'alias')
      const emoji = emojiDataToRenderableEmoji(
        RPCToEmojiData(
          {alias, noAnimSource: emojiSource(record, 'noAnimSource'), source: emojiSource(record, 'source')},
          isLine
        )
      )
      if (emoji.renderUrl !== undefined && !isLocalURL(emoji.renderUrl)) return `:${alias}:`
      return renderEmoji({
        customStyle: styleOverride.customEmoji,
        emoji,
        size: fieldOf(record, 'emoji', 'isBig') === true && !isLine ? 32 : 16,
        style: styleOverride.emoji,
      })
    }
    case UITextDecorationTyp.payment:
      return messageType === 'text' ? textOf(record, 'payment', 'paymentText') : null
    case UITextDecorationTyp.atmention:
      return `@${textOf(record, 'atmention')}`
    case UITextDecorationTyp.channelnamemention:
      return `#${textOf(record, 'channelnamemention', 'name')}`
    case UITextDecorationTyp.maybemention:
      return `@${textOf(record, 'maybemention', 'name')}`
    case UITextDecorationTyp.znfspath:
      return textOf(record, 'znfspath', 'rawPath')
    default:
      return null
  }
}
