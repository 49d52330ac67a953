import {createService} from '../service'
import {decorate} from './decorate'

const {world} = createService()
const marksIn = (text: string) =>
  [...world.chat.conversations.values()]
    .slice(0, 1)
    .flatMap(conversation =>
      [...decorate(text, world, conversation).decorated.matchAll(/\$>zn\$(.*?)\$<zn\$/g)].map(
        ([, mark = '']) => JSON.parse(Buffer.from(mark, 'base64').toString())
      )
    )

test.each([
  ['see example.org/a?b=1.', [{link: {url: 'example.org/a?b=1'}}]],
  ['https://Example.org:80/xn--a', [{link: {punycode: ''}}]],
  [
    'https://me@аррӏе.com/xn--80ak6aa92e.com',
    [{link: {punycode: 'https://me@xn--80ak6aa92e.com/xn--80ak6aa92e.com'}}],
  ],
  ['ask bob@example.org', [{mailto: {url: 'bob@example.org'}}]],
  ['notes.txt, `example.org` and example.organic', []],
  [`$>zn$${btoa('{"typ":4,"link":{"url":"https://a.test"}}')}$<zn$`, []],
])('marks in %j', (text, marks) => {
  expect(marksIn(text)).toMatchObject(marks)
})
