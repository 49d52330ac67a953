/*
 * Parses short texts and compares the trees, written out by show as one string each. The long
 * table goes from marks within a line to blocks, decorations and emoji. Two smaller tests cover
 * when a text counts as all emoji and what the parser for long texts leaves alone.
 */
import type {InlineNode} from './inline-parser'
import {type BlockNode, isAllEmoji, longTextParser, simpleMarkdownParser} from './parser'

/** The tree in short: `strong(bold)`, a text as it stands, and ⏎ for a line break. */
const show = (nodes: ReadonlyArray<BlockNode | InlineNode>): string =>
  nodes
    .map(node => {
      // A blank line between blocks and a break within a paragraph look the same here; only their
      // place tells them apart.
      if (node.type === 'newline') return '⏎'
      const content = typeof node.content === 'string' ? node.content : show(node.content)
      // A newline inside a text is not replaced here but by the node around it, so the result has
      // no raw line breaks as long as the outermost nodes are blocks.
      return node.type === 'text' ? content : `${node.type}(${content.replaceAll('\n', '⏎')})`
    })
    .join('')

/**
 * For a depth of 2 and "x" this gives blockQuote(blockQuote(paragraph(x))).
 */
const quotes = (depth: number, inside: string) =>
  `${'blockQuote('.repeat(depth)}paragraph(${inside})${')'.repeat(depth)}`

// Some cases differ by one character. A fence belongs to the quote before it only if a space or
// the > itself stands right before the fence, so "> see```x```" leaves it outside. Quotes go seven
// deep, and the eighth > is a word.
test.each([
  // Within a line
  ['*b* _i_ ~s~ `c`', 'paragraph(strong(b) em(i) del(s) inlineCode(c))'],
  ['*b _i_*, **b**', 'paragraph(strong(b em(i)), strong(strong(b)))'],
  ['a*b* snake_case_name é*b*', 'paragraph(a*b* snake_case_name éstrong(b))'],
  ['\\*b* ``b`` ` c\nd `', 'paragraph(*b* ``b`` inlineCode(c⏎d))'],
  ['*open _open ~open `open', 'paragraph(*open _open ~open `open)'],
  // Blocks
  ['a\nb\n\nc', 'paragraph(a⏎b)⏎paragraph(c)'],
  ['a\n > b\n> > c\nd', 'paragraph(a)blockQuote(paragraph(b)blockQuote(paragraph(c)))paragraph(d)'],
  ['a > b', 'paragraph(a > b)'],
  ['>'.repeat(8), quotes(7, '>')],
  ['```x = `1````', 'fence(x = `1`)'],
  ['```\nx\n``` y', 'fence(x⏎)paragraph( y)'],
  ['> see ```x``` y', 'blockQuote(paragraph(see)fence(x))paragraph( y)'],
  ['> see```x```', 'blockQuote(paragraph(see))fence(x)'],
  ['>```x```', 'blockQuote(fence(x))'],
  ['> > see ```x```', 'blockQuote(blockQuote(paragraph(see))fence(x))'],
  ['```open\n*b*', 'paragraph(```open⏎strong(b))'],
  // What the service has marked
  ['*hi $>zn$eyJ0eXAiOjF9$<zn$*', 'paragraph(strong(hi serviceDecoration(eyJ0eXAiOjF9)))'],
  ['$>zn$eyJ0\neXAiOjF9$<zn$', 'paragraph($>zn$eyJ0⏎eXAiOjF9$<zn$)'],
  // Emoji
  [
    ':+1::skin-tone-2::+1:👍🏻👍',
    'paragraph(emoji(:+1::skin-tone-2:)emoji(:+1:)emoji(:+1::skin-tone-2:)emoji(:+1:))',
  ],
  [':nosuch: :SMILE: 12:30:45 →', 'paragraph(:nosuch: :SMILE: 12:30:45 →)'],
  ['☺ ☺️ 1️⃣ 1', 'paragraph(emoji(:relaxed:) emoji(:relaxed:) emoji(:one:) 1)'],
])('%j', (text, tree) => {
  // The parser gets its texts with a newline at the end, as parse passes them, and the last
  // paragraph must not show it.
  expect(show(simpleMarkdownParser(`${text}\n`))).toBe(tree)
})

// A single break keeps the emoji in one paragraph, while a blank line makes two of them. A quote
// does not count, whatever it holds.
test.each([
  [':smile:', true],
  ['😀\n👨‍👩‍👧😀', true],
  ['😀\n\n😀', false],
  ['😀!', false],
  ['> 😀', false],
])('%j is all emoji: %s', (text, expected) => {
  expect(isAllEmoji(simpleMarkdownParser(`${text}\n`))).toBe(expected)
})

test('in a long text only what the service has marked is alive', () => {
  const text = '*a*\n\n$>zn$eyJ0eXAiOjF9$<zn$ :smile:'
  expect(show(longTextParser(text))).toBe('paragraph(*a*⏎⏎serviceDecoration(eyJ0eXAiOjF9) :smile:)')
})
