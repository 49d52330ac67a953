/*
 * Turns parsed blocks into React nodes, in one of two ways. reactOutput keeps the blocks: it calls
 * itself for what is quoted and gives the words of a paragraph to drawInline. lineOutput first
 * flattens the tree with toLine, evens out the white space with closeGaps and then gives the one
 * list to the same drawInline. The state is handed down through all levels and is never changed,
 * only copied with other values for a line.
 */
import type {ReactNode} from 'react'
import {Emoji} from '../emoji/emoji'
import {Box} from '../layout/box'
import {InlineText} from '../text/inline-text'
import {type InlineNode, toText} from './inline-parser'
import {besideLoneLink} from './lone-link'
import type {BlockNode} from './parser'
import {ServiceDecoration} from './service-decoration'
import type {MarkdownStyles, StyleOverride} from './styles'

export interface OutputState {
  allowFontScaling: boolean
  /** For a text of nothing but emoji. */
  isBig?: boolean
  /** Nothing moves in it, and nothing is bigger than the line. */
  isLine?: boolean
  /**
   * A payment is drawn only where this is text. lineOutput clears it, so a payment leaves nothing
   * in a line.
   */
  messageType?: 'attachment' | 'text'
  /**
   * These come after the styles of the same name and so win over them.
   */
  styleOverride: StyleOverride
  styles: MarkdownStyles
}

const drawInline = (nodes: ReadonlyArray<InlineNode>, state: OutputState) => {
  const {allowFontScaling, isBig, isLine, messageType, styleOverride, styles} = state
  const draw = (node: InlineNode, key: number): ReactNode => {
    switch (node.type) {
      case 'text':
        return node.content
      case 'newline':
        return '\n'
      case 'emoji':
        return (
          <Emoji
            key={key}
            allowFontScaling={allowFontScaling}
            emojiName={node.content}
            size={isBig ? 32 : 16}
            style={isBig && styleOverride.paragraph}
          />
        )
      case 'serviceDecoration':
        return (
          <ServiceDecoration
            key={key}
            allowFontScaling={allowFontScaling}
            isLine={isLine}
            json={node.content}
            messageType={messageType}
            styleOverride={styleOverride}
          />
        )
      // What is left are the styled kinds, whose names are also those of their styles. Code holds
      // a string and is drawn as it is; the others hold nodes, so bold text with italics in it
      // becomes a text within a text.
      default:
        return (
          <InlineText
            key={key}
            allowFontScaling={allowFontScaling}
            style={[styles[node.type], styleOverride[node.type]]}
          >
            {node.type === 'inlineCode' ? node.content : drawInline(node.content, state)}
          </InlineText>
        )
    }
  }
  // A line break is a string too, so "a", a break and "b" end up as the single string "a\nb".
  // Elements keep the key of their place in nodes, which joining the strings does not shift.
  const drawn: ReactNode[] = []
  nodes.forEach((node, index) => {
    const piece = draw(node, index)
    const last = drawn.at(-1)
    // Texts that follow each other become one.
    if (typeof piece === 'string' && typeof last === 'string') drawn[drawn.length - 1] = last + piece
    else drawn.push(piece)
  })
  return drawn
}

/** Draws a text as it was meant, in blocks below each other. */
export const reactOutput = (nodes: ReadonlyArray<BlockNode>, state: OutputState): ReactNode[] => {
  const {allowFontScaling, isBig, styleOverride, styles} = state
  return nodes.map((node, key) => {
    switch (node.type) {
      case 'blockQuote':
        return (
          <Box key={key} style={styles.blockQuote}>
            {reactOutput(node.content, state)}
          </Box>
        )
      // The parser leaves the newline before the closing marks in the content, and it would show
      // as an empty last line. Only one is taken off, so blank lines that were written on purpose
      // stay.
      case 'fence':
        return (
          <Box key={key} style={styles.fenceBox}>
            <InlineText allowFontScaling={allowFontScaling} style={[styles.fence, styleOverride.fence]}>
              {node.content.replace(/\n$/, '')}
            </InlineText>
          </Box>
        )
      // A paragraph or a blank line. The latter gets a space, so that there is something in it to
      // take up a line.
      default:
        return (
          <InlineText
            key={key}
            allowFontScaling={allowFontScaling}
            style={isBig ? styles.bigEmoji : [styles.paragraph, styleOverride.paragraph]}
          >
            {node.type === 'newline' ? ' ' : besideLoneLink(drawInline(node.content, state))}
          </InlineText>
        )
    }
  })
}

/**
 * Bold "b" with italic "i" inside becomes two plain texts side by side. Emoji and decorations pass
 * through whole and are still drawn as such.
 */
const withoutMarks = (node: InlineNode): InlineNode[] => {
  switch (node.type) {
    case 'newline':
      return [toText(' ')]
    case 'inlineCode':
      return [toText(node.content)]
    case 'del':
    case 'em':
    case 'strong':
      return node.content.flatMap(withoutMarks)
    default:
      return [node]
  }
}

/**
 * A blank line gives no words at all, and toLine drops it before it puts spaces between the
 * blocks; otherwise each would add a space. The quote mark is handed on, so a quote within a quote
 * gets its own.
 */
const wordsOf = (node: BlockNode, quoteMark: string): InlineNode[] => {
  switch (node.type) {
    case 'newline':
      return []
    case 'fence':
      return [toText(node.content)]
    case 'blockQuote':
      return [toText(quoteMark), ...toLine(node.content, quoteMark)]
    case 'paragraph':
      return node.content.flatMap(withoutMarks)
  }
}

const toLine = (nodes: ReadonlyArray<BlockNode>, quoteMark: string) =>
  nodes
    .map(node => wordsOf(node, quoteMark))
    .filter(words => words.length > 0)
    .flatMap((words, index) => (index ? [toText(' '), ...words] : words))

/** Blocks and indented code would leave gaps in a line. */
const closeGaps = (nodes: ReadonlyArray<InlineNode>) => {
  // True at the start, so that white space at the beginning of the line goes as well.
  let endsWithSpace = true
  return nodes.map(node => {
    const content = node.type === 'text' ? node.content.replace(/\s+/g, ' ') : undefined
    const closed = endsWithSpace ? content?.trimStart() : content
    // A text that has become empty changes nothing: of "a ", " " and " b" there remain "a ", ""
    // and "b". After an emoji or a decoration this turns false, so the space that follows it is
    // kept.
    if (closed !== '') endsWithSpace = !!closed?.endsWith(' ')
    return closed === undefined ? node : toText(closed)
  })
}

/** Draws a text as one line without formatting; what the service has marked in it stays alive. */
export const lineOutput = (nodes: ReadonlyArray<BlockNode>, state: OutputState, quoteMark = '') =>
  drawInline(closeGaps(toLine(nodes, quoteMark)), {...state, isLine: true, messageType: undefined})
