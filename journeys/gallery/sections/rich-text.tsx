/*
 * Gathers samples of what Markdown can draw, for a gallery that takes them through the default
 * export. Some texts are plain markup; others carry decorations built by mark, in which structured
 * data travels inside the string. The same constants feed the full, preview and links-only
 * samples, so editing one changes several of them. Names and TeamEmoji are components of their own
 * because they need the store or a call before their text shows as meant.
 */
import {useEffect, useState} from 'react'
import {Emoji, Markdown} from '@/common-adapters'
import {createSetMaybeMentionInfo} from '@/constants/actions/chat'
import type {Emoji as RPCEmoji} from '@/constants/protocol/calls/chat-records'
import {localUserEmojisRpcPromise} from '@/constants/protocol/chat1'
import {UIMaybeMentionStatus, UITextDecorationTyp} from '@/constants/protocol/chat1/enums'
import {useDispatch, useRPC} from '@/util/container'
import {Sample} from '../sample'
import type {Section} from '../sections'

/**
 * The payload names its content by the enum member's own name, read back from the number, and
 * repeats the number as typ. A link thus becomes an object with the keys link and typ.
 */
const mark = (typ: UITextDecorationTyp, content: unknown) => {
  const json = JSON.stringify({[UITextDecorationTyp[typ] ?? '']: content, typ})
  // btoa throws on characters above 255, so the JSON is first turned into its UTF-8 bytes, one
  // character for each. The link whose host starts with a non-Latin letter depends on this.
  return `$>zn$${btoa(unescape(encodeURIComponent(json)))}$<zn$`
}

const link = (url: string, punycode = '') => mark(UITextDecorationTyp.link, {punycode, url})

/**
 * A template literal keeps its leading spaces, so these lines stay flush left; indenting them
 * would put spaces before the quote marks and the fence.
 */
const formatted = `*bold*, _italic_, ~struck~, *_~all of it~_* and \`inline code\` :wave:
A second line, with snake_case_names.

> A quote
> > and one inside of it
> with *bold* words
\`\`\`
const answer = 42
return answer
\`\`\`
And 👍🏽 after it.`

const marked = `Read ${link('https://example.org/a/long/page?with=questions')} or ${link('example.org')}, write to ${mark(UITextDecorationTyp.mailto, {url: 'carol@example.org'})}, and beware of ${link('https://еxample.org', 'https://xn--xample-2of.org')}.`

const convID = '0'.repeat(64)

const people = `${mark(UITextDecorationTyp.atmention, 'bob')}, ${mark(UITextDecorationTyp.atmention, 'dave')} and ${mark(UITextDecorationTyp.atmention, 'alice')} are ${mark(UITextDecorationTyp.atmention, 'here')}, ${mark(UITextDecorationTyp.maybemention, {channel: '', name: 'nightwalkers'})}, ${mark(UITextDecorationTyp.maybemention, {channel: '', name: 'harbourwriters'})} and ${mark(UITextDecorationTyp.maybemention, {channel: 'general', name: 'lantern'})} are not. See ${mark(UITextDecorationTyp.channelnamemention, {convID, name: 'random'})} and ${mark(UITextDecorationTyp.znfspath, {pathInfo: {deeplinkPath: 'zarnith://team/lantern/maps/ferry.pdf'}, rawPath: '/zarnith/team/lantern/maps/ferry.pdf', standardPath: '/zarnith/team/lantern/maps/ferry.pdf'})}.`

/** The service tells of such names when it sends a message; until then they are mere text. */
const Names = () => {
  const dispatch = useDispatch()
  // Marks two of the three possible names as unknown. Nothing is dispatched for lantern, so its
  // mention doesn't depend on this effect.
  useEffect(() => {
    for (const name of ['nightwalkers', 'harbourwriters'])
      dispatch(createSetMaybeMentionInfo({info: {status: UIMaybeMentionStatus.unknown}, name}))
  }, [dispatch])
  return <Markdown messageType="text">{people}</Markdown>
}

/** What the teams of whoever is signed in have made. */
const TeamEmoji = () => {
  const [emojis, setEmojis] = useState<ReadonlyArray<RPCEmoji>>([])
  const load = useRPC(localUserEmojisRpcPromise)
  useEffect(() => {
    const opts = {getAliases: false, getCreationInfo: false, onlyInTeam: false}
    // Null groups or lists count as empty, and a failed call leaves the initial empty list in
    // place.
    load(
      [{opts}],
      ({emojis: all}) => setEmojis(all?.emojis?.flatMap(group => group.emojis ?? []) ?? []),
      () => {}
    )
  }, [load])
  // The same emoji are encoded twice, differing only in isBig: once to stand alone, once to sit
  // inside a sentence.
  const emojiOf = (isBig: boolean) =>
    emojis.map(emoji => mark(UITextDecorationTyp.emoji, {...emoji, isBig, isReacji: false})).join(' ')
  return (
    <>
      <Markdown>{emojiOf(true)}</Markdown>
      <Markdown>{`In a text ${emojiOf(false)} they are small.`}</Markdown>
      <Markdown preview>{`In a text ${emojiOf(false)} they are small.`}</Markdown>
    </>
  )
}

const Samples = () => (
  <>
    <Sample title="Formatted">
      <Markdown>{formatted}</Markdown>
    </Sample>
    <Sample title="What the service has found">
      <Markdown messageType="text">{marked}</Markdown>
    </Sample>
    <Sample title="Names, channels and paths: press them, or hold a name">
      <Names />
    </Sample>
    <Sample title="Emoji alone, and with a word">
      <Markdown>:+1::skin-tone-2:</Markdown>
      <Markdown>:thumbsup: yes, and :nosuch: stays</Markdown>
      <Markdown smallStandaloneEmoji>😀 :tada:</Markdown>
    </Sample>
    <Sample title="Emoji of teams">
      <TeamEmoji />
    </Sample>
    <Sample title="As a preview">
      <Markdown preview>{formatted}</Markdown>
      <Markdown preview>{marked}</Markdown>
    </Sample>
    <Sample title="Links only">
      <Markdown serviceOnly lineClamp={2}>
        {`${formatted}\n${marked}`}
      </Markdown>
    </Sample>
    <Sample title="Emoji by name">
      <Emoji emojiName=":woman-running::skin-tone-4:" size={32} />
    </Sample>
  </>
)

export default {Samples, title: 'Rich text'} satisfies Section
