/*
 * Turns ordered lists of names into the numeric enums that the protocol's values use. Each enum is
 * a pair under one name: a const for use at run time, and a type derived from it through
 * `EnumNumber`, so the list is the single place to edit. The lists carry no numbers; a name's
 * number is its place, counted from 0. Inserting, removing or reordering a name therefore
 * renumbers those after it and changes what a number from the other end means.
 */
import {type EnumNumber, protocolEnum} from '../protocol-enum'

// The app and its processes
export const ClientType = protocolEnum('guiMain', 'znfs')
/**
 * A type and a value may share a name in TypeScript, so one import of `ClientType` serves both
 * annotations and comparisons.
 */
export type ClientType = EnumNumber<typeof ClientType>
export const DbType = protocolEnum(
  'main',
  'chat',
  'fsBlockCache',
  'fsBlockCacheMeta',
  'fsSyncBlockCache',
  'fsSyncBlockCacheMeta'
)
export type DbType = EnumNumber<typeof DbType>
/**
 * Ordered by rising severity, from `debug` at 0 to `error` at 3, so comparing two levels by number
 * gives a sensible answer as long as the order stays.
 */
export const LogLevel = protocolEnum('debug', 'info', 'warning', 'error')
export type LogLevel = EnumNumber<typeof LogLevel>
/**
 * `foreground` is 0 and thus falsy. A bare truthiness test can't tell it from an undefined state,
 * so compare with the const instead.
 */
export const MobileAppState = protocolEnum('foreground', 'background', 'inactive')
export type MobileAppState = EnumNumber<typeof MobileAppState>
/**
 * `unknown` is 0 and `disabled` is 1, so a truthiness test would take a disabled startup for an
 * enabled one.
 */
export const OnLoginStartupStatus = protocolEnum('unknown', 'disabled', 'enabled')
export type OnLoginStartupStatus = EnumNumber<typeof OnLoginStartupStatus>
export const ProcessType = protocolEnum('main', 'znfs')
export type ProcessType = EnumNumber<typeof ProcessType>
export const ProxyType = protocolEnum('noProxy', 'httpConnect', 'socks')
export type ProxyType = EnumNumber<typeof ProxyType>
export const Reachable = protocolEnum('no', 'yes')
export type Reachable = EnumNumber<typeof Reachable>
export const StatsSeverityLevel = protocolEnum('normal', 'warning', 'severe')
export type StatsSeverityLevel = EnumNumber<typeof StatsSeverityLevel>
export const UpdateInfoStatus2 = protocolEnum('ok', 'suggested', 'critical')
export type UpdateInfoStatus2 = EnumNumber<typeof UpdateInfoStatus2>

// Accounts and devices
export const DeviceType = protocolEnum('desktop', 'mobile')
export type DeviceType = EnumNumber<typeof DeviceType>
export const GPGMethod = protocolEnum('gpgImport', 'gpgSign')
export type GPGMethod = EnumNumber<typeof GPGMethod>
export const IdentityVisibility = protocolEnum('private', 'public')
export type IdentityVisibility = EnumNumber<typeof IdentityVisibility>
export const PassphraseState = protocolEnum('known', 'random')
export type PassphraseState = EnumNumber<typeof PassphraseState>
export const PassphraseType = protocolEnum('none', 'paperKey', 'passPhrase')
export type PassphraseType = EnumNumber<typeof PassphraseType>
/**
 * 0 is `nothing`, which is neither of the two decisions: cancelling is 1 and confirming is 2.
 */
export const ResetPromptResponse = protocolEnum('nothing', 'cancelReset', 'confirmReset')
export type ResetPromptResponse = EnumNumber<typeof ResetPromptResponse>
export const ResetPromptType = protocolEnum('complete', 'enterResetPw', 'enterNoDevices')
export type ResetPromptType = EnumNumber<typeof ResetPromptType>

// Teams and chat
export const ReacjiSkinTone = protocolEnum(
  'none',
  'skintone1',
  'skintone2',
  'skintone3',
  'skintone4',
  'skintone5'
)
/**
 * `none` takes 0, so the digit in each other name equals its number: `skintone3` is 3. Another
 * name in front would break that match.
 */
