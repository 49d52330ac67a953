import {emojiAt, emojiIndexByChar, emojiIndexByName} from '../emoji/tables'

/** One record for each of the types, so that the type tells what the content is. */
type Node<Type extends string, Content> = Type extends string ? {content: Content; type: Type} : never

/** A piece of a paragraph. */
export type InlineNode =
  | Node<'del' | 'em' | 'strong', InlineNode[]>
  | Node<'emoji' | 'inlineCode' | 'serviceDecoration' | 'text', string>
  | {type: 'newline'}

/** What stands on lines of its own; here `newline` is a blank one. */
export type BlockNode =
  | Node<'paragraph', InlineNode[]>
  | Node<'blockQuote', BlockNode[]>
  | Node<'fence', string>
  | {type: 'newline'}

// Anybody may have written the text. So every pattern finds or gives up in a time that grows with the text and
// no faster, and what stands inside of each other goes only this deep.
const deepestMark = 10
const deepestQuote = 7

/** What the service has marked in a text: a name, a link, a payment and so on. */
const decoration = /\$>zn\$([\w+/=]*)\$<zn\$/

const matchAt = (pattern: RegExp, source: string, position: number) => {
  pattern.lastIndex = position
  return pattern.exec(source)
}

interface Found {
  length: number
  node: InlineNode
}

type InlineRule = (source: string, position: number, depth: number) => Found | undefined

/** Makes a node of what the pattern's group, or all of it, has found. */
const rule =
  (pattern: RegExp, toNode: (content: string, depth: number) => InlineNode | undefined): InlineRule =>
  (source, position, depth) => {
    const match = matchAt(pattern, source, position)
    const node = match && toNode(match[1] ?? match[0], depth)
    return node ? {length: match[0].length, node} : undefined
  }

const toText = (content: string): InlineNode => ({content, type: 'text'})

const toMarked =
  (type: 'del' | 'em' | 'strong') =>
  (content: string, depth: number): InlineNode => ({
    content: depth < deepestMark ? parseInline(content, depth + 1) : [toText(content)],
    type,
  })

const toCode = (content: string): InlineNode | undefined =>
  content.trim() ? {content: content.trim(), type: 'inlineCode'} : undefined

const toEmoji = (content: string): InlineNode | undefined =>
  emojiIndexByName.has(content) ? {content, type: 'emoji'} : undefined

// Only such characters are worth a look into the tables.
const mayBeEmoji = /[#*\d]\ufe0f?\u20e3|[\xa9-\uffff]/y

const findEmoji: InlineRule = (source, position) => {
  if (!matchAt(mayBeEmoji, source, position)) return undefined
  const characters = emojiAt(source, position)
  const content = emojiIndexByChar.get(characters)
  return content ? {length: characters.length, node: {content, type: 'emoji'}} : undefined
}

// The first that fits counts.
const inlineRules: ReadonlyArray<InlineRule> = [
  // Whatever no other rule begins with.
  rule(
    /(?:[^\n#$*\d:\\_`~\xa9\xae\u203c\u2049\u2122\u2139\u2190-\u2bff\u3030\u303d\u3297\u3299\ud83c-\ud83e]+|[#\d](?!\ufe0f?\u20e3))+/y,
    toText
  ),
  rule(/\n/y, () => ({type: 'newline'})),
  rule(new RegExp(decoration, 'y'), content => ({content, type: 'serviceDecoration'})),
  rule(/\\([^\da-zA-Z\s])/y, toText),
  rule(/(?<!\w)_((?:\\.|[^\\\n])+?)_(?!_)/sy, toMarked('em')),
  rule(/(?<!\w)\*((?:\\.|[^\\\n])+?)\*(?!\*)/sy, toMarked('strong')),
  rule(/(?<!\w)~((?:\\.|[^\\\n])+?)~(?!~)/sy, toMarked('del')),
  rule(/(?<!`)`([^`]+(?:``+[^`]+)*)`(?!`)/y, toCode),
  rule(/:[a-z\d_+-]+::skin-tone-\d+:/y, toEmoji),
  rule(/:[a-z\d_+-]+:/y, toEmoji),
  findEmoji,
  rule(/./sy, toText),
]

const parseInline = (source: string, depth = 0) => {
  const nodes: InlineNode[] = []
  let position = 0
  while (position < source.length)
    for (const find of inlineRules) {
      const found = find(source, position, depth)
      if (!found) continue
      nodes.push(found.node)
      position += found.length
      break
    }
  return nodes
}

const wrapInParagraph = (text: string): BlockNode => ({content: parseInline(text), type: 'paragraph'})

const fence = /```\n?((?:\\.|[^\\])+?)```(?!`)\n?/sy
const quoteBeforeFence = / *>((?:(?!```)[^\n])*)(?<= )/y
const quote = /(?: *>(?:(?!```)[^\n])+\n?)+/y
// Up to a blank line, a quote or a fence. Backticks that open no fence are text.
const paragraph = /(?:```)?(?:[^\n`]+|`(?!``)|\n(?! *[\n>]))*\n?/y

const parseBlocks = (source: string, depth = 0) => {
  const nodes: BlockNode[] = []
  let position = 0
  while (position < source.length) {
    const quoted = matchAt(quoteBeforeFence, source, position)
    const code = matchAt(fence, source, position + (quoted?.[0].length ?? 0))
    if (code) {
      const words = quoted?.[1]?.trim()
      const node: BlockNode = {content: code[1] ?? '', type: 'fence'}
      const content = words ? [wrapInParagraph(words), node] : [node]
      nodes.push(quoted ? {content, type: 'blockQuote'} : node)
      position = fence.lastIndex
      continue
    }
    const isLineStart = position === 0 || source[position - 1] === '\n'
    const lines = isLineStart && depth < deepestQuote ? matchAt(quote, source, position)?.[0] : undefined
    if (lines) {
      nodes.push({content: parseBlocks(lines.replace(/^ *> */gm, ''), depth + 1), type: 'blockQuote'})
      position += lines.length
      continue
    }
    if (source[position] === '\n') {
      nodes.push({type: 'newline'})
      position += 1
      continue
    }
    const words = matchAt(paragraph, source, position)?.[0] ?? ''
    nodes.push(wrapInParagraph(words.replace(/\n$/, '')))
    position += words.length
  }
  return nodes
}

export const simpleMarkdownParser = (source: string) => parseBlocks(source.replace(/\r\n?/g, '\n'))

/** For texts so long that nobody styles them by hand: only what the service has marked. */
export const longTextParser = (source: string): BlockNode[] => [
  {
    content: source
      .split(decoration)
      .map((content, index) => (index % 2 ? {content, type: 'serviceDecoration'} : toText(content))),
    type: 'paragraph',
  },
]

/** Whether a parsed text is one paragraph of nothing but emoji. */
export const isAllEmoji = (nodes: ReadonlyArray<BlockNode>) => {
  const [first, ...others] = nodes.filter(({type}) => type !== 'newline')
  return (
    first?.type === 'paragraph' &&
    others.length === 0 &&
    first.content.every(({type}) => type === 'emoji' || type === 'newline')
  )
}
