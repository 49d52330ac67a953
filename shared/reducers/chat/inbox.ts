/*
 * Reducer handlers for the inbox: its layout, badges, unread counts, participants, typing and a
 * few marks by conversation. Payloads often bring a whole new picture, so several handlers compare
 * it with stored, the state before the action, and put the old objects back into draft where
 * nothing differs. The first layout also fills the drafts and mutes.
 */
import {conversationIDToKey} from '@/constants/chat/ids'
import {uiParticipantsToParticipantInfo} from '@/constants/chat/participants'
import type {ChatState} from '@/constants/chat/state'
import type {UIInboxLayout} from '@/constants/protocol/calls/chat-records'
import {UIInboxBigTeamRowTyp} from '@/constants/protocol/chat1/enums'
import logger from '@/engine/logger'
import {keepSame} from '@/util/keep-same'
import type {Handlers} from '@/util/make-reducer'
import {mapEqual, mapSetOrDelete} from '@/util/maps'
import {sameItems} from '@/util/memoize'
import {readEach} from '@/util/read-each'
import {keepRows, withWholeRows} from './inbox-layout'

/**
 * Small rows come first, then the channels of big teams; label rows turn into an empty array and
 * vanish.
 */
const conversationsOf = ({bigTeams, smallTeams}: UIInboxLayout) => [
  ...(smallTeams ?? []),
  ...(bigTeams ?? []).flatMap(row => (row.state === UIInboxBigTeamRowTyp.channel ? row.channel : [])),
]

/** What the inbox shows, and what it says of a conversation beside its meta. */
export const inbox: Handlers<ChatState> = {
  'chat2:badgesUpdated': (draft, {payload}, stored) => {
    const {bigTeamBadgeCount, conversations, smallTeamBadgeCount} = payload
    draft.bigTeamBadgeCount = bigTeamBadgeCount
    draft.smallTeamBadgeCount = smallTeamBadgeCount
    const counts = readEach(
      conversations,
      ({convID, ...count}) => ({...count, key: conversationIDToKey(convID)}),
      'a badge'
    )
    // Both maps are built whole, so a conversation that the payload lacks loses its counts. A
    // badgeCount of 1 with 3 unreadMessages gives 1 in the first map and 3 in the second.
    const badges = new Map(counts.map(({badgeCount, key}) => [key, badgeCount]))
    const unread = new Map(counts.map(({key, unreadMessages}) => [key, unreadMessages]))
    // Equal counts keep the old Map, so a repeated update changes neither reference.
    if (!mapEqual(stored.badgeMap, badges)) draft.badgeMap = badges
    if (!mapEqual(stored.unreadMap, unread)) draft.unreadMap = unread
  },
  'chat2:clearMarkAsUnread': (draft, {payload: {conversationIDKey}}) => {
    draft.markedAsUnreadMap.delete(conversationIDKey)
  },
  'chat2:conversationErrored': (draft, {payload}) => {
    draft.createConversationError = payload
  },
  'chat2:loadedMutualTeams': (draft, {payload: {conversationIDKey, teamIDs}}) => {
    draft.mutualTeamMap.set(conversationIDKey, teamIDs)
  },
  'chat2:markAsUnread': (draft, {payload: {conversationIDKey}}) => {
    draft.markedAsUnreadMap.set(conversationIDKey, true)
  },
  'chat2:setGeneralConvFromTeamID': (draft, {payload: {conversationIDKey, teamID}}) => {
    draft.teamIDToGeneralConvID.set(teamID, conversationIDKey)
  },
  'chat2:setInboxNumSmallRows': (draft, {payload: {rows}}) => {
    // Zero or a negative number leaves the earlier count.
    if (rows > 0) draft.inboxNumSmallRows = rows
  },
  'chat2:setParticipants': (draft, {payload}) => {
    for (const {conversationIDKey, participants} of payload.participants)
      draft.participantMap.set(conversationIDKey, participants)
  },
  'chat2:toggleSmallTeamsExpanded': draft => {
    draft.smallTeamsExpanded = !draft.smallTeamsExpanded
  },
  'chat2:updateBlockButtons': (draft, {payload: {adder = '', show, teamID}}) =>
    mapSetOrDelete(draft.blockButtonsMap, teamID, show ? {adder} : null),

  'engine-gen:chat1ChatUiChatInboxLayout': (draft, {payload: {params}}, stored) => {
    try {
      // Parsing, filtering and matching the rows come before the first write, so a text that is
      // broken or holds null throws while the draft is still untouched.
      const layout = keepRows(stored.inboxLayout, withWholeRows(JSON.parse(params.layout)))
      draft.inboxLayout = layout
      // This changes the draft only. The check below reads stored, which still says false for the
      // first layout and so lets it fill the drafts and mutes.
      draft.inboxHasLoaded = true
      // Later on, drafts and mutes come with the metas, which are newer than this.
      if (stored.inboxHasLoaded) return
      for (const {convID, draft: text, isMuted} of conversationsOf(layout)) {
        // An empty draft and a false mute become null, so the conversation has no entry for them.
        mapSetOrDelete(draft.draftMap, convID, text || null)
        mapSetOrDelete(draft.mutedMap, convID, isMuted || null)
      }
    } catch (error) {
      logger.info('failed to JSON parse inbox layout:', error)
    }
  },
  'engine-gen:chat1NotifyChatChatParticipantsInfo': (draft, {payload: {params}}, stored) => {
    for (const [conversationIDKey, participants] of Object.entries(params.participants ?? {})) {
      // A null entry is passed over, and the participants known before stay.
      if (!participants) continue
      const fresh = uiParticipantsToParticipantInfo(participants)
      draft.participantMap.set(
        conversationIDKey,
        keepSame(stored.participantMap.get(conversationIDKey), fresh)
      )
    }
  },
  'engine-gen:chat1NotifyChatChatTypingUpdate': (draft, {payload: {params}}, stored) => {
    // The new map replaces the old one whole, so a conversation missing from the update has nobody
    // typing.
    draft.typingMap = new Map(
      readEach(
        params.typingUpdates,
        ({convID, typers}) => {
          const key = conversationIDToKey(convID)
          const names = (typers ?? []).map(({username}) => username)
          const before = stored.typingMap.get(key)
          // The same names keep the earlier Set, so only a real change gives the conversation a
          // new one.
          return [key, before && sameItems([...before], names) ? before : new Set(names)]
        },
        'who is typing'
      )
    )
  },
  // Nobody tells when they stop.
  'engine-gen:disconnected': draft => draft.typingMap.clear(),
}
