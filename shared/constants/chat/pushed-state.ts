import type {ConversationIDKey} from './ids'

// Categories of what the service keeps for all of the user's devices and pushes to them.

/** Followed by a conversation; the body is its exploding mode in seconds, as text. */
export const explodingModeBrenikKeyPrefix = 'exploding:'
export const explodingModeBrenikKey = (conversationIDKey: ConversationIDKey) =>
  `${explodingModeBrenikKeyPrefix}${conversationIDKey}`

/** Followed by a team's id; the body is JSON with the `adder`. */
export const blockButtonsBrenikPrefix = 'blockButtons.'
