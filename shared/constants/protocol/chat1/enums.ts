/*
 * Defines the named values of the chat protocol, each as an object and a type. A list of names
 * goes to `protocolEnum`, and `EnumNumber` draws the type from the resulting object, so a name is
 * written once. No number stands beside a name: the order is all that is given. Inserting, moving
 * or dropping a name therefore shifts those after it, and an addition belongs at the end. A null
 * keeps a place without naming it. Places mentioned below are counted from 0.
 */
import {type EnumNumber, protocolEnum} from '../protocol-enum'

// Messages
export const MessageType = protocolEnum(
  'none',
  'text',
  'attachment',
  'edit',
  'delete',
  'metadata',
  'tlfname',
  'headline',
  'attachmentuploaded',
  'join',
  'leave',
  'system',
  'deletehistory',
  'reaction',
  'sendpayment',
  'requestpayment',
  'unfurl',
  'flip',
  'pin'
)
/**
 * Shares its name with the object above, which TypeScript allows because types and values are
 * looked up separately. In an annotation the name means this type, in an expression the object,
 * and one import brings both. The other pairs here work the same way.
 */
export type MessageType = EnumNumber<typeof MessageType>
/**
 * Has no "none": place 0 is `addedtoteam`, a real kind. Compare with a member instead of asking
 * whether the value is truthy.
 */
export const MessageSystemType = protocolEnum(
  'addedtoteam',
  'inviteaddedtoteam',
  'complexteam',
  'createteam',
  'gitpush',
  'changeavatar',
  'changeretention',
  'bulkaddtoconv',
  'sbsresolve',
  'newchannel'
)
export type MessageSystemType = EnumNumber<typeof MessageSystemType>
/**
 * The null holds place 0, so `valid` is at 1 and `journeycard` at 5. Without it each name would
 * move down by one.
 */
export const MessageUnboxedState = protocolEnum(
  null,
  'valid',
  'error',
  'outbox',
  'placeholder',
  'journeycard'
)
export type MessageUnboxedState = EnumNumber<typeof MessageUnboxedState>
export const MessageUnboxedErrorType = protocolEnum(
  'misc',
  'badversionCritical',
  'badversion',
  'identify',
  'ephemeral',
  'pairwiseMissing'
)
export type MessageUnboxedErrorType = EnumNumber<typeof MessageUnboxedErrorType>
/**
 * Here place 0 has a name, `vnone`, so code can compare with it; the two plaintext version lists
 * below have a null there.
 */
export const MessageBoxedVersion = protocolEnum('vnone', 'v1', 'v2', 'v3', 'v4')
export type MessageBoxedVersion = EnumNumber<typeof MessageBoxedVersion>
/**
 * The null makes name and place agree: `v1` is at 1 and `v10` at 10.
 */
export const HeaderPlaintextVersion = protocolEnum(
  null,
  'v1',
  'v2',
  'v3',
  'v4',
  'v5',
  'v6',
  'v7',
  'v8',
  'v9',
  'v10'
)
export type HeaderPlaintextVersion = EnumNumber<typeof HeaderPlaintextVersion>
/**
 * Has the same places as the header's list but is kept apart, so the two can grow separately.
 * Check a body's version against this one.
 */
export const BodyPlaintextVersion = protocolEnum(
  null,
  'v1',
  'v2',
  'v3',
  'v4',
  'v5',
  'v6',
  'v7',
  'v8',
  'v9',
  'v10'
)
export type BodyPlaintextVersion = EnumNumber<typeof BodyPlaintextVersion>
export const ChannelMention = protocolEnum('none', 'all', 'here')
export type ChannelMention = EnumNumber<typeof ChannelMention>
export const TextPaymentResultTyp = protocolEnum('sent', 'error')
export type TextPaymentResultTyp = EnumNumber<typeof TextPaymentResultTyp>
/**
 * `unused` has to stay, since it holds place 5 and thereby keeps `channelInactive` at 6 and
 * `msgNoAnswer` at 7.
 */
export const JourneycardType = protocolEnum(
  'welcome',
  'popularChannels',
  'addPeople',
  'createChannels',
  'msgAttention',
  'unused',
  'channelInactive',
  'msgNoAnswer'
)
export type JourneycardType = EnumNumber<typeof JourneycardType>
export const NotificationKind = protocolEnum('generic', 'atmention')
export type NotificationKind = EnumNumber<typeof NotificationKind>

