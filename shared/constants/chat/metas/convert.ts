/*
 * Turns the service's inbox items into the `ConversationMeta` that the store keeps, with one entry
 * point for verified items and one for unverified ones. Both run inside `orSkip`: they first give
 * null for what chat doesn't show, then check the fields that the inbox relies on, then hand
 * `toMeta` the item together with a `Told`, which holds the fields whose source differs between
 * the two kinds. `toMeta` derives the rest from what the kinds share. The app state is needed for
 * a pinned message alone, so a conversion without it works but leaves `pinnedMsg` undefined.
 */
import type {
  ConversationMetadata,
  InboxUIItem,
  RetentionPolicy as ServiceRetentionPolicy,
  UnverifiedInboxUIItem,
} from '@/constants/protocol/calls/chat-records'
import {
  ConversationMemberStatus,
  ConversationMembersType,
  ConversationStatus,
  TeamType as ServiceTeamType,
  SnippetDecoration,
  TopicType,
} from '@/constants/protocol/chat1/enums'
import {DeviceType, type TeamRole, TLFVisibility} from '@/constants/protocol/zarnith1/enums'
import {
  makeRetentionPolicy,
  type RetentionPolicy,
  serviceRetentionPolicyToRetentionPolicy,
} from '@/constants/teams/retention'
import {type TeamRoleType, teamRoleByEnum} from '@/constants/teams/roles'
import logger from '@/engine/logger'
import type {RootState} from '@/reducers'
import {base64ToBytes} from '@/util/bytes'
import {checkNumber, checkText} from '../convert/checks'
import {uiMessageToMessage} from '../convert/message'
import {emptySet} from '../empty'
import {type ConversationIDKey, conversationIDToKey, noConversationIDKey} from '../ids'
import {getMessageStateExtras} from '../selectors/extras'
import type {ConversationMeta, MembershipType, TeamType} from './meta'
import {notificationsOn} from './notifications'

type AnyItem = InboxUIItem | UnverifiedInboxUIItem

/**
 * A status without a case of its own, even a number that this client doesn't know, counts as
 * 'notMember', so it can't pass for membership by accident.
 */
const conversationMemberStatusToMembershipType = (status: ConversationMemberStatus): MembershipType => {
  switch (status) {
    case ConversationMemberStatus.active:
      return 'active'
    case ConversationMemberStatus.reset:
      return 'youAreReset'
    case ConversationMemberStatus.preview:
      return 'youArePreviewing'
    default:
      return 'notMember'
  }
}

/**
 * Implicit teams count as no team here. Their `teamname` and `channelname` stay empty, and without
 * a policy of their own they retain messages instead of inheriting.
 */
const isTeam = ({membersType}: AnyItem) => membersType === ConversationMembersType.team

/**
 * `complex` is tested first because a team with channels has the members type of a team as well
 * and would otherwise come out as 'small'.
 */
const getTeamType = (item: AnyItem): TeamType => {
  if (item.teamType === ServiceTeamType.complex) return 'big'
  return isTeam(item) ? 'small' : 'adhoc'
}

/**
 * Takes the first chat conversation in the list that has been finalized. Entries of other topics,
 * or without `finalizeInfo`, are passed over, and a missing list ends like an empty one in
 * `noConversationIDKey`.
 */
const linkedConversation = (conversations?: readonly ConversationMetadata[] | null): ConversationIDKey => {
  const linked = conversations?.find(
    ({finalizeInfo, idTriple}) => idTriple.topicType === TopicType.chat && finalizeInfo
  )
  if (!linked) return noConversationIDKey
  const {conversationID: id} = linked
  // The id comes either as base64 text or as bytes, and both have to end in the same key: the
  // bytes 1 and 171 give '01ab' either way.
  return conversationIDToKey(typeof id === 'string' ? base64ToBytes(id) : id)
}

/**
 * Each of these two is a single object shared by the conversations that fall back on it, so it
 * must not be changed in place.
 */
