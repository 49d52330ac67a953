/*
 * Finds links in messages and attaches previews of the pages they lead to. A message goes through
 * offerPreviews, which consults its sender's settings for each domain and either adds the
 * previews, asks the signed-in sender, or does nothing. The answer to that question comes back
 * through resolveUnfurlPrompt, which may change the settings and then runs the message through
 * again.
 */
import {unescape as lenientlyDecode} from 'node:querystring'
import {keyToConversationID} from '@/constants/chat/ids'
import type {UIMessageUnfurlInfo, UnfurlDisplay} from '@/constants/protocol/calls/chat-records'
import {MessageType, UnfurlMode, UnfurlPromptAction, UnfurlType} from '@/constants/protocol/chat1/enums'
import {upperFirst} from '@/util/words'
import type {Handlers} from '../handlers'
import {pages} from '../seed/pages'
import {ensure, type World} from '../world'
import {post, reportUpdated} from './activity'
import {textOf} from './messages'
import {type Conversation, conversationOf, type Message, messageOf} from './state'

/**
 * The last character may not be punctuation, so a link that ends a sentence loses the full stop
 * and one in brackets loses the closing bracket. Dropping what doesn't parse lets the callers use
 * new URL without catching errors.
 */
export const linksIn = (message: Message) =>
  (textOf(message.body).match(/\bhttps?:\/\/[^\s<>`]*[^\s<>`.,;:!?)'"]/g) ?? []).filter(url =>
    URL.canParse(url)
  )

/** Of a page that the seed doesn't know, the preview says what its address says. */
const describe = (address: string) => {
  const {hostname, pathname} = new URL(address)
  // A path of /news/big-day_out gives the words big day out; without a path the host name serves.
  // Node's unescape is used because it doesn't throw on a malformed percent sign, as
  // decodeURIComponent would.
  const words = lenientlyDecode(pathname.split('/').filter(Boolean).at(-1) ?? hostname).replace(/[-_]+/g, ' ')
  return {siteName: hostname, title: upperFirst(words), url: address}
}

export const previewOf = (url: string, unfurlMessageID: number): UIMessageUnfurlInfo => {
  const {media: file, ...words} = pages.get(url) ?? {}
  const {hostname} = new URL(url)
  // The address has no host and already carries a query, because withAddresses later puts the host
  // in front and appends the token with an ampersand.
  const favicon = {
    height: 192,
    isVideo: false,
    url: `/av?typ=team&name=${hostname}&format=square_192`,
    width: 192,
  }
  const media = file && {
    height: file.height,
    isVideo: file.name.endsWith('.mp4'),
    url: `/preview?page=${encodeURIComponent(url)}`,
    width: file.width,
  }
  // Known words of a page are spread after those derived from its address and so replace them. A
  // giphy page without media is shown as a generic one.
  const unfurl: UnfurlDisplay =
    media && hostname.startsWith('giphy.')
      ? {giphy: {favicon, video: media}, unfurlType: UnfurlType.giphy}
      : {generic: {...describe(url), ...words, favicon, media}, unfurlType: UnfurlType.generic}
  return {isCollapsed: false, unfurl, unfurlMessageID, url}
}

/** Each preview is a message of its own, by which it can be deleted. */
const addPreviews = (world: World, conversation: Conversation, message: Message, domain: string) => {
  const wanted = linksIn(message).filter(url => new URL(url).hostname === domain)
  for (const url of wanted) {
    // Posted before the preview is built, since the preview has to carry the id of this message.
    const {id} = post(world, conversation, message.sender, {messageType: MessageType.unfurl})
    message.unfurls = [...(message.unfurls ?? []), previewOf(url, id)]
  }
  if (wanted.length) reportUpdated(world, conversation, [message])
}

/**
 * Somebody without settings starts with an empty whitelist, so every domain has to be asked about
 * first.
 */
const settingsOf = ({chat}: World, username: string) =>
  ensure(chat.previews, username, () => ({mode: UnfurlMode.whitelisted, whitelist: []}))

/** Whoever writes a link decides whether others see where it leads. */
export const offerPreviews = (world: World, conversation: Conversation, message: Message) => {
  const {mode, whitelist} = settingsOf(world, message.sender)
  if (mode === UnfurlMode.never) return
  // The set makes two links to one host a single question; addPreviews then handles both links.
  for (const domain of new Set(linksIn(message).map(url => new URL(url).hostname)))
    if (mode === UnfurlMode.always || whitelist?.includes(domain))
      addPreviews(world, conversation, message, domain)
    else if (message.sender === world.username)
      world.push('chat.1.NotifyChat.chatPromptUnfurl', {
        convID: keyToConversationID(conversation.id),
        domain,
        msgID: message.id,
      })
}

export const linkPreviews: Handlers = {
  'chat.1.local.getUnfurlSettings': (_params, world, {me}) => settingsOf(world, me),
  'chat.1.local.resolveUnfurlPrompt': ({convID, msgID, result}, world, {me}) => {
    const conversation = conversationOf(world, convID, me)
    const message = messageOf(conversation, msgID)
    const settings = settingsOf(world, me)
    if (result.actionType === UnfurlPromptAction.always) settings.mode = UnfurlMode.always
    if (result.actionType === UnfurlPromptAction.never) settings.mode = UnfurlMode.never
    // The domain is stored first, so that offerPreviews below finds it on the whitelist and adds
    // the preview.
    if (result.actionType === UnfurlPromptAction.accept)
      settings.whitelist = [...(settings.whitelist ?? []), result.accept]
    // A one-time yes adds the previews and leaves the settings alone. Not now does nothing at all,
    // and after never offerPreviews returns at once.
    if (result.actionType === UnfurlPromptAction.onetime)
      addPreviews(world, conversation, message, result.onetime)
    else if (result.actionType !== UnfurlPromptAction.notnow) offerPreviews(world, conversation, message)
  },
  'chat.1.local.saveUnfurlSettings': ({mode, whitelist}, {chat}, {me}) => {
    // Replaces the whole record, so a whitelist left out of the request is not carried over from
    // before.
    chat.previews.set(me, {mode, whitelist})
  },
}
