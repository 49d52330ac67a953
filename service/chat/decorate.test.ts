/*
 * Checks which marks decorate leaves in a text, and that an alias named like a stock emoji neither
 * replaces it nor is offered. The helper cuts each mark out of the decorated text and decodes its
 * base64 JSON, so the cases compare records and not encoded strings.
 */
import {keyToConversationID} from '@/constants/chat/ids'
import {createService} from '../service'
import {decorate, decorateEmoji} from './decorate'

const {world} = createService()
const marksIn = (text: string) =>
  [...world.chat.conversations.values()]
    .slice(0, 1)
    .flatMap(conversation =>
      [...decorate(text, world, conversation).decorated.matchAll(/\$>zn\$(.*?)\$<zn\$/g)].map(
        ([, mark = '']) => JSON.parse(Buffer.from(mark, 'base64').toString())
      )
    )

test('an alias that is called like a common emoji does not take its place, nor is it offered', async () => {
  const service = createService()
  const {world} = service
  const [conversation] = world.chat.conversations.values()
  if (!conversation) throw new Error('There is no conversation')
  // The alias stands for the opposite thumb, so letting it win would turn the meaning of ":+1:"
  // around.
  conversation.emoji.set('+1', {content: new Uint8Array(), isAlias: true, stock: ':-1:', type: 'image/png'})
  const read = (name: string) => decorateEmoji(name, world, conversation, {isBig: false, isReacji: true})
  expect(read(':+1:')).toBe(':+1:')
  const convID = keyToConversationID(conversation.id)
  const opts = {getAliases: true, getCreationInfo: false, onlyInTeam: false}
  const offered = await service.act('alice', 'chat.1.local.userEmojis', {convID, opts})
  expect(JSON.stringify(offered)).not.toContain('"+1"')
})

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
  // The arrays must agree in length, so [] demands that there is no mark, while a record may hold
  // more fields than listed, such as typ.
  expect(marksIn(text)).toMatchObject(marks)
})
