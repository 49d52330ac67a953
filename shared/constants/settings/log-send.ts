/*
 * Gathers what the app's own state adds when logs are sent: a digest of the selected conversation,
 * and the push token. The digest looks up one conversation ID in several maps of `chat2` and in
 * the conversation's meta. Names, description and snippet are replaced by 'x', and each message is
 * cut down to its IDs, type and send state.
 */
import type {RootState} from '@/reducers'
import {getMeta} from '../chat/metas/queries'
import {getSelectedConversation} from '../chat/selectors/selected'
import {SnippetDecoration} from '../protocol/chat1/enums'

/** The shape of the conversation on view, without who is in it or a word of what was said. */
export const getExtraChatLogsForLogSend = (state: RootState) => {
  const {chat2} = state
  // The selection isn't read from `state`, as the call takes no argument, so the state passed in
  // should be the current one for the two to match.
  const id = getSelectedConversation()
  const meta = getMeta(state, id)
  // Fields are listed one by one instead of spread, so a new field of `meta` stays out until it is
  // named here. One that tells who takes part needs an 'x' or a count, as `rekeyers` is reduced to
  // its `size`.
  return {
    badgeMap: chat2.badgeMap.get(id),
    editingMap: chat2.editingMap.get(id),
    messageMap: [...(chat2.messageMap.get(id)?.values() ?? [])].map(message => {
      // Only these two types are asked for `outboxID` and `submitState`; for a message of another
      // type, `out` and `s` are `false`.
      const isWritten = message.type === 'text' || message.type === 'attachment'
      return {
        i: message.id,
        o: message.ordinal,
        out: isWritten && message.outboxID,
        s: isWritten && message.submitState,
        t: message.type,
      }
    }),
    messageOrdinals: chat2.messageOrdinals.get(id),
    metaMap: {
      channelname: 'x',
      conversationIDKey: meta.conversationIDKey,
      description: 'x',
      inboxVersion: meta.inboxVersion,
      isMuted: meta.isMuted,
      membershipType: meta.membershipType,
      notificationsDesktop: meta.notificationsDesktop,
      notificationsGlobalIgnoreMentions: meta.notificationsGlobalIgnoreMentions,
      notificationsMobile: meta.notificationsMobile,
      offline: meta.offline,
      participants: 'x',
      rekeyers: meta.rekeyers.size,
      resetParticipants: meta.resetParticipants.size,
      retentionPolicy: meta.retentionPolicy,
      snippet: 'x',
      snippetDecoration: SnippetDecoration.none,
      supersededBy: meta.supersededBy,
      supersedes: meta.supersedes,
      teamname: 'x',
      teamRetentionPolicy: meta.teamRetentionPolicy,
      teamType: meta.teamType,
      timestamp: meta.timestamp,
      tlfname: 'x',
      trustedState: meta.trustedState,
      wasFinalizedBy: meta.wasFinalizedBy && 'x',
    },
    pendingOutboxToOrdinal: Object.fromEntries(chat2.pendingOutboxToOrdinal.get(id) ?? []),
    unreadMap: chat2.unreadMap.get(id),
  }
}

/**
 * Wraps the token in an object of its own; the chat digest holds nothing of `push`.
 */
export const getPushTokenForLogSend = ({push}: RootState) => ({pushToken: push.token})
