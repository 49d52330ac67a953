/*
 * Puts readable words in place of each decoration in a text, for a text that parse finds to have
 * too many pieces to draw them one by one. The pattern is built anew with the g flag, as replace
 * would otherwise stop after the first match, and its first group is the payload that wordsOf
 * reads.
 */
import {getTeamMentionName} from '@/constants/chat/names'
import {UITextDecorationTyp} from '@/constants/protocol/chat1/enums'
import {fieldOf, readDecoration, textOf} from './decoration-record'
import {decoration} from './inline-parser'

const wordsOf = (payload: string) => {
  const record = readDecoration(payload)
  // Takes the path to a field, so text('emoji', 'alias') reads the alias within emoji.
  const text = (...names: ReadonlyArray<string>) => textOf(record, ...names)
  switch (fieldOf(record, 'typ')) {
    case UITextDecorationTyp.atmention:
      return `@${text('atmention')}`
    case UITextDecorationTyp.channelnamemention:
      return `#${text('channelnamemention', 'name')}`
    case UITextDecorationTyp.emoji:
      return `:${text('emoji', 'alias')}:`
    case UITextDecorationTyp.link:
      return text('link', 'url')
    case UITextDecorationTyp.mailto:
      return text('mailto', 'url')
    case UITextDecorationTyp.maybemention:
      // The same helper as in MaybeMention, so the name reads alike whether it is drawn or written
      // out.
      return `@${getTeamMentionName(text('maybemention', 'name'), text('maybemention', 'channel'))}`
    case UITextDecorationTyp.payment:
      return text('payment', 'paymentText')
    case UITextDecorationTyp.znfspath:
      return text('znfspath', 'rawPath')
    // A payload of no known kind vanishes together with its marks.
    default:
      return ''
  }
}

/** The text as it was written, before the service marked what it found. */
export const plainWords = (text: string) =>
  text.replace(new RegExp(decoration, 'g'), (_, payload: string) => wordsOf(payload))
