/*
 * Tells whether a user blocks another's chats; no entry means no.
 */
import type {World} from './world'

export const hasBlocked = ({blocks}: World, username: string, other: string) =>
  !!blocks.get(username)?.get(other)?.chatBlocked
