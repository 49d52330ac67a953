/*
 * Reads the record in a decoration and draws the component for its kind. The fields are read one
 * at a time through fieldOf and textOf, and the record as a whole is passed on only to
 * InlinePayment. A picture is drawn only if it has no URL or a local one. A record of no known
 * kind draws nothing, so the text around it stays as it is.
 */
import type {EmojiLoadSource} from '@/constants/protocol/calls/chat-records'
import {EmojiLoadSourceTyp, UITextDecorationTyp} from '@/constants/protocol/chat1/enums'
import {isLocalURL} from '@/util/local-url'
import {emojiDataToRenderableEmoji, RPCToEmojiData, renderEmoji} from '../emoji/renderable'
import {type DecorationRecord, fieldOf, readDecoration, textOf} from './decoration-record'
import {InlinePayment} from './inline-payment'
import {ChannelNameMention, MailLink, WebLink} from './links'
import {MaybeMention} from './maybe-mention'
import {Mention} from './mention'
import type {StyleOverride} from './styles'
import {ZnfsPath} from './znfs-path'

interface Props {
  allowFontScaling: boolean
  /** In a line nothing is big, and nothing moves. */
  isLine?: boolean
  /**
   * The payload as it stands between the marks, still in base64; readDecoration makes the record
   * of it.
   */
  json: string
  /**
   * Decides about payments alone: anything but text, also when it is left out, hides them.
   */
  messageType?: 'attachment' | 'text'
  styleOverride: StyleOverride
}

/**
 * Builds the source anew from single fields; name is source or noAnimSource. Whatever is not
 * marked as str counts as a URL, even if the field is not there at all, so the result has one of
 * two known shapes.
 */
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
    // Both sources are put together from checked fields, so renderEmoji never gets the record's
    // own objects.
    case UITextDecorationTyp.emoji: {
      const alias = textOf(record, 'emoji', 'alias')
      const emoji = emojiDataToRenderableEmoji(
        RPCToEmojiData(
          {alias, noAnimSource: emojiSource(record, 'noAnimSource'), source: emojiSource(record, 'source')},
          isLine
        )
      )
      // Loading a picture tells its host that somebody has opened the text, so one from elsewhere
      // is replaced by its alias, such as :party:. An emoji without a URL has nothing to load and
      // goes on.
      if (emoji.renderUrl !== undefined && !isLocalURL(emoji.renderUrl)) return `:${alias}:`
      // Only a real true makes it big, not a string or a number. The picture is moved down by an
      // eighth of the size: 4 for 32, and 2 for 16.
      const size = fieldOf(record, 'emoji', 'isBig') === true && !isLine ? 32 : 16
      return renderEmoji({
        // A picture stands on the line, while the letters and emoji around it reach below.
        customStyle: [{transform: [{translateY: size / 8}]}, styleOverride.customEmoji],
        emoji,
        size,
        style: styleOverride.emoji,
      })
    }
    // An attachment's text and a line both get nothing here, as neither has the type text.
    case UITextDecorationTyp.payment:
      return messageType === 'text' ? (
        <InlinePayment allowFontScaling={allowFontScaling} record={record} />
      ) : null
    case UITextDecorationTyp.atmention: {
      const username = textOf(record, 'atmention')
      // Without a name there would be a lone @ that opens the profile of nobody.
      return username ? <Mention allowFontScaling={allowFontScaling} username={username} /> : null
    }
    case UITextDecorationTyp.maybemention:
      return (
        <MaybeMention
          allowFontScaling={allowFontScaling}
          channel={textOf(record, 'maybemention', 'channel')}
          name={textOf(record, 'maybemention', 'name')}
        />
      )
    case UITextDecorationTyp.channelnamemention:
      return (
        <ChannelNameMention
          allowFontScaling={allowFontScaling}
          conversationIDKey={textOf(record, 'channelnamemention', 'convID')}
          name={textOf(record, 'channelnamemention', 'name')}
          style={styleOverride.link}
        />
      )
    // The deep link lies one level further down, in pathInfo, while the two other paths stand
    // beside it. rawPath is also what plainWords puts into a text.
    case UITextDecorationTyp.znfspath:
      return (
        <ZnfsPath
          allowFontScaling={allowFontScaling}
          deeplinkPath={textOf(record, 'znfspath', 'pathInfo', 'deeplinkPath')}
          rawPath={textOf(record, 'znfspath', 'rawPath')}
          standardPath={textOf(record, 'znfspath', 'standardPath')}
        />
      )
    // Also reached when the payload cannot be read: "a", a broken decoration and "b" show as "ab".
    default:
      return null
  }
}
