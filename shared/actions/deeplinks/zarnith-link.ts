/*
 * Splits a link at its slashes, finds the form for its first part and has that form turn the other
 * parts into actions. A form can answer in three ways: with actions, with an empty list for a link
 * that is dropped without a word to the user, or with undefined, which leads to the error screen.
 * Nothing is dispatched here; the caller gets the list.
 */
import {createNavigateToThread, createPreviewConversation} from '@/constants/actions/chat'
import {createAddProof} from '@/constants/actions/profile'
import {createClearModals, createNavigateAppend, createSwitchTab} from '@/constants/actions/route-tree'
import {createOpenInviteLink} from '@/constants/actions/teams'
import {showLinkError, validTeamname, validTeamnamePart} from '@/constants/deeplinks'
import {makeActionForOpenPathInFilesTab} from '@/constants/fs/open-path'
import {getTlfTypePathFromTlfType, pathConcat, type TlfType, tlfTypes} from '@/constants/fs/paths'
import logger from '@/engine/logger'
import type {Action} from '@/util/action'
import {isPathElement} from '@/util/path-element'
import {handleShowUserProfileLink, handleTeamPageLink} from './places'

/** Given the parts after the first, says what to do; `undefined` where they make no sense. */
type Form = (parts: ReadonlyArray<string>) => ReadonlyArray<Action> | undefined

const profile: Form = ([verb, name, ...rest]) => {
  if (name === undefined) return undefined
  // A link may name an account, too, but whose that is only the user can say.
  if (verb === 'new-proof' && rest.length <= 1) return [createAddProof({platform: name, reason: 'appLink'})]
  // 'show/Alice_1' passes, and its name is put into small letters later on; 'show/bob/more' fails
  // because something is left over.
  const isUser = verb === 'show' && rest.length === 0 && validTeamnamePart(name)
  return isUser ? handleShowUserProfileLink(name) : undefined
}

/**
 * decodeURIComponent throws on a broken escape such as '%E0'. The undefined given instead makes
 * `files` return an empty list, so such a link ends in the log and not on the error screen.
 */
const decode = (text: string) => {
  try {
    return decodeURIComponent(text)
  } catch {
    logger.warn("Coudn't decode ZNFS URI")
    return undefined
  }
}

const files =
  (type: TlfType): Form =>
  parts => {
    // Decoding comes before the check of the path, since escapes can hide separators:
    // 'bob%2F%2E%2E/carol' becomes 'bob/../carol' and is refused. Checked the other way round, its
    // parts would look harmless. Empty parts are skipped in the check, so a slash at the end does
    // no harm.
    const path = decode(parts.join('/'))
    if (path === undefined) return []
    // It must not leave the folder that it names.
    if (!path.split('/').filter(Boolean).every(isPathElement)) return undefined
    return [
      createClearModals(),
      createSwitchTab({tab: 'tabs.fsTab'}),
      makeActionForOpenPathInFilesTab(pathConcat(getTlfTypePathFromTlfType(type), path)),
    ]
  }

const chat: Form = ([name, messageID = '', ...rest]) => {
  if (name === undefined || rest.length > 0) return undefined
  // A '#' makes it a team's channel, even with nothing behind it: 'acme#' gives the channelname
  // ''. Without one channelname is undefined, and the name is read as a list of people, so
  // 'alice,Bob' gives alice and bob. A second '#' is an error.
  const [teamname, channelname, ...surplus] = name.split('#')
  if (surplus.length > 0) return undefined
  // parseInt takes the leading digits, so '12th' gives 12. An absent number, a word and 0 all
  // become undefined, and the chat opens without a highlighted message.
  const highlightMessageID = Number.parseInt(messageID, 10) || undefined
  if (highlightMessageID && highlightMessageID < 0) {
    logger.warn(`invalid chat message id: ${highlightMessageID}`)
    return []
  }
  const conversation =
    channelname === undefined ? {participants: name.toLowerCase().split(',')} : {channelname, teamname}
  return [createPreviewConversation({...conversation, highlightMessageID, reason: 'appLink'})]
}

const convid: Form = ([conversationIDKey, ...rest]) =>
  conversationIDKey && rest.length === 0
    ? [createNavigateToThread({conversationIDKey, reason: 'navChanged'})]
    : undefined

/**
 * Missing parts become empty strings and the invitation is opened all the same: 'id' alone gives
 * an empty inviteKey.
 */
const invitation: Form = ([inviteID = '', inviteKey = '']) => [createOpenInviteLink({inviteID, inviteKey})]

/**
 * A Map, unlike a plain object, has no inherited keys, so a link such as 'constructor' finds no
 * form and gets the error screen.
 */
const forms = new Map<string, Form>([
  ['chat', chat],
  ['convid', convid],
  ['incoming-share', () => [createNavigateAppend({path: ['incomingShareNew']})]],
  ['profile', profile],
  ['team-invite-link', invitation],
  [
    'team-page',
    ([name = '', action]) => (validTeamname(name) ? handleTeamPageLink(name, action) : undefined),
  ],
  ...tlfTypes.map(type => [type, files(type)] as const),
])

const unreadable =
  "We couldn't read this link. The link might be bad, or your Zarnith app might be out of date and needs to be updated."

/** Takes the link without its scheme. */
export const followZarnithLink = (link: string) => {
  const [form = '', ...parts] = link.split('/')
  // `??` lets an empty list pass, which keeps a dropped link apart from an unreadable one.
  return forms.get(form)?.(parts) ?? showLinkError(unreadable)
}
