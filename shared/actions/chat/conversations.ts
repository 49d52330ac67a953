/*
 * Leads the user into conversations: previews by key, channel or people, new conversations, and
 * private replies. The preview action has two listeners, one for a key or team and one for
 * participants, and their conditions exclude each other. People go on to createConversation, which
 * first shows a pending thread and then swaps it for the real one or for an error. Listeners
 * return the actions to dispatch, filing a conversation before navigating to it.
 */
import {
  createConversationErrored,
  createCreateConversation,
  createMetasReceived,
  createNavigateToThread,
  createPreviewConversation,
  createSetGeneralConvFromTeamID,
  createSetUnsentText,
} from '@/constants/actions/chat'
import {
  type ConversationIDKey,
  formatTextForQuoting,
  getMessage,
  getMeta,
  getParticipantInfo,
  inboxUIItemToConversationMeta,
  pendingErrorConversationIDKey,
  pendingWaitingConversationIDKey,
  waitingKeyCreating,
} from '@/constants/chat'
import {failedTo} from '@/constants/chat/failed-to'
import {keyToConversationID} from '@/constants/chat/ids'
import {showLinkError} from '@/constants/deeplinks'
import type {InboxUIItem} from '@/constants/protocol/calls/chat-records'
import {
  ConversationMembersType,
  localFindGeneralConvFromTeamIDRpcPromise,
  localPreviewConversationByIDLocalRpcPromise,
} from '@/constants/protocol/chat1'
import {StatusCode} from '@/constants/protocol/zarnith1'
import {identityOf} from '@/constants/team-building'
import {convertToError, RPCError} from '@/engine/errors'
import logger from '@/engine/logger'
import type {RootState} from '@/reducers'
import {globalFailure} from '@/util/global-failure'
import {HiddenString} from '@/util/hidden-string'
import {listenAction} from '@/util/listener'
import {filterForNs} from '../team-building'
import {listenToWish, takeBackFailure} from '../wishes'
import {findConversations} from './find-conversations'
import {conversationWith} from './new-conversation'

/**
 * Gives no action if the item can't be converted, so callers must cope with an empty result.
 */
const file = (state: RootState, item: InboxUIItem) => {
  const meta = inboxUIItemToConversationMeta(state, item)
  return meta && createMetasReceived({metas: [meta]})
}

const deadLink = (missing: string) =>
  showLinkError(
    `We couldn't find this ${missing}. Please check that you're a member of the team and the channel exists.`
  )

const findChannel = async (state: RootState, teamname: string, channelname: string) => {
  const found = await findConversations(ConversationMembersType.team, teamname, channelname)
  // The search may return items that can't be turned into a conversation. They are passed over,
  // and the first usable one counts.
  return found.find(item => inboxUIItemToConversationMeta(state, item))?.convID
}

/**
 * Asks the service to let the user look at a conversation. It rejects when that is refused, and
 * callers wait for it before they navigate.
 */
const preview = (conversationIDKey: ConversationIDKey) =>
  localPreviewConversationByIDLocalRpcPromise({convID: keyToConversationID(conversationIDKey)})

type Preview = ReturnType<typeof createPreviewConversation>['payload']

/** Elsewhere the user takes part in what is listed, or the service lets them look anyway. */
const mayBeForeign: ReadonlyArray<Preview['reason']> = [
  'channelHeader',
  'manageView',
  'messageLink',
  'teamMention',
]

const initPreviews = () => {
  listenToWish('chat2:previewConversation', async (state, {payload}) => {
    const {channelname, conversationIDKey, highlightMessageID, reason, teamname} = payload
    const open = (key: ConversationIDKey) =>
      createNavigateToThread({conversationIDKey: key, highlightMessageID, reason: 'previewResolved'})
    if (conversationIDKey) {
      // Awaited before opening, so that a refusal or a lost network leaves the user in the thread
      // they were in.
      if (mayBeForeign.includes(reason)) await preview(conversationIDKey)
      return open(conversationIDKey)
    }
    // Previews by participants end here and are taken up by the second listener.
    if (!teamname) return
    const isLink = reason === 'appLink'
    try {
      const found = await findChannel(state, teamname, channelname || 'general')
      // A link gets a page that explains the miss. For other reasons nothing is opened.
      if (!found) return isLink && deadLink('team chat channel')
      const {conv} = await preview(found)
      // The conversation is filed first, so its name is in the store by the time the thread opens.
      return [file(state, conv), open(found)]
    } catch (error) {
      // The search throws if the team itself is unknown. Other errors, and this one outside of
      // links, are passed on.
      if (isLink && error instanceof RPCError && error.code === StatusCode.scteamnotfound)
        return deadLink('team')
      throw error
    }
  })

  // A key or a team name takes precedence over participants. Without this check one action could
  // both open a conversation and create another.
  listenAction('chat2:previewConversation', (_state, {payload}) => {
    const {conversationIDKey, highlightMessageID, participants, teamname} = payload
    return (
      !conversationIDKey && !teamname && participants && showAndCreate({highlightMessageID, participants})
    )
  })

  listenAction('chat2:findGeneralConvIDFromTeamID', async (state, {payload: {teamID}}) => {
    const item = await localFindGeneralConvFromTeamIDRpcPromise({teamID})
    const filed = file(state, item)
    // The team is linked to its general conversation only if that could be filed, so the link does
    // not point to something the store lacks.
    return filed && [filed, createSetGeneralConvFromTeamID({conversationIDKey: item.convID, teamID})]
  })
}