const retain = makeRetentionPolicy()
const inherit = makeRetentionPolicy({type: 'inherit'})

const retentionPolicy = (
  item: AnyItem,
  policy: ServiceRetentionPolicy | null | undefined,
  otherwise: RetentionPolicy
) => {
  if (!policy) return otherwise
  // Caught here and not left to `orSkip`, which would drop the whole conversation. An expiry
  // policy without its age costs a team only that policy: it is logged, and the conversation goes
  // on with 'inherit'.
  try {
    return serviceRetentionPolicyToRetentionPolicy(policy)
  } catch (error) {
    logger.error(`Ignored a retention policy of ${item.convID}:`, error)
    return otherwise
  }
}

/** Only an implicit team goes on without a member who has reset the account. */
const resetParticipants = ({membersType}: AnyItem, names?: readonly string[] | null) =>
  names?.length &&
  (membersType === ConversationMembersType.impteamnative ||
    membersType === ConversationMembersType.impteamupgrade)
    ? new Set(names)
    : emptySet

/** What the two kinds of items tell differently. */
type Told = Pick<
  ConversationMeta,
  | 'botAliases'
  | 'botCommands'
  | 'cannotWrite'
  | 'channelname'
  | 'description'
  | 'descriptionDecorated'
  | 'isEmpty'
  | 'minWriterRole'
  | 'pinnedMsg'
  | 'resetParticipants'
  | 'snippet'
  | 'snippetDecorated'
  | 'snippetDecoration'
  | 'trustedState'
>

/** Field by field, since an inbox of thousands takes several times as long with spreads. */
const toMeta = (item: AnyItem, told: Told): ConversationMeta => ({
  botAliases: told.botAliases,
  botCommands: told.botCommands,
  cannotWrite: told.cannotWrite,
  channelname: told.channelname,
  commands: item.commands ?? {},
  conversationIDKey: item.convID,
  description: told.description,
  descriptionDecorated: told.descriptionDecorated,
  draft: item.draft ?? '',
  inboxLocalVersion: item.localVersion,
  inboxVersion: item.version,
  isEmpty: told.isEmpty,
  isMuted: item.status === ConversationStatus.muted,
  maxMsgID: item.maxMsgID,
  maxVisibleMsgID: item.maxVisibleMsgID,
  membershipType: conversationMemberStatusToMembershipType(item.memberStatus),
  minWriterRole: told.minWriterRole,
  notificationsDesktop: notificationsOn(DeviceType.desktop, item.notifications),
  notificationsGlobalIgnoreMentions: item.notifications?.channelWide ?? false,
  notificationsMobile: notificationsOn(DeviceType.mobile, item.notifications),
  offline: false,
  pinnedMsg: told.pinnedMsg,
  readMsgID: item.readMsgID,
  rekeyers: emptySet,
  resetParticipants: told.resetParticipants,
  retentionPolicy: retentionPolicy(item, item.convRetention, isTeam(item) ? inherit : retain),
  snippet: told.snippet,
  snippetDecorated: told.snippetDecorated,
  snippetDecoration: told.snippetDecoration,
  status: item.status,
  supersededBy: linkedConversation(item.supersededBy),
  supersedes: linkedConversation(item.supersedes),
  teamID: item.tlfID,
  teamname: isTeam(item) ? item.name : '',
  teamRetentionPolicy: retentionPolicy(item, item.teamRetention, retain),
  teamType: getTeamType(item),
  timestamp: item.time,
  tlfname: item.name,
  trustedState: told.trustedState,
  wasFinalizedBy: item.finalizeInfo?.resetUser ?? '',
})

/**
 * A missing role and one that the table has no name for both end as 'reader', the default of a new
 * meta. `TeamRole.none` gives 'reader' too.
 */
const minWriterRole = (role?: TeamRole): TeamRoleType => (role && teamRoleByEnum[role]) || 'reader'

