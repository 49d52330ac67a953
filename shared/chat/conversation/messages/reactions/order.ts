import {isStockEmoji} from '@/common-adapters/emoji/tables'
import type {Reactions} from '@/constants/chat'

export interface OrderedReaction {
  decorated: string
  emoji: string
  isEmoji: boolean
  /** In the order in which they reacted. */
  usernames: ReadonlyArray<string>
}

/** Anybody can react with any text. For the name of a team's own emoji the service gives a picture. */
const isEmoji = (text: string, decorated: string) =>
  isStockEmoji(text) || (/^:[\w+-]+:$/.test(text) && !!decorated && decorated !== text)

/** The reaction that somebody used first stands first, whoever joins it later. */
export const getOrderedReactions = (reactions: Reactions | undefined): ReadonlyArray<OrderedReaction> =>
  [...(reactions ?? [])]
    .map(([emoji, {decorated, users}]) => {
      const inTurn = [...users].sort((a, b) => a.timestamp - b.timestamp)
      const since = inTurn[0]?.timestamp ?? Number.MAX_SAFE_INTEGER
      return {
        decorated,
        emoji,
        isEmoji: isEmoji(emoji, decorated),
        since,
        usernames: inTurn.map(({username}) => username),
      }
    })
    .sort((a, b) => a.since - b.since)
