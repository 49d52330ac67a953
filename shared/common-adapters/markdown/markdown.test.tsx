/*
 * Renders texts through Markdown and checks what can be read, pressed and opened. The helper mark
 * wraps a record the way the service does, so each test can put links, names and pictures into a
 * text by hand. The emoji component is replaced by one that fails on a single name, and openURL by
 * a spy that all tests share and that is cleared before each. Only the last test needs a store of
 * its own, as the answers about a name arrive there.
 */
import {act, fireEvent, render, screen} from '@testing-library/react-native'
import type {ComponentProps} from 'react'
import {Linking} from 'react-native'
import {watchActions} from '@/app/testing'
import {createSetMaybeMentionInfo} from '@/constants/actions/chat'
import type {UIMaybeMentionInfo} from '@/constants/protocol/calls/chat-records'
import {UIMaybeMentionStatus, UITextDecorationTyp} from '@/constants/protocol/chat1/enums'
import {leftToRight} from '@/util/directions'
import {renderInClient} from '../testing'
import {Markdown} from '.'

// Stands for whatever may go wrong while a text is drawn.
jest.mock('../emoji/emoji', () => {
  // An import at the top of the module would give the mock itself, so the real component is
  // fetched in here.
  const {Emoji}: typeof import('../emoji/emoji') = jest.requireActual('../emoji/emoji')
  return {
    Emoji: (props: ComponentProps<typeof Emoji>) => {
      if (props.emojiName === ':bomb:') throw new Error('Boom')
      return <Emoji {...props} />
    },
  }
})

const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true)
beforeEach(() => {
  jest.useFakeTimers()
  // This forgets the calls of the test before and keeps the resolved value.
  open.mockClear()
})

/**
 * The content goes under the name of its kind: a link to example.org becomes {"link": {"url":
 * "example.org"}, "typ": …} in base64. btoa throws on characters beyond Latin-1, so the content
 * must do without them.
 */
const mark = (typ: UITextDecorationTyp, content: unknown) =>
  `$>zn$${btoa(JSON.stringify({[UITextDecorationTyp[typ] ?? '']: content, typ}))}$<zn$`

test('a preview is one line, and a text for the eye keeps its blocks', () => {
  const text = '*Hello*\nthere\n\n> quoted\n```code {\n  }\n``` :wave:'
  // The default normalizer collapses runs of white space, and a doubled gap between two blocks
  // would then go unseen.
  const asWritten = {normalizer: (content: string) => content}
  render(<Markdown preview>{text}</Markdown>)
  expect(screen.getByText('Hello there > quoted code { } 👋️', asWritten)).toBeOnTheScreen()
  screen.rerender(<Markdown serviceOnly>{text}</Markdown>)
  expect(screen.getByText('Hello there quoted code { } 👋️', asWritten)).toBeOnTheScreen()
  screen.rerender(<Markdown>{text}</Markdown>)
  expect(screen.getByText('Hello\nthere')).toBeOnTheScreen()
  // The fence's content is "code {\n  }\n"; the newline before the closing marks is dropped, the
  // indentation stays.
  expect(screen.getByText('code {\n  }', asWritten)).toBeOnTheScreen()
})

// The numbers are font sizes: an emoji drawn at size 32 comes out as 30, and one at 16 as 14.
test.each([
  ['one emoji alone is large', {}, 30],
  ['unless it must not be', {smallStandaloneEmoji: true}, 14],
  ['or stands in a preview', {preview: true}, 14],
])('%s', (_, props, fontSize) => {
  render(<Markdown {...props}>:+1:</Markdown>)
  expect(screen.getByText('👍️', {exact: true})).toHaveStyle({fontSize})
})

test.each([
  ['HTTPS://example.org', 'HTTPS://example.org', UITextDecorationTyp.link],
  ['example.org', 'http://example.org', UITextDecorationTyp.link],
  ['Zarnith://profile/bob', 'http://Zarnith://profile/bob', UITextDecorationTyp.link],
  ['carol@example.org', 'mailto:carol@example.org', UITextDecorationTyp.mailto],
])('%s opens %s', (url, target, typ) => {
  render(<Markdown>{`see ${mark(typ, {url})}`}</Markdown>)
  fireEvent.press(screen.getByRole('link'))
  expect(open.mock.calls).toEqual([[target]])
})

test('a screen reader finds a link also where it is the whole text', () => {
  const link = mark(UITextDecorationTyp.link, {url: 'example.org'})
  render(<Markdown>{link}</Markdown>)
  // React Native makes a link only of a part of a text.
  expect(screen.root).toHaveTextContent(`${leftToRight('example.org')}\u200b`)
})

