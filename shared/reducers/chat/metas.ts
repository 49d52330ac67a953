/*
 * Keeps the inbox's record of each conversation in metaMap, along with the drafts, mutes and
 * participants that arrive with it. Small changes go through editMeta and whole replacements
 * through replaceMeta, and both leave unknown conversations alone. New conversations come in
 * through metasReceived, which gathers a batch before touching the map, or through
 * metaReceivedError when keys are missing. The trustedState field follows the loading: it becomes
 * requesting when a load is asked for and error when one fails.
 */
import type {ConversationIDKey} from '@/constants/chat/ids'
import {unverifiedInboxUIItemToConversationMeta} from '@/constants/chat/metas/convert'
import type {ConversationMeta} from '@/constants/chat/metas/meta'
import {updateMetaWithNotificationSettings} from '@/constants/chat/metas/notifications'
import {getConversationIDKeyMetasToLoad} from '@/constants/chat/metas/queries'
import {updateMeta} from '@/constants/chat/metas/update'
import type {ChatState} from '@/constants/chat/state'
import type {ConversationErrorLocal} from '@/constants/protocol/calls/chat-inbox'
import {ConversationErrorType, SnippetDecoration} from '@/constants/protocol/chat1/enums'
import type {Handlers} from '@/util/make-reducer'
import {mapSetOrDelete} from '@/util/maps'

/**
 * Overwrites just the fields in change and leaves the others. A conversation that isn't in the map
 * is not created, since a partial record would lack the remaining fields.
 */
const editMeta = (
  {metaMap}: ChatState,
  conversationIDKey: ConversationIDKey,
  change: Partial<ConversationMeta>
) => {
  const meta = metaMap.get(conversationIDKey)
  if (meta) Object.assign(meta, change)
}

/**
 * Takes over the whole record, but only for a conversation already known, so a change of retention
 * policy can't bring one into the inbox.
 */
const replaceMeta = ({metaMap}: ChatState, meta: ConversationMeta) => {
  if (metaMap.has(meta.conversationIDKey)) metaMap.set(meta.conversationIDKey, meta)
}

/** Who a conversation is with that can't be read for want of keys. */
const participantsOf = ({rekeyInfo, unverifiedTLFName}: ConversationErrorLocal) => {
  // Writers come before readers. Without rekeyInfo the names are split from the conversation's
  // name: "a,b,,a" gives a and b, and an empty or absent name gives an empty list because the
  // blank piece is filtered out.
  const names = rekeyInfo
    ? [...(rekeyInfo.writerNames ?? []), ...(rekeyInfo.readerNames ?? [])]
    : (unverifiedTLFName ?? '').split(',')
  return [...new Set(names.filter(Boolean))]
}

/** What the inbox knows of the conversations. */
export const metas: Handlers<ChatState> = {
  'chat2:clearMetas': draft => draft.metaMap.clear(),
  'chat2:metaDelete': (draft, {payload: {conversationIDKey}}) => {
    draft.metaMap.delete(conversationIDKey)
  },
  'chat2:metaReceivedError': (draft, {payload: {conversationIDKey, error, username}}) => {
    // No error at all means that the conversation is gone, so its record is deleted rather than
    // marked as failed.
    if (!error) {
      draft.metaMap.delete(conversationIDKey)
      return
    }
    // The error text takes the place of the snippet, which makes the failure readable in the inbox
    // list.
    const failed: Partial<ConversationMeta> = {
      snippet: error.message,
      snippetDecoration: SnippetDecoration.none,
      trustedState: 'error',
    }
    // Both rekey errors get a full record even if the conversation was unknown; other errors can
    // only mark an existing one.
    const isOwnRekey = error.typ === ConversationErrorType.selfrekeyneeded
    if (!isOwnRekey && error.typ !== ConversationErrorType.otherrekeyneeded) {
      editMeta(draft, conversationIDKey, failed)
      return
    }
    const meta = error.remoteConv && unverifiedInboxUIItemToConversationMeta(error.remoteConv)
    if (!meta) return
    // For the user's own rekey the single name is the current user. Otherwise the names come from
    // the error, and a missing list gives an empty set.
    const rekeyers = new Set(isOwnRekey ? [username] : error.rekeyInfo?.rekeyers)
    // The order of the spreads matters: failed comes after meta, so its snippet and its error
    // state win over the converted ones.
    draft.metaMap.set(conversationIDKey, {...meta, ...failed, rekeyers})
    const all = participantsOf(error)
    draft.participantMap.set(conversationIDKey, {all, contactName: new Map(), name: all})
  },
  'chat2:metaRequestingTrusted': (draft, {payload: {conversationIDKeys}}, stored) => {
    // The keys are narrowed down by what stored already holds, so not every conversation asked for
    // has to change to requesting.
    for (const key of getConversationIDKeyMetasToLoad(conversationIDKeys, stored.metaMap))
      editMeta(draft, key, {trustedState: 'requesting'})
  },
  'chat2:metasReceived': (draft, {payload}, stored) => {
    if (payload.initialTrustedLoad) draft.trustedInboxHasLoaded = true
    const {draftMap, mutedMap} = draft
    // An undefined value stands for a removal. Removals are entered first, so a conversation that
    // is both removed and received ends up present, built from the new meta alone.
    const changes = new Map<ConversationIDKey, ConversationMeta | undefined>()
    for (const key of payload.removals ?? []) changes.set(key, undefined)
    for (const meta of payload.metas) {
      const {conversationIDKey: key} = meta
      // An empty draft or a false isMuted becomes null and deletes the entry, so these maps hold
      // just the conversations that have one.
      mapSetOrDelete(draftMap, key, meta.draft || null)
      mapSetOrDelete(mutedMap, key, meta.isMuted || null)
      // Looks at this batch before the store. If a conversation comes twice, the second meta is
      // merged onto the result of the first; after a removal the old value is undefined and
      // nothing is carried over. The has check is what tells a removal from a key not seen yet.
      const old = changes.has(key) ? changes.get(key) : stored.metaMap.get(key)
      const next = old ? updateMeta(old, meta) : meta
      // A frozen record isn't searched for more to freeze, which takes longer than all else here.
      if (next !== old) changes.set(key, Object.freeze(next))
    }
    // The changes are applied in one go, and a batch that alters nothing leaves the map untouched.
    if (changes.size > 0) draft.metaMap = stored.metaMap.with(changes)
  },

  'chat2:notificationSettingsUpdated': (draft, {payload: {conversationIDKey, settings}}) => {
    const meta = draft.metaMap.get(conversationIDKey)
    if (meta) draft.metaMap.set(conversationIDKey, updateMetaWithNotificationSettings(meta, settings))
  },
  'chat2:saveMinWriterRole': (draft, {payload: {cannotWrite, conversationIDKey, role}}) =>
    editMeta(draft, conversationIDKey, {cannotWrite, minWriterRole: role}),
  'chat2:setConversationOffline': (draft, {payload: {conversationIDKey, offline}}) =>
    editMeta(draft, conversationIDKey, {offline}),
  'chat2:updateConvRetentionPolicy': (draft, {payload: {meta}}) => replaceMeta(draft, meta),
  'chat2:updateTeamRetentionPolicy': (draft, {payload: {metas}}) => {
    for (const meta of metas) replaceMeta(draft, meta)
  },
}
