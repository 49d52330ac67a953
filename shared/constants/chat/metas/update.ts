import {SnippetDecoration} from '@/constants/protocol/chat1/enums'
import type {RetentionPolicy} from '@/constants/teams/retention'
import {sameItems} from '@/util/memoize'
import type {ConversationMeta} from './meta'

const isNewer = (old: ConversationMeta, next: ConversationMeta) => {
  if (next.inboxVersion !== old.inboxVersion) return next.inboxVersion > old.inboxVersion
  if (next.inboxLocalVersion > old.inboxLocalVersion) return true
  if (next.trustedState !== 'trusted') return false
  // A change of the user's role gives a conversation no new version.
  const hasRoleChanged =
    next.inboxLocalVersion === old.inboxLocalVersion && next.cannotWrite !== old.cannotWrite
  return old.trustedState !== 'trusted' || hasRoleChanged
}

const keepSet = (old: Set<string>, next: Set<string>) => (sameItems([...old], [...next]) ? old : next)

const keepPolicy = (old: RetentionPolicy, next: RetentionPolicy) =>
  old.type === next.type && old.seconds === next.seconds && old.title === next.title ? old : next

/**
 * What the last verified meta says and an unverified one can't. It stands until the next verified one is there, but
 * for a text that may have exploded meanwhile, or that is no longer the last one.
 */
const keepVerified = (old: ConversationMeta, next: ConversationMeta): Partial<ConversationMeta> => {
  // Only a verified text comes decorated.
  if (next.trustedState !== 'untrusted' || old.trustedState === 'error' || old.snippetDecorated === undefined)
    return {}
  const {snippet, snippetDecorated, snippetDecoration} = old
  return {
    botAliases: old.botAliases,
    botCommands: old.botCommands,
    cannotWrite: old.cannotWrite,
    channelname: old.channelname,
    description: old.description,
    descriptionDecorated: old.descriptionDecorated,
    isEmpty: old.isEmpty,
    minWriterRole: old.minWriterRole,
    pinnedMsg: old.pinnedMsg,
    ...(snippetDecoration === SnippetDecoration.explodingMessage ||
    next.maxVisibleMsgID !== old.maxVisibleMsgID
      ? {snippetDecorated: ''}
      : {snippet, snippetDecorated, snippetDecoration}),
  }
}

/** The meta to store when another one comes for the same conversation. What is equal stays the same object. */
export const updateMeta = (old: ConversationMeta, next: ConversationMeta): ConversationMeta =>
  isNewer(old, next)
    ? {
        ...next,
        ...keepVerified(old, next),
        // Only this client knows.
        offline: old.offline,
        rekeyers: keepSet(old.rekeyers, next.rekeyers),
        resetParticipants: keepSet(old.resetParticipants, next.resetParticipants),
        retentionPolicy: keepPolicy(old.retentionPolicy, next.retentionPolicy),
        teamRetentionPolicy: keepPolicy(old.teamRetentionPolicy, next.teamRetentionPolicy),
      }
    : old

/** A meta that stands only until any other one comes. */
export const outdateMeta = (meta: ConversationMeta): ConversationMeta => ({
  ...meta,
  inboxLocalVersion: -1,
  inboxVersion: -1,
  trustedState: 'untrusted',
})