const pinnedMessage = (state: RootState, {convID, pinnedMsg}: InboxUIItem): ConversationMeta['pinnedMsg'] => {
  if (!pinnedMsg) return undefined
  // The pinned message is converted like one of the thread, which takes the user's name, the
  // device's name and a way to get the last ordinal, all from the state.
  const {devicename, getLastOrdinal, username} = getMessageStateExtras(state, convID)
  const message = uiMessageToMessage(convID, pinnedMsg.message, username, getLastOrdinal, devicename)
  // A message that converts to nothing leaves the conversation without a pin, rather than with a
  // pinner and no message.
  return message ? {message, pinnerUsername: pinnedMsg.pinnerUsername} : undefined
}

/** One bad item must not take the others along. */
const orSkip = (item: AnyItem, convert: () => ConversationMeta | null) => {
  // The conversion has to run inside the `try`, hence the callback. A failure gives the same null
  // as a conversation that chat doesn't show, so the log is the only place that tells them apart.
  try {
    return convert()
  } catch (error) {
    // The item itself may be what is missing, and reading `convID` from it without the `?.` would
    // throw again, this time with nothing to catch it.
    logger.error(`Skipped the conversation ${item?.convID}:`, error)
    return null
  }
}

/** What the inbox files and sorts by. */
const checkItem = ({convID, time}: AnyItem) => {
  checkText('convID', convID)
  checkNumber('time', time)
}

/** A verified conversation, or null for one that chat doesn't show. Its pinned message takes the state. */
export const inboxUIItemToConversationMeta = (state: RootState | undefined, item: InboxUIItem) =>
  orSkip(item, () => {
    // A name with a '#' belongs to a folder that others may only read.
    if (item.visibility !== TLFVisibility.private || item.name.includes('#')) return null
    // Comes after the null above, so that an item which chat wouldn't show anyway is dropped
    // without an entry in the log.
    checkItem(item)
    const writers = item.convSettings?.minWriterRoleInfo
    return toMeta(item, {
      botAliases: item.botAliases ?? {},
      botCommands: item.botCommands ?? {},
      cannotWrite: writers?.cannotWrite ?? false,
      channelname: isTeam(item) ? (item.channel ?? '') : '',
      description: item.headline ?? '',
      descriptionDecorated: item.headlineDecorated ?? '',
      isEmpty: item.isEmpty,
      minWriterRole: minWriterRole(writers?.role),
      pinnedMsg: state && pinnedMessage(state, item),
      resetParticipants: resetParticipants(item, item.resetParticipants),
      snippet: item.snippet,
      snippetDecorated: item.snippetDecorated,
      snippetDecoration: item.snippetDecoration,
      trustedState: 'trusted',
    })
  })

/** A conversation that is yet to be verified, or null for one that chat doesn't show. */
export const unverifiedInboxUIItemToConversationMeta = (item: UnverifiedInboxUIItem) =>
  orSkip(item, () => {
    // A missing or empty `convID` is no error at this stage and gives null quietly, unlike a bad
    // `time`, which is left to the check below.
    if (item.visibility !== TLFVisibility.private || !item.convID) return null
    checkItem(item)
    const {localMetadata: local} = item
    // Roles, bots and pins aren't known yet and get neutral values, which `keepVerified` in
    // update.ts replaces if an earlier verified meta is there. `snippetDecorated` has to be
    // undefined and not an empty text: that is how `keepVerified` recognizes an old meta with
    // nothing verified to keep.
    return toMeta(item, {
      botAliases: {},
      botCommands: {},
      cannotWrite: false,
      channelname: isTeam(item) ? (local?.channelName ?? '') : '',
      description: local?.headline ?? '',
      descriptionDecorated: local?.headlineDecorated ?? '',
      isEmpty: false,
      minWriterRole: 'reader',
      pinnedMsg: undefined,
      resetParticipants: resetParticipants(item, local?.resetParticipants),
      snippet: local?.snippet,
      snippetDecorated: undefined,
      snippetDecoration: local?.snippetDecoration ?? SnippetDecoration.none,
      trustedState: 'untrusted',
    })
  })