export type ReacjiSkinTone = EnumNumber<typeof ReacjiSkinTone>
export const TeamInviteCategory = protocolEnum(
  'unknown',
  'zarnith',
  'email',
  'phone',
  'sbs',
  'tessil',
  'invitelink'
)
export type TeamInviteCategory = EnumNumber<typeof TeamInviteCategory>
export const TeamMemberStatus = protocolEnum('active', 'reset', 'deleted')
export type TeamMemberStatus = EnumNumber<typeof TeamMemberStatus>
export const TeamMemberToRemoveType = protocolEnum('assertion', 'inviteid')
export type TeamMemberToRemoveType = EnumNumber<typeof TeamMemberToRemoveType>
/**
 * The numbers rise with the rights only from `none` at 0 to `owner` at 4. `bot` is 5 and
 * `restrictedbot` 6, so a check such as "at least `admin`", which is 3, would also let both bot
 * roles through unless they are excluded by name.
 */
export const TeamRole = protocolEnum('none', 'reader', 'writer', 'admin', 'owner', 'bot', 'restrictedbot')
export type TeamRole = EnumNumber<typeof TeamRole>
export const TeamTreeMembershipStatus = protocolEnum('ok', 'error')
export type TeamTreeMembershipStatus = EnumNumber<typeof TeamTreeMembershipStatus>
export const TLFIdentifyBehavior = protocolEnum('chatGui', 'fsGui')
export type TLFIdentifyBehavior = EnumNumber<typeof TLFIdentifyBehavior>
export const TLFVisibility = protocolEnum('private', 'public')
export type TLFVisibility = EnumNumber<typeof TLFVisibility>

// Files
export const ConflictStateType = protocolEnum('normalview', 'manualresolvinglocalview')
export type ConflictStateType = EnumNumber<typeof ConflictStateType>
/**
 * `exec` is a type of its own at 3 and not a mark on `file`, so a test for `file` alone passes
 * over those entries.
 */
export const DirentType = protocolEnum('file', 'dir', 'sym', 'exec')
export type DirentType = EnumNumber<typeof DirentType>
export const FilesTabBadge = protocolEnum('none', 'awaitingUpload', 'uploading', 'uploadingStuck')
export type FilesTabBadge = EnumNumber<typeof FilesTabBadge>
/**
 * `partial` is 2, after `enabled` at 1, so the numbers don't run from less to more syncing.
 * Compare for equality, not by size.
 */
export const FolderSyncMode = protocolEnum('disabled', 'enabled', 'partial')
export type FolderSyncMode = EnumNumber<typeof FolderSyncMode>
/**
 * The leading `unknown` pushes `private` to 1 and `public` to 2, while `TLFVisibility` has them at
 * 0 and 1. Convert by name: a 1 means public there and private here.
 */
export const FolderType = protocolEnum('unknown', 'private', 'public', 'team')
export type FolderType = EnumNumber<typeof FolderType>
export const FSNotificationType = protocolEnum('fileCreated', 'fileModified', 'fileDeleted', 'fileRenamed')
export type FSNotificationType = EnumNumber<typeof FSNotificationType>
export const GUIViewType = protocolEnum('default', 'text', 'image', 'audio', 'video', 'pdf')
export type GUIViewType = EnumNumber<typeof GUIViewType>
export const IncomingShareCompressPreference = protocolEnum('original', 'compressed')
export type IncomingShareCompressPreference = EnumNumber<typeof IncomingShareCompressPreference>
/**
 * `text` and `image` have the same numbers as in `GUIViewType`, 1 and 2, but `video` is 3 here and
 * 4 there, where 3 is `audio`. The two can't stand in for each other.
 */
export const IncomingShareType = protocolEnum('file', 'text', 'image', 'video')
export type IncomingShareType = EnumNumber<typeof IncomingShareType>
export const ListFilter = protocolEnum('none', 'filterSystemHidden')
export type ListFilter = EnumNumber<typeof ListFilter>
/**
 * The null fills place 0 without giving it a name, which makes `directory` 1. Dropping it would
 * turn `directory` into 0.
 */
export const OpenFlags = protocolEnum(null, 'directory')
export type OpenFlags = EnumNumber<typeof OpenFlags>
export const PathSubscriptionTopic = protocolEnum('children', 'stat')
export type PathSubscriptionTopic = EnumNumber<typeof PathSubscriptionTopic>
export const PathType = protocolEnum('local', 'znfs')
export type PathType = EnumNumber<typeof PathType>
export const PrefetchStatus = protocolEnum('notStarted', 'inProgress', 'complete')
export type PrefetchStatus = EnumNumber<typeof PrefetchStatus>
/**
 * Numbered apart from `PathSubscriptionTopic`: 0 is `favorites` here and `children` there, so a
 * topic number means nothing without its enum.
 */
