/*
 * Chooses the placeholder of the message input from the app's state. `hintText` tests its cases in
 * turn and returns at the first that holds, so their order decides which text wins. `addressee` is
 * asked only for ad hoc conversations of at most two names, and its `undefined` lets the general
 * "Write a message" through.
 */
import {
  type ConversationIDKey,
  getConversationExplodingMode,
  getMeta,
  getParticipantInfo,
} from '@/constants/chat'
import {isLargeScreen} from '@/constants/platform'
import type {RootState} from '@/reducers'
import {assertionToDisplay} from '@/util/assertions'
import {useSelector} from '@/util/container'
import {indefiniteArticle} from '@/util/words'

/** Whom the message goes to, where that is one person or the user alone. */
const addressee = (state: RootState, conversationIDKey: ConversationIDKey) => {
  const {name: names} = getParticipantInfo(state, conversationIDKey)
  if (names.length === 1) return 'yourself'
  // With two names this finds the one that isn't the user's. Any other count reaching this line,
  // zero included, makes `other` false, and the caller falls back.
  const other = names.length === 2 && names.find(name => name !== state.config.username)
  if (!other) return undefined
  const shown = other.includes('@') ? assertionToDisplay(other) : `@${other}`
  // The "@" counts too: a username of 18 letters makes 19 characters and is shown, one of 19 makes
  // 20 and is dropped.
  return shown.length < 20 ? shown : undefined
}

const hintText = (state: RootState, conversationIDKey: ConversationIDKey) => {
  if (getConversationExplodingMode(state, conversationIDKey))
    return isLargeScreen ? 'Write an exploding message' : 'Exploding message'
  const {cannotWrite, channelname, minWriterRole, teamname, teamType} = getMeta(state, conversationIDKey)
  if (cannotWrite) return `You must be at least ${indefiniteArticle(minWriterRole)} ${minWriterRole} to post.`
  if (state.chat2.editingMap.has(conversationIDKey)) return 'Edit your message'
  if (teamType === 'big' && channelname) return `Write in #${channelname}`
  if (teamType === 'small' && teamname) return `Write in @${teamname}`
  if (teamType === 'adhoc') {
    if (getParticipantInfo(state, conversationIDKey).name.length > 2) return 'Message group'
    const name = addressee(state, conversationIDKey)
    if (name) return `Message ${name}`
  }
  return 'Write a message'
}

/** What the empty input says. */
export const useHintText = (conversationIDKey: ConversationIDKey) =>
  useSelector(state => hintText(state, conversationIDKey))
