import type {RetentionPolicy} from '@/constants/teams/retention'
import {sameItems} from '@/util/memoize'
import type {ConversationMeta} from './meta'

const isNewer = (old: ConversationMeta, next: ConversationMeta) => {
  if (next.inboxVersion !== old.inboxVersion) return next.inboxVersion > old.inboxVersion
  return (
    next.inboxLocalVersion > old.inboxLocalVersion ||
    (next.trustedState === 'trusted' && old.trustedState !== 'trusted')
  )
}

const keepSet = (old: Set<string>, next: Set<string>) => (sameItems([...old], [...next]) ? old : next)

const keepPolicy = (old: RetentionPolicy, next: RetentionPolicy) =>
  old.type === next.type && old.seconds === next.seconds && old.title === next.title ? old : next

/** The meta to store when another one comes for the same conversation. What is equal stays the same object. */
export const updateMeta = (old: ConversationMeta, next: ConversationMeta): ConversationMeta =>
  isNewer(old, next)
    ? {
        ...next,
        // Only this client knows.
        offline: old.offline,
        rekeyers: keepSet(old.rekeyers, next.rekeyers),
        resetParticipants: keepSet(old.resetParticipants, next.resetParticipants),
        retentionPolicy: keepPolicy(old.retentionPolicy, next.retentionPolicy),
        teamRetentionPolicy: keepPolicy(old.teamRetentionPolicy, next.teamRetentionPolicy),
      }
    : old
