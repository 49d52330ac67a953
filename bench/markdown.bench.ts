import {readFileSync} from 'node:fs'
import {lexer} from 'marked'
import {simpleMarkdownParser} from '@/common-adapters/markdown/parser'
import {compare} from './compare'

const said = ['people', 'teams'].flatMap(
  name => readFileSync(`service/seed/${name}.txt`, 'utf8').match(/(?<=^[a-z^*\d]+: ).+(?:\n> .*)*/gm) ?? []
)
const messages = Array.from({length: 1000}, (_, index) => said[index % said.length] ?? '')
const word = 'a_b*c:d.e@f~g`'.repeat(77)

const measure = async () => {
  await compare({
    baseline: () => messages.map(text => lexer(text)),
    limit: 1,
    name: 'Parsing 1,000 ordinary messages, beside a published parser',
    work: () => messages.map(text => simpleMarkdownParser(text)),
  })
  await compare({
    baseline: () => Array.from(word.slice(0, 10), () => simpleMarkdownParser(word)),
    limit: 2,
    name: 'Parsing 10,000 characters without a space, beside ten times 1,000',
    work: () => simpleMarkdownParser(word.repeat(10)),
  })
}

measure()