// Pending messages (outbox)
export const OutboxStateType = protocolEnum('sending', 'error')
export type OutboxStateType = EnumNumber<typeof OutboxStateType>
/**
 * `identify` is at 2 here, at 3 in `MessageUnboxedErrorType` and at 4 in `ConversationErrorType`.
 * An error must be read with the list it belongs to.
 */
export const OutboxErrorType = protocolEnum(
  'misc',
  'offline',
  'identify',
  'toolong',
  'duplicate',
  'expired',
  'toomanyattempts',
  'alreadyDeleted',
  'uploadfailed',
  'restrictedbot',
  'minwriter'
)
export type OutboxErrorType = EnumNumber<typeof OutboxErrorType>

// Attachments and previews
export const AssetMetadataType = protocolEnum('none', 'image', 'video')
export type AssetMetadataType = EnumNumber<typeof AssetMetadataType>
export const AssetTag = protocolEnum('primary')
export type AssetTag = EnumNumber<typeof AssetTag>
export const PreviewLocationTyp = protocolEnum('url', 'file', 'bytes')
export type PreviewLocationTyp = EnumNumber<typeof PreviewLocationTyp>
export const GalleryItemTyp = protocolEnum('media', 'link', 'doc')
export type GalleryItemTyp = EnumNumber<typeof GalleryItemTyp>

// Conversations
export const ConversationStatus = protocolEnum(
  'unfiled',
  'favorite',
  'ignored',
  'blocked',
  'muted',
  'reported'
)
export type ConversationStatus = EnumNumber<typeof ConversationStatus>
export const ConversationMemberStatus = protocolEnum(
  'active',
  'removed',
  'left',
  'preview',
  'reset',
  'neverJoined'
)
export type ConversationMemberStatus = EnumNumber<typeof ConversationMemberStatus>
export const ConversationMembersType = protocolEnum('znfs', 'team', 'impteamnative', 'impteamupgrade')
export type ConversationMembersType = EnumNumber<typeof ConversationMembersType>
export const ConversationExistence = protocolEnum('active', 'archived', 'deleted', 'abandoned')
export type ConversationExistence = EnumNumber<typeof ConversationExistence>
/**
 * `none` comes last, at 6, and place 0 is `permanent`. A test for falsy values would thus take a
 * permanent error for no error.
 */
export const ConversationErrorType = protocolEnum(
  'permanent',
  'missinginfo',
  'selfrekeyneeded',
  'otherrekeyneeded',
  'identify',
  'transient',
  'none'
)
export type ConversationErrorType = EnumNumber<typeof ConversationErrorType>
export const TeamType = protocolEnum('none', 'simple', 'complex')
export type TeamType = EnumNumber<typeof TeamType>
export const TopicType = protocolEnum('none', 'chat', 'dev', 'znfsfileedit', 'emoji', 'emojicross')
export type TopicType = EnumNumber<typeof TopicType>
export const LastActiveStatus = protocolEnum('none', 'active', 'recentlyActive')
export type LastActiveStatus = EnumNumber<typeof LastActiveStatus>
export const GlobalAppNotificationSetting = protocolEnum(
  'newmessages',
  'plaintextmobile',
  'plaintextdesktop',
  'defaultsoundmobile',
  'disabletyping'
)
export type GlobalAppNotificationSetting = EnumNumber<typeof GlobalAppNotificationSetting>

// Inbox and synchronisation
export const InboxResType = protocolEnum('versionhit', 'full')
export type InboxResType = EnumNumber<typeof InboxResType>
export const InboxLayoutReselectMode = protocolEnum('default', 'force')
export type InboxLayoutReselectMode = EnumNumber<typeof InboxLayoutReselectMode>
export const InboxParticipantsMode = protocolEnum('all', 'skipTeams')
export type InboxParticipantsMode = EnumNumber<typeof InboxParticipantsMode>
/**
 * Another list that opens with a null: `label` is at 1 and `channel` at 2.
 */
export const UIInboxBigTeamRowTyp = protocolEnum(null, 'label', 'channel')
export type UIInboxBigTeamRowTyp = EnumNumber<typeof UIInboxBigTeamRowTyp>
export const SyncInboxResType = protocolEnum('current', 'incremental', 'clear')
export type SyncInboxResType = EnumNumber<typeof SyncInboxResType>
export const SyncAllNotificationType = protocolEnum('state', 'incremental')
export type SyncAllNotificationType = EnumNumber<typeof SyncAllNotificationType>
/**
 * Needs no null for name and place to agree, because the versions start with `v0`.
 */
