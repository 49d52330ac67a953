import {emojiAt, emojiIndexByChar, emojiIndexByName} from '../emoji/tables'

/** One record for each of the types, so that the type tells what the content is. */
export type Node<Type extends string, Content> = Type extends string ? {content: Content; type: Type} : never

/** A piece of a paragraph. */
export type InlineNode =
  | Node<'del' | 'em' | 'strong', InlineNode[]>
  | Node<'emoji' | 'inlineCode' | 'serviceDecoration' | 'text', string>
  | {type: 'newline'}

// Anybody may have written the text. So every pattern finds or gives up in a time that grows with the text and
// no faster, and what stands inside of each other goes only this deep.
const deepestMark = 10

/** What the service has marked in a text: a name, a link, a payment and so on. */
export const decoration = /\$>zn\$([\w+/=]*)\$<zn\$/

export const matchAt = (pattern: RegExp, source: string, position: number) => {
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

export const toText = (content: string): InlineNode => ({content, type: 'text'})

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

// The tables are loaded only for what looks like an emoji.
const mayBeEmoji = /[#*\d]\ufe0f?\u20e3|[\xa9-\uffff]/y

const findEmoji: InlineRule = (source, position) => {
  if (!matchAt(mayBeEmoji, source, position)) return undefined
  const characters = emojiAt(source, position)
  const content = emojiIndexByChar.get(characters)
  return content ? {length: characters.length, node: {content, type: 'emoji'}} : undefined
}

// In this order: text up to where anything else may begin, an emoji, or just one character.
const plainRules: ReadonlyArray<InlineRule> = [
  rule(
    /(?:[^\n#$*\d:\\_`~\xa9\xae\u203c\u2049\u2122\u2139\u2190-\u2bff\u3030\u303d\u3297\u3299\ud83c-\ud83e]+|[#\d](?!\ufe0f?\u20e3))+/y,
    toText
  ),
  findEmoji,
  rule(/./sy, toText),
]

/** What else may begin with these characters. */
const rulesByStart: Readonly<Record<string, ReadonlyArray<InlineRule>>> = {
  '\n': [rule(/\n/y, () => ({type: 'newline'}))],
  $: [rule(new RegExp(decoration, 'y'), content => ({content, type: 'serviceDecoration'})), ...plainRules],
  '*': [rule(/(?<!\w)\*((?:\\.|[^\\\n])+?)\*(?!\*)/sy, toMarked('strong')), ...plainRules],
  ':': [rule(/:[a-z\d_+-]+::skin-tone-\d+:/y, toEmoji), rule(/:[a-z\d_+-]+:/y, toEmoji), ...plainRules],
  '\\': [rule(/\\([^\da-zA-Z\s])/y, toText), ...plainRules],
  _: [rule(/(?<!\w)_((?:\\.|[^\\\n])+?)_(?!_)/sy, toMarked('em')), ...plainRules],
  '`': [rule(/(?<!`)`([^`]+(?:``+[^`]+)*)`(?!`)/y, toCode), ...plainRules],
  '~': [rule(/(?<!\w)~((?:\\.|[^\\\n])+?)~(?!~)/sy, toMarked('del')), ...plainRules],
}

export const parseInline = (source: string, depth = 0) => {
  const nodes: InlineNode[] = []
  let position = 0
  while (position < source.length)
    for (const find of rulesByStart[source.charAt(position)] ?? plainRules) {
      const found = find(source, position, depth)
      if (!found) continue
      nodes.push(found.node)
      position += found.length
      break
    }
  return nodes
}
