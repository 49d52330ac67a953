/*
 * Reshapes the service's reactions, keyed by emoji and then by username, into a map from emoji to
 * a set of users.
 */
import type {UIReactionMap} from '@/constants/protocol/calls/chat-records'
import {emptyMap} from '../empty'
import type {EmojiReaction, Reactions} from '../records/common'

export const reactionMapToReactions = (map?: UIReactionMap | null): Reactions => {
  const emojis = Object.entries(map?.reactions ?? {})
  // Messages without reactions share one frozen map instead of getting a new one each.
  if (!emojis.length) return emptyMap
  const reactions = new Map<string, EmojiReaction>()
  for (const [emoji, reaction] of emojis) {
    if (!reaction) continue
    const users = Object.entries(reaction.users ?? {})
    reactions.set(emoji, {
      decorated: reaction.decorated,
      users: new Set(users.map(([username, {ctime}]) => ({timestamp: ctime, username}))),
    })
  }
  return reactions
}
