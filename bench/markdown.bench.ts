/*
 * Times the message parser twice: on ordinary messages beside `marked`, and on odd texts beside
 * shorter ones of the same kind, to see whether time grows faster than length.
 */
import {readFileSync} from 'node:fs'
import {lexer} from 'marked'
import {simpleMarkdownParser} from '@/common-adapters/markdown/parser'
import {compare} from './compare'

/**
 * Takes what follows the name at the start of a line, with any `> ` lines below it.
 */
const said = ['people', 'teams'].flatMap(
  name => readFileSync(`service/seed/${name}.txt`, 'utf8').match(/(?<=^[a-z^*\d]+: ).+(?:\n> .*)*/gm) ?? []
)
const messages = Array.from({length: 1000}, (_, index) => said[index % said.length] ?? '')
// Whatever might make a parser look through the rest of a text again and again.
const pieces = [
  'a',
  'a_b*c:d.e@f~g`',
  '*_~',
  '`` ',
  '```\\',
  '$>zn$',
  '>',
  '> a `',
  '\n ',
  ':a',
  '\u{1f468}\u200d',
]
/**
 * `repeat` rounds down, so a piece of 14 characters gives 994 for 1,000.
 */
const hostile = (length: number) => pieces.map(piece => piece.repeat(length / piece.length))
const [short, long] = [hostile(1000), hostile(10_000)]

const measure = async () => {
  await compare({
    baseline: () => messages.map(text => lexer(text)),
    limit: 1,
    name: 'Parsing 1,000 ordinary messages, beside a published parser',
    work: () => messages.map(text => simpleMarkdownParser(text)),
  })
  await compare({
    // Ten short rounds cover about as many characters as a long one, so linear parsing gives a
    // ratio near 1 and quadratic near 10.
    baseline: () => {
      for (let times = 0; times < 10; times++) short.forEach(simpleMarkdownParser)
    },
    limit: 2,
    name: 'Parsing odd texts of 10,000 characters, beside ten times 1,000 characters',
    work: () => long.forEach(simpleMarkdownParser),
  })
}

measure()