test('a picture comes from nowhere but the service on this phone', () => {
  const party = (host: string) =>
    mark(UITextDecorationTyp.emoji, {alias: 'party', source: {httpsrv: `http://${host}/party.png`, typ: 0}})
  // In a URL, what stands before the @ is a user name and password, so the host here is
  // example.org although the address begins like a local one. The alias is drawn in place of the
  // picture.
  render(<Markdown>{`a ${party('127.0.0.1:80@example.org')}`}</Markdown>)
  expect(screen.getByText('a :party:')).toBeOnTheScreen()
  screen.rerender(<Markdown>{`a ${party('127.0.0.1:80')}`}</Markdown>)
  expect(screen.getByText('a ')).toBeOnTheScreen()
})

test('a text that cannot be drawn shows as it stands, and the next one is drawn', () => {
  // React logs what a component throws, which would clutter the output of a test that expects it.
  jest.spyOn(console, 'error').mockImplementation()
  render(<Markdown>*a* :bomb:</Markdown>)
  expect(screen.getByText('*a* :bomb:')).toBeOnTheScreen()
  // The component stays mounted between the two texts, so a failure kept for good would show the
  // second one with its asterisks.
  screen.rerender(<Markdown>*a* :+1:</Markdown>)
  expect(screen.getByText('a 👍️')).toBeOnTheScreen()
})

test('a text with too much in it is drawn as it was written', () => {
  const bob = mark(UITextDecorationTyp.atmention, 'bob')
  // With its marks this text is longer than 10,000 characters, so only the decorations are parsed:
  // 501 of them and their paragraph make 502 pieces, over the limit of 500.
  render(<Markdown>{`*Hi* ${bob.repeat(501)}`}</Markdown>)
  expect(screen.getByText(`*Hi* ${'@bob'.repeat(501)}`)).toBeOnTheScreen()
  // A blank line counts as a piece if another comes right before it. The first break ends the line
  // of "Hi", so 599 blank lines are left and 598 of them count.
  screen.rerender(<Markdown>{`*Hi*${'\n'.repeat(600)}Bob`}</Markdown>)
  expect(screen.getByText(/^\*Hi\*/)).toBeOnTheScreen()
})

// Single breaks add no pieces, and of the 400 paragraphs each adds one: with the first paragraph
// and its bold word that makes 402, still within the limit.
test.each([
  ['lines', 600, '\n'],
  ['paragraphs', 400, '\n\n'],
])('a text of many %s keeps its style', (_, length, between) => {
  render(<Markdown>{`*Hi*${between}${Array.from({length}, () => 'Bob').join(between)}`}</Markdown>)
  expect(screen.getByText('Hi')).toBeOnTheScreen()
})

// The last record has an object where a name belongs, and its toString is a number, so turning it
// into a string would throw a TypeError.
test.each([
  ['not JSON', 'bm90IEpTT04='],
  ['an unknown kind', btoa('{"typ": 99}')],
  ['no content', btoa('{"typ": 1}')],
  ['a strange one', btoa('{"atmention": {"toString": 1}, "typ": 1}')],
])('a decoration with %s leaves the rest of the text alone', (_, payload) => {
  render(<Markdown>{`a$>zn$${payload}$<zn$b`}</Markdown>)
  expect(screen.getByText('ab')).toBeOnTheScreen()
})

test('a name becomes what the service finds out about it', async () => {
  const {store} = await renderInClient(
    <Markdown>{mark(UITextDecorationTyp.maybemention, {channel: '', name: 'nightwalkers'})}</Markdown>
  )
  const seen = watchActions('chat2:resolveMaybeMention')
  const tell = (info: UIMaybeMentionInfo) =>
    act(() => {
      store.dispatch(createSetMaybeMentionInfo({info, name: 'nightwalkers'}))
    })
  // The store has no answer yet, so the name is plain text and the press opens nothing. The loose
  // match allows for the unseen character that follows a lone piece.
  fireEvent.press(screen.getByText(leftToRight('@nightwalkers'), {exact: false}))
  expect(screen.queryByText('Lookup')).toBeNull()
  tell({status: UIMaybeMentionStatus.unknown})
  fireEvent.press(screen.getByText(leftToRight('@nightwalkers')))
  fireEvent.press(screen.getByText('Lookup'))
  expect(seen).toHaveLength(1)
  tell({status: UIMaybeMentionStatus.team, team: {inTeam: false, numMembers: 3, open: true}})
  // With the new status another component takes the name's place, and the open popup goes with the
  // old one.
  expect(screen.queryByText('Lookup')).toBeNull()
  fireEvent.press(screen.getByText(leftToRight('@nightwalkers')))
  expect(screen.getByText('3 members')).toBeOnTheScreen()
})
