/*
 * Works out what a small conversation's row shows from the store and the layout's record of it.
 * Names, snippet and time each have a fallback in that record, used while the fuller data is
 * absent. The snippet is settled first, because the choice of obstacle depends on it.
 */
import {getHasBadge, getHasUnread, getRowParticipants, getTyping, getUnsent, isMuted} from '@/constants/chat'
import type {ConversationMeta} from '@/constants/chat/metas/meta'
import type {UIInboxSmallTeamRow} from '@/constants/protocol/calls/chat-records'
import {SnippetDecoration} from '@/constants/protocol/chat1/enums'
import type {RootState} from '@/reducers'
import {assertionToDisplay} from '@/util/assertions'

const typingText = (typing: ReadonlySet<string>) => {
  // Two names are enough to tell the cases apart. With bob alone this gives "bob is typing...";
  // with an empty set it gives undefined, and the caller falls back to the snippet.
  const [typer, another] = typing
  return another ? 'Multiple people typing...' : typer && `${typer} is typing...`
}

const participantsOf = (state: RootState, {convID, isTeam, name}: UIInboxSmallTeamRow) => {
  const info = state.chat2.participantMap.get(convID)
  // An empty list of names is treated like a missing one. The layout's name is then split at its
  // commas, "bob,carol" giving two participants, but a team's name is kept whole.
  if (info?.name.length) return getRowParticipants(info, state.config.username)
  return isTeam ? [name] : name.split(',')
}

/** What stands in the way of reading the conversation. */
const obstacleOf = (meta: ConversationMeta | undefined, username: string, snippet: string) => {
  // The user's own ability to rekey comes before being reset, and being reset before a rekey that
  // is up to others. A user who was reset thus sees the rekey only when among the rekeyers.
  if (meta?.rekeyers.has(username)) return 'rekey'
  if (meta?.membershipType === 'youAreReset') return 'reset'
  if (meta?.rekeyers.size) return 'rekey'
  const isRead = meta?.trustedState === 'trusted' || meta?.trustedState === 'error'
  // Any text rules out "decrypting", even a typing notice. Without a meta and without a snippet
  // the conversation counts as still being decrypted.
  return snippet || isRead ? undefined : 'decrypting'
}

/**
 * What a row shows. The layout tells of a conversation until its meta is there. All of it is plain values, so that
 * a row is drawn again only for news of its own.
 */
export const getLook = (state: RootState, row: UIInboxSmallTeamRow) => {
  const {convID} = row
  const {username} = state.config
  const meta = state.chat2.metaMap.get(convID)
  const participants = participantsOf(state, row)
  const isUnread = getHasUnread(state, convID)
  // Once there is a meta its snippet is used even if empty; the layout's older text doesn't come
  // back.
  const snippet = typingText(getTyping(state, convID)) || (meta ? meta.snippetDecorated : row.snippet) || ''
  return {
    decoration: meta?.snippetDecoration ?? SnippetDecoration.none,
    draft: isUnread ? '' : getUnsent(state, convID),
    hasBadge: getHasBadge(state, convID),
    isLocked: !!meta && (meta.rekeyers.size > 0 || meta.wasFinalizedBy !== ''),
    isMuted: isMuted(state, convID),
    isUnread,
    names: participants.map(assertionToDisplay).join(', '),
    obstacle: obstacleOf(meta, username, snippet),
    participantOne: participants[0],
    participantTwo: participants[1],
    someoneWasReset: !!meta && meta.resetParticipants.size > 0,
    snippet,
    time: meta ? meta.timestamp : row.time,
  } as const
}