export const SyncAllProtVers = protocolEnum('v0', 'v1')
export type SyncAllProtVers = EnumNumber<typeof SyncAllProtVers>
/**
 * `clear` is at 0 here but at 2 in `SyncInboxResType`, so the two can't stand in for each other.
 */
export const StaleUpdateType = protocolEnum('clear', 'newactivity')
export type StaleUpdateType = EnumNumber<typeof StaleUpdateType>
export const SnippetDecoration = protocolEnum(
  'none',
  'pendingMessage',
  'failedPendingMessage',
  'explodingMessage',
  'explodedMessage',
  'audioAttachment',
  'videoAttachment',
  'photoAttachment',
  'fileAttachment',
  'stellarReceived',
  'stellarSent',
  'pinnedMessage'
)
export type SnippetDecoration = EnumNumber<typeof SnippetDecoration>

// Activity notices
export const ChatActivityType = protocolEnum(
  'reserved',
  'incomingMessage',
  'readMessage',
  'newConversation',
  'setStatus',
  'failedMessage',
  'membersUpdate',
  'setAppNotificationSettings',
  'teamtype',
  'expunge',
  'ephemeralPurge',
  'reactionUpdate',
  'messagesUpdated'
)
/**
 * `reserved` fills place 0, which puts `incomingMessage` at 1 and `messagesUpdated` at 12. Unlike
 * a null, it is a name that a switch over all kinds will meet.
 */
export type ChatActivityType = EnumNumber<typeof ChatActivityType>
export const ChatActivitySource = protocolEnum('local', 'remote')
export type ChatActivitySource = EnumNumber<typeof ChatActivitySource>

// Loading threads
export const GetThreadReason = protocolEnum(
  'general',
  'push',
  'foreground',
  'backgroundconvload',
  'fixretry',
  'prepare',
  'searcher',
  'indexedSearch',
  'znfsfileactivity',
  'coinflip',
  'botcommands',
  'emojisource',
  'forwardmsg',
  'localize'
)
export type GetThreadReason = EnumNumber<typeof GetThreadReason>
/**
 * `incremental` is at 1, as in the two sync lists above, but the types stay separate: this one is
 * about loading a thread.
 */
export const GetThreadNonblockCbMode = protocolEnum('full', 'incremental')
export type GetThreadNonblockCbMode = EnumNumber<typeof GetThreadNonblockCbMode>
export const GetThreadNonblockPgMode = protocolEnum('default', 'server')
export type GetThreadNonblockPgMode = EnumNumber<typeof GetThreadNonblockPgMode>
export const MessageIDControlMode = protocolEnum('oldermessages', 'newermessages', 'centered', 'unreadline')
export type MessageIDControlMode = EnumNumber<typeof MessageIDControlMode>
export const UIChatThreadStatusTyp = protocolEnum('none', 'server', 'validating', 'validated')
export type UIChatThreadStatusTyp = EnumNumber<typeof UIChatThreadStatusTyp>

// Search
export const ReIndexingMode = protocolEnum('none', 'presearchSync', 'postsearchSync')
export type ReIndexingMode = EnumNumber<typeof ReIndexingMode>

// Retention
export const RetentionPolicyType = protocolEnum('none', 'retain', 'expire', 'inherit', 'ephemeral')
/**
 * `none` and `retain` are separate kinds, at 0 and 1, so having no policy can be told apart from a
 * policy to retain. `inherit` is a kind of its own as well, at 3.
 */
export type RetentionPolicyType = EnumNumber<typeof RetentionPolicyType>

// Commands and bots
export const ConversationBuiltinCommandTyp = protocolEnum(
  'none',
  'adhoc',
  'smallteam',
  'bigteam',
  'bigteamgeneral'
)
export type ConversationBuiltinCommandTyp = EnumNumber<typeof ConversationBuiltinCommandTyp>
/**
 * `none` stands last, at 2, while `ConversationBuiltinCommandTyp` just above starts with it. The
 * check for "no commands" has to name the member in both cases.
 */
