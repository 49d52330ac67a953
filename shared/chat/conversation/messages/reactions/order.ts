import type {Reactions} from '@/constants/chat'

export interface OrderedReaction {
  decorated: string
  emoji: string
  /** In the order in which they reacted. */
  usernames: ReadonlyArray<string>
}

/** The reaction that somebody used first stands first, whoever joins it later. */
export const getOrderedReactions = (reactions: Reactions | undefined): ReadonlyArray<OrderedReaction> =>
  [...(reactions ?? [])]
    .map(([emoji, {decorated, users}]) => {
      const inTurn = [...users].sort((a, b) => a.timestamp - b.timestamp)
      const since = inTurn[0]?.timestamp ?? Number.MAX_SAFE_INTEGER
      return {decorated, emoji, since, usernames: inTurn.map(({username}) => username)}
    })
    .sort((a, b) => a.since - b.since)