/** The thread shows at once that the conversation is being made. */
const showAndCreate = (wanted: ReturnType<typeof createCreateConversation>['payload']) => [
  createNavigateToThread({conversationIDKey: pendingWaitingConversationIDKey, reason: 'justCreated'}),
  createCreateConversation(wanted),
]

export const initConversations = () => {
  initPreviews()

  // Success opens the new conversation in place of the pending one. Failure opens the error
  // thread, whose details go to the store first.
  listenAction('chat2:createConversation', async (state, {payload}, {place}) => {
    const {highlightMessageID, participants} = payload
    const open = (conversationIDKey: ConversationIDKey) =>
      createNavigateToThread({conversationIDKey, highlightMessageID, reason: 'justCreated'})
    try {
      const {conversationIDKey, filing} = await conversationWith(state, participants, waitingKeyCreating)
      return [...filing, open(conversationIDKey)]
    } catch (thrown) {
      logger.error('Failed to create the conversation:', thrown)
      // If the user has moved on, navigating to the error thread would pull them back, so the
      // failure is told globally.
      if (!place.isOpen()) return globalFailure(thrown)
      const error = convertToError(thrown)
      // Errors that do not come from the service have no code or fields. They get the generic code
      // and an empty list, which makes the code below work for both.
      const {code, desc, fields} =
        error instanceof RPCError ? error : {code: StatusCode.scgeneric, desc: error.message, fields: []}
      // The service names those it refuses in one field, separated by commas. For bob, nobody and
      // noone, a field of "nobody,noone" leaves bob allowed. Without the field the list is empty
      // and all participants stay allowed.
      const disallowedUsers = fields?.find(({key}) => key === 'usernames')?.value.split(',') ?? []
      // Whoever goes by another name here can't be left out.
      const allowedUsers = disallowedUsers.every(name => participants.includes(name))
        ? participants.filter(name => !disallowedUsers.includes(name))
        : []
      return [
        createConversationErrored({allowedUsers, code, disallowedUsers, message: desc}),
        open(pendingErrorConversationIDKey),
      ]
    }
  })

  // Other parts of the app build teams with the same action, hence the filter for the chat
  // namespace.
  listenAction(
    'team-building:finishedTeamBuilding',
    filterForNs('chat2', (_state, {payload: {users}}) => showAndCreate({participants: users.map(identityOf)}))
  )

  listenAction('chat2:resetChatWithoutThem', (state, {payload: {conversationIDKey}}) => {
    const {resetParticipants} = getMeta(state, conversationIDKey)
    const {all} = getParticipantInfo(state, conversationIDKey)
    // Those who have reset are left out, and the preview then goes through the participants
    // listener to the conversation of the rest.
    const participants = all.filter(name => !resetParticipants.has(name))
    return createPreviewConversation({participants, reason: 'resetChatWithoutThem'})
  })

  listenAction('chat2:messageReplyPrivately', async (state, {payload}, api) => {
    const {ordinal, sourceConversationIDKey} = payload
    // Clears what an earlier failed attempt has left in the source conversation. The wish has to
    // be worded as in the failure below.
    takeBackFailure(api, sourceConversationIDKey, 'reply privately')
    const message = getMessage(state, sourceConversationIDKey, ordinal)
    // The message may be gone by now or be of another type. Just text can be quoted.
    if (message?.type !== 'text')
      return logger.warn("messageReplyPrivately: can't find message to reply to", ordinal)
    try {
      const {conversationIDKey, filing} = await conversationWith(state, [message.author], waitingKeyCreating)
      const quote = new HiddenString(formatTextForQuoting(message.text.stringValue()))
      // The order matters: the conversation is filed, then opened, then given the quote as its
      // draft.
      return [
        ...filing,
        createNavigateToThread({conversationIDKey, reason: 'createdMessagePrivately'}),
        createSetUnsentText({conversationIDKey, isNew: true, text: quote}),
      ]
    } catch (error) {
      // The failure is told in the conversation the reply started from, since the private one may
      // not exist.
      return failedTo(sourceConversationIDKey, 'reply privately', error)
    }
  })
}
