import {protocolEnum} from '../protocol-enum'

// The app and its processes
export const ClientType = protocolEnum('guiMain', 'znfs')
export const DbType = protocolEnum(
  'main',
  'chat',
  'fsBlockCache',
  'fsBlockCacheMeta',
  'fsSyncBlockCache',
  'fsSyncBlockCacheMeta'
)
export const LogLevel = protocolEnum('debug', 'info', 'warning', 'error')
export const MobileAppState = protocolEnum('foreground', 'background', 'inactive')
export const OnLoginStartupStatus = protocolEnum('unknown', 'disabled', 'enabled')
export const ProcessType = protocolEnum('main', 'znfs')
export const ProxyType = protocolEnum('noProxy', 'httpConnect', 'socks')
export const Reachable = protocolEnum('no', 'yes')
export const StatsSeverityLevel = protocolEnum('normal', 'warning', 'severe')
export const UpdateInfoStatus2 = protocolEnum('ok', 'suggested', 'critical')

// Accounts and devices
export const DeviceType = protocolEnum('desktop', 'mobile')
export const GPGMethod = protocolEnum('gpgImport', 'gpgSign')
export const IdentityVisibility = protocolEnum('private', 'public')
export const PassphraseState = protocolEnum('known', 'random')
export const PassphraseType = protocolEnum('none', 'paperKey', 'passPhrase')
export const ResetPromptResponse = protocolEnum('nothing', 'cancelReset', 'confirmReset')
export const ResetPromptType = protocolEnum('complete', 'enterResetPw')

// Teams and chat
export const ReacjiSkinTone = protocolEnum(
  'none',
  'skintone1',
  'skintone2',
  'skintone3',
  'skintone4',
  'skintone5'
)
export const TeamInviteCategory = protocolEnum(
  'unknown',
  'zarnith',
  'email',
  'phone',
  'sbs',
  'tessil',
  'invitelink'
)
export const TeamMemberStatus = protocolEnum('active', 'reset', 'deleted')
export const TeamMemberToRemoveType = protocolEnum('assertion', 'inviteid')
export const TeamRole = protocolEnum('none', 'reader', 'writer', 'admin', 'owner', 'bot', 'restrictedbot')
export const TeamTreeMembershipStatus = protocolEnum('ok', 'error')
export const TLFIdentifyBehavior = protocolEnum('chatGui', 'fsGui')
export const TLFVisibility = protocolEnum('private', 'public')

// Files
export const ConflictStateType = protocolEnum('normalview', 'manualresolvinglocalview')
export const DirentType = protocolEnum('file', 'dir', 'sym', 'exec')
export const FilesTabBadge = protocolEnum('none', 'awaitingUpload', 'uploading', 'uploadingStuck')
export const FolderSyncMode = protocolEnum('disabled', 'enabled', 'partial')
export const FolderType = protocolEnum('unknown', 'private', 'public', 'team')
export const FSNotificationType = protocolEnum('fileCreated', 'fileModified', 'fileDeleted', 'fileRenamed')
export const GUIViewType = protocolEnum('default', 'text', 'image', 'audio', 'video', 'pdf')
export const IncomingShareCompressPreference = protocolEnum('original', 'compressed')
export const IncomingShareType = protocolEnum('file', 'text', 'image', 'video')
export const ListFilter = protocolEnum('none', 'filterSystemHidden')
export const OpenFlags = protocolEnum(null, 'directory')
export const PathSubscriptionTopic = protocolEnum('children', 'stat')
export const PathType = protocolEnum('local', 'znfs')
export const PrefetchStatus = protocolEnum('notStarted', 'inProgress', 'complete')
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
export const ZnfsOnlineStatus = protocolEnum('offline', 'trying', 'online')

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
export const HomeScreenItemType = protocolEnum('todo', 'people', 'announcement')
export const HomeScreenPeopleNotificationType = protocolEnum(
  'followed',
  'followedMulti',
  'contact',
  'contactMulti'
)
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
export const Identify3ResultType = protocolEnum('ok', 'broken', 'needsUpgrade', 'canceled')
export const Identify3RowColor = protocolEnum('blue', 'red', 'black', 'green', 'gray', 'yellow', 'orange')
export const Identify3RowState = protocolEnum('checking', 'valid', 'error', 'warning', 'revoked')
/** 0 is no status; one between `ok` and `baseHardError` may still turn into `ok`. */
export const ProofStatus = protocolEnum('none', 'ok', 'pending', 'baseHardError')
export const UserBlockType = protocolEnum('chat', 'follow')
export const WotReactionType = protocolEnum('accept', 'reject')
export const WotStatusType = protocolEnum('none', 'proposed', 'accepted', 'rejected')

// Git and cryptographic operations
export const GitPushType = protocolEnum('default', 'createrepo')
export const GitRepoResultState = protocolEnum('ok', 'err')
export const TarnwrapOperationType = protocolEnum('encrypt', 'decrypt', 'sign', 'verify')