export const ConversationCommandGroupsTyp = protocolEnum('builtin', 'custom', 'none')
export type ConversationCommandGroupsTyp = EnumNumber<typeof ConversationCommandGroupsTyp>
export const BotCommandsAdvertisementTyp = protocolEnum('public', 'tlfidMembers', 'tlfidConvs', 'conv')
export type BotCommandsAdvertisementTyp = EnumNumber<typeof BotCommandsAdvertisementTyp>
export const BotInfoResponseTyp = protocolEnum('uptodate', 'info')
export type BotInfoResponseTyp = EnumNumber<typeof BotInfoResponseTyp>
export const UIBotCommandsUpdateStatusTyp = protocolEnum('uptodate', 'updating', 'failed', 'blank')
export type UIBotCommandsUpdateStatusTyp = EnumNumber<typeof UIBotCommandsUpdateStatusTyp>
export const UICommandStatusDisplayTyp = protocolEnum('status', 'warning', 'error')
export type UICommandStatusDisplayTyp = EnumNumber<typeof UICommandStatusDisplayTyp>
export const UICommandStatusActionTyp = protocolEnum('appsettings')
export type UICommandStatusActionTyp = EnumNumber<typeof UICommandStatusActionTyp>

// Link previews
export const UnfurlType = protocolEnum('generic', 'youtube', 'giphy', 'maps')
export type UnfurlType = EnumNumber<typeof UnfurlType>
export const UnfurlMode = protocolEnum('always', 'never', 'whitelisted')
export type UnfurlMode = EnumNumber<typeof UnfurlMode>
/**
 * Agrees with `UnfurlMode` on `always` and `never`, at 0 and 1, then parts from it: place 2 is
 * `accept` here and `whitelisted` there. An answer to the prompt must be translated before it is
 * used as a mode.
 */
export const UnfurlPromptAction = protocolEnum('always', 'never', 'accept', 'notnow', 'onetime')
export type UnfurlPromptAction = EnumNumber<typeof UnfurlPromptAction>

// Coin flips
export const UICoinFlipPhase = protocolEnum('commitment', 'reveals', 'complete', 'error')
export type UICoinFlipPhase = EnumNumber<typeof UICoinFlipPhase>
export const UICoinFlipResultTyp = protocolEnum('number', 'shuffle', 'deck', 'hands', 'coin')
export type UICoinFlipResultTyp = EnumNumber<typeof UICoinFlipResultTyp>
/**
 * Place 0 is `generic`, an error like the rest, so a falsy value doesn't mean that the flip went
 * well. `UICoinFlipPhase` has the `error` member for telling that.
 */
export const UICoinFlipErrorTyp = protocolEnum(
  'generic',
  'absentee',
  'timeout',
  'aborted',
  'dupreg',
  'dupcommitcomplete',
  'dupreveal',
  'commitmismatch'
)
export type UICoinFlipErrorTyp = EnumNumber<typeof UICoinFlipErrorTyp>

// Text decorations, mentions and participants
export const UITextDecorationTyp = protocolEnum(
  'payment',
  'atmention',
  'channelnamemention',
  'maybemention',
  'link',
  'mailto',
  'znfspath',
  'emoji'
)
export type UITextDecorationTyp = EnumNumber<typeof UITextDecorationTyp>
/**
 * `unknown`, at 0, and `nothing`, at 3, are different outcomes. Treating them alike would lose the
 * difference between an undecided mention and one that names neither a user nor a team.
 */
export const UIMaybeMentionStatus = protocolEnum('unknown', 'user', 'team', 'nothing')
export type UIMaybeMentionStatus = EnumNumber<typeof UIMaybeMentionStatus>
export const UIParticipantType = protocolEnum('none', 'user', 'phoneno', 'email')
export type UIParticipantType = EnumNumber<typeof UIParticipantType>

// Emoji
export const EmojiLoadSourceTyp = protocolEnum('httpsrv', 'str')
export type EmojiLoadSourceTyp = EnumNumber<typeof EmojiLoadSourceTyp>
export const EmojiRemoteSourceTyp = protocolEnum('message', 'stockalias')
export type EmojiRemoteSourceTyp = EnumNumber<typeof EmojiRemoteSourceTyp>

// Location and outside services
export const UIWatchPositionPerm = protocolEnum('base', 'always')
export type UIWatchPositionPerm = EnumNumber<typeof UIWatchPositionPerm>
/**
 * `giphy` is at 1 here and at 2 in `UnfurlType`, so a preview's type can't be used to pick a key.
 */
export const ExternalAPIKeyTyp = protocolEnum('googlemaps', 'giphy')
export type ExternalAPIKeyTyp = EnumNumber<typeof ExternalAPIKeyTyp>
