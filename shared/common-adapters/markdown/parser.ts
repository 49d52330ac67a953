import {decoration, type InlineNode, matchAt, type Node, parseInline, toText} from './inline-parser'

/** What stands on lines of its own; here `newline` is a blank one. */
export type BlockNode =
  | Node<'paragraph', InlineNode[]>
  | Node<'blockQuote', BlockNode[]>
  | Node<'fence', string>
  | {type: 'newline'}

const wrapInParagraph = (text: string): BlockNode => ({content: parseInline(text), type: 'paragraph'})

const deepestQuote = 7

const quote = /(?: *>[^\n]+\n?)+/y
// Up to a blank line or a quote.
const paragraph = /(?:[^\n]+|\n(?! *[\n>]))*\n?/y

interface Block {
  length: number
  node: BlockNode
}

const findBlock = (text: string, position: number, mayQuote: boolean, depth: number): Block => {
  const quoted = mayQuote && depth < deepestQuote && matchAt(quote, text, position)?.[0]
  if (quoted) {
    const content = parseLines(quoted.replace(/^ *> */gm, ''), true, depth + 1)
    return {length: quoted.length, node: {content, type: 'blockQuote'}}
  }
  if (text[position] === '\n') return {length: 1, node: {type: 'newline'}}
  const words = matchAt(paragraph, text, position)?.[0] ?? ''
  return {length: words.length, node: wrapInParagraph(words.replace(/\n$/, ''))}
}

/** The blocks of a text without fences. Each takes its last line whole, so only the first may begin within one. */
const parseLines = (text: string, isLineStart: boolean, depth = 0) => {
  const nodes: BlockNode[] = []
  let position = 0
  while (position < text.length) {
    const {length, node} = findBlock(text, position, isLineStart || position > 0, depth)
    nodes.push(node)
    position += length
  }
  return nodes
}

const fence = /```\n?((?:\\.|[^\\])+?)```(?!`)\n?/sy

const parseBlocks = (source: string) => {
  const nodes: BlockNode[] = []
  let position = 0
  while (position < source.length) {
    const isLineStart = position === 0 || source[position - 1] === '\n'
    const start = source.indexOf('```', position)
    // Where one fence finds no end, no later one does.
    const found = start < 0 ? null : matchAt(fence, source, start)
    if (!found) return [...nodes, ...parseLines(source.slice(position), isLineStart)]
    const [all, code = ''] = found
    const lines = source.slice(position, start)
    // A quote takes the fence in that stands at the end of its line.
    const quoted = /(?<![^\n]) *>(|[^\n]* )$/.exec(lines)
    nodes.push(...parseLines(lines.slice(0, quoted?.index), isLineStart))
    const node: BlockNode = {content: code, type: 'fence'}
    const words = quoted?.[1]?.trim() ?? ''
    nodes.push(quoted ? {content: [...parseLines(words, true, 1), node], type: 'blockQuote'} : node)
    position = start + all.length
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