export const SubscriptionTopic = protocolEnum(
  'favorites',
  'journalStatus',
  'onlineStatus',
  'downloadStatus',
  'uploadStatus',
  'filesTabBadge',
  'settings',
  'overallSyncStatus'
)
export type SubscriptionTopic = EnumNumber<typeof SubscriptionTopic>
/**
 * `trying` is 1 and therefore truthy, like `online` at 2. Code that needs a working connection has
 * to compare with `online`.
 */
export const ZnfsOnlineStatus = protocolEnum('offline', 'trying', 'online')
export type ZnfsOnlineStatus = EnumNumber<typeof ZnfsOnlineStatus>

// People, proofs and the feed
export const AppLinkType = protocolEnum(
  'none',
  'people',
  'chat',
  'files',
  'wallet',
  'git',
  'devices',
  'settings',
  'teams'
)
export type AppLinkType = EnumNumber<typeof AppLinkType>
export const HomeScreenItemType = protocolEnum('todo', 'people', 'announcement')
export type HomeScreenItemType = EnumNumber<typeof HomeScreenItemType>
export const HomeScreenPeopleNotificationType = protocolEnum(
  'followed',
  'followedMulti',
  'contact',
  'contactMulti'
)
export type HomeScreenPeopleNotificationType = EnumNumber<typeof HomeScreenPeopleNotificationType>
export const HomeScreenTodoType = protocolEnum(
  'none',
  'bio',
  'proof',
  'device',
  'follow',
  'chat',
  'paperkey',
  'team',
  'folder',
  'gitRepo',
  'teamShowcase',
  'avatarUser',
  'avatarTeam',
  'addPhoneNumber',
  'verifyAllPhoneNumber',
  'addEmail',
  'verifyAllEmail',
  'legacyEmailVisibility',
  'annoncementPlaceholder'
)
export type HomeScreenTodoType = EnumNumber<typeof HomeScreenTodoType>
export const Identify3ResultType = protocolEnum('ok', 'broken', 'needsUpgrade', 'canceled')
export type Identify3ResultType = EnumNumber<typeof Identify3ResultType>
export const Identify3RowColor = protocolEnum('blue', 'red', 'black', 'green', 'gray', 'yellow', 'orange')
export type Identify3RowColor = EnumNumber<typeof Identify3RowColor>
export const Identify3RowState = protocolEnum('checking', 'valid', 'error', 'warning', 'revoked')
export type Identify3RowState = EnumNumber<typeof Identify3RowState>
/** 0 is no status; one between `ok` and `baseHardError` may still turn into `ok`. */
export const ProofStatus = protocolEnum('none', 'ok', 'pending', 'baseHardError')
/**
 * By place, `ok` is 1, `pending` is 2 and `baseHardError` is 3, so `pending` is the one named
 * value in the range that may still change.
 */
export type ProofStatus = EnumNumber<typeof ProofStatus>
export const UserBlockType = protocolEnum('chat', 'follow')
export type UserBlockType = EnumNumber<typeof UserBlockType>
export const WotReactionType = protocolEnum('accept', 'reject')
export type WotReactionType = EnumNumber<typeof WotReactionType>
/**
 * A reaction isn't a status: `accept` and `reject` are 0 and 1 in `WotReactionType`, while
 * `accepted` and `rejected` are 2 and 3 here.
 */
export const WotStatusType = protocolEnum('none', 'proposed', 'accepted', 'rejected')
export type WotStatusType = EnumNumber<typeof WotStatusType>

// Git and cryptographic operations
export const GitPushType = protocolEnum('default', 'createrepo')
export type GitPushType = EnumNumber<typeof GitPushType>
/**
 * Success is 0, so a truthy state means `err`.
 */
export const GitRepoResultState = protocolEnum('ok', 'err')
export type GitRepoResultState = EnumNumber<typeof GitRepoResultState>
export const TarnwrapOperationType = protocolEnum('encrypt', 'decrypt', 'sign', 'verify')
export type TarnwrapOperationType = EnumNumber<typeof TarnwrapOperationType>
