import type {InlineNode} from './inline-parser'
import {type BlockNode, longTextParser, simpleMarkdownParser} from './parser'
import {plainWords} from './plain-words'

const longestStyled = 10_000
// Each is a view or a run of its own. Only who wants a phone to stand still writes so many.
const mostPieces = 500

const countPieces = (nodes: ReadonlyArray<BlockNode | InlineNode>): number =>
  nodes.reduce((count, node, index) => {
    const inside = 'content' in node && typeof node.content !== 'string' ? countPieces(node.content) : 0
    // People write many lines, but no long runs of blank ones.
    const isPiece = node.type === 'newline' ? nodes[index - 1]?.type === 'newline' : node.type !== 'text'
    return count + inside + Number(isPiece)
  }, 0)

/** The blocks of a text, as far as it is one that people write. */
export const parse = (text: string): BlockNode[] => {
  const nodes = text.length > longestStyled ? longTextParser(text) : simpleMarkdownParser(`${text.trim()}\n`)
  return countPieces(nodes) > mostPieces
    ? [{content: [{content: plainWords(text), type: 'text'}], type: 'paragraph'}]
    : nodes
}
