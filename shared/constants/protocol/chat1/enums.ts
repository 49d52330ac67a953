import {protocolEnum} from '../protocol-enum'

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
export const MessageUnboxedState = protocolEnum(
  null,
  'valid',
  'error',
  'outbox',
  'placeholder',
  'journeycard'
)
export const MessageUnboxedErrorType = protocolEnum(
  'misc',
  'badversionCritical',
  'badversion',
  'identify',
  'ephemeral',
  'pairwiseMissing'
)
export const MessageBoxedVersion = protocolEnum('vnone', 'v1', 'v2', 'v3', 'v4')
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
export const ChannelMention = protocolEnum('none', 'all', 'here')
export const TextPaymentResultTyp = protocolEnum('sent', 'error')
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
export const NotificationKind = protocolEnum('generic', 'atmention')

// Pending messages (outbox)
export const OutboxStateType = protocolEnum('sending', 'error')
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

// Attachments and previews
export const AssetMetadataType = protocolEnum('none', 'image', 'video')
export const AssetTag = protocolEnum('primary')
export const PreviewLocationTyp = protocolEnum('url', 'file', 'bytes')
export const GalleryItemTyp = protocolEnum('media', 'link', 'doc')

// Conversations
export const ConversationStatus = protocolEnum(
  'unfiled',
  'favorite',
  'ignored',
  'blocked',
  'muted',
  'reported'
)
export const ConversationMemberStatus = protocolEnum(
  'active',
  'removed',
  'left',
  'preview',
  'reset',
  'neverJoined'
)
export const ConversationMembersType = protocolEnum('znfs', 'team', 'impteamnative', 'impteamupgrade')
export const ConversationExistence = protocolEnum('active', 'archived', 'deleted', 'abandoned')
export const ConversationErrorType = protocolEnum(
  'permanent',
  'missinginfo',
  'selfrekeyneeded',
  'otherrekeyneeded',
  'identify',
  'transient',
  'none'
)
export const TeamType = protocolEnum('none', 'simple', 'complex')
export const TopicType = protocolEnum('none', 'chat', 'dev', 'znfsfileedit', 'emoji', 'emojicross')
export const LastActiveStatus = protocolEnum('none', 'active', 'recentlyActive')
export const GlobalAppNotificationSetting = protocolEnum(
  'newmessages',
  'plaintextmobile',
  'plaintextdesktop',
  'defaultsoundmobile',
  'disabletyping'
)

// Inbox and synchronisation
export const InboxResType = protocolEnum('versionhit', 'full')
export const InboxLayoutReselectMode = protocolEnum('default', 'force')
export const InboxParticipantsMode = protocolEnum('all', 'skipTeams')
export const UIInboxBigTeamRowTyp = protocolEnum(null, 'label', 'channel')
export const SyncInboxResType = protocolEnum('current', 'incremental', 'clear')
export const SyncAllNotificationType = protocolEnum('state', 'incremental')
export const SyncAllProtVers = protocolEnum('v0', 'v1')
export const StaleUpdateType = protocolEnum('clear', 'newactivity')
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
export const ChatActivitySource = protocolEnum('local', 'remote')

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
export const GetThreadNonblockCbMode = protocolEnum('full', 'incremental')
export const GetThreadNonblockPgMode = protocolEnum('default', 'server')
export const MessageIDControlMode = protocolEnum('oldermessages', 'newermessages', 'centered', 'unreadline')
export const UIChatThreadStatusTyp = protocolEnum('none', 'server', 'validating', 'validated')

// Search
export const ReIndexingMode = protocolEnum('none', 'presearchSync', 'postsearchSync')

// Retention
export const RetentionPolicyType = protocolEnum('none', 'retain', 'expire', 'inherit', 'ephemeral')

// Commands and bots
export const ConversationBuiltinCommandTyp = protocolEnum(
  'none',
  'adhoc',
  'smallteam',
  'bigteam',
  'bigteamgeneral'
)
export const ConversationCommandGroupsTyp = protocolEnum('builtin', 'custom', 'none')
export const BotCommandsAdvertisementTyp = protocolEnum('public', 'tlfidMembers', 'tlfidConvs', 'conv')
export const BotInfoResponseTyp = protocolEnum('uptodate', 'info')
export const UIBotCommandsUpdateStatusTyp = protocolEnum('uptodate', 'updating', 'failed', 'blank')
export const UICommandStatusDisplayTyp = protocolEnum('status', 'warning', 'error')
export const UICommandStatusActionTyp = protocolEnum('appsettings')

// Link previews
export const UnfurlType = protocolEnum('generic', 'youtube', 'giphy', 'maps')
export const UnfurlMode = protocolEnum('always', 'never', 'whitelisted')
export const UnfurlPromptAction = protocolEnum('always', 'never', 'accept', 'notnow', 'onetime')

// Coin flips
export const UICoinFlipPhase = protocolEnum('commitment', 'reveals', 'complete', 'error')
export const UICoinFlipResultTyp = protocolEnum('number', 'shuffle', 'deck', 'hands', 'coin')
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
export const UIMaybeMentionStatus = protocolEnum('unknown', 'user', 'team', 'nothing')
export const UIParticipantType = protocolEnum('none', 'user', 'phoneno', 'email')

// Emoji
export const EmojiLoadSourceTyp = protocolEnum('httpsrv', 'str')
export const EmojiRemoteSourceTyp = protocolEnum('message', 'stockalias')

// Location and outside services
export const UIWatchPositionPerm = protocolEnum('base', 'always')
export const ExternalAPIKeyTyp = protocolEnum('googlemaps', 'giphy')
