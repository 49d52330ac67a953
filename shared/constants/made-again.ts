import type {Method} from './protocol/wire'

/**
 * Calls that come to the same when they are made twice. The engine makes them once more when a lost connection cuts
 * them off, since the service may or may not have carried them out.
 */
export const madeAgain: ReadonlySet<string> = new Set<Method>([
  'chat.1.local.SetConversationStatusLocal',
  'chat.1.local.bulkAddToConv',
  'chat.1.local.bulkAddToManyConvs',
  'chat.1.local.joinConversationByIDLocal',
  'chat.1.local.leaveConversationLocal',
  'chat.1.local.postEditNonblock',
  'chat.1.local.putReacjiSkinTone',
  'chat.1.local.removeFromConversationLocal',
  'chat.1.local.saveUnfurlSettings',
  'chat.1.local.setAppNotificationSettingsLocal',
  'chat.1.local.setBotMemberSettings',
  'chat.1.local.setConvMinWriterRoleLocal',
  'chat.1.local.setConvRetentionLocal',
  'chat.1.local.setDefaultTeamChannelsLocal',
  'chat.1.local.setGlobalAppNotificationSettingsLocal',
  'chat.1.local.setTeamRetentionLocal',
  'chat.1.local.setWelcomeMessage',
  'chat.1.local.toggleEmojiAnimations',
  'chat.1.local.userEmojis',
  'zarnith.1.SimpleFS.simpleFSSetFolderSyncConfig',
  'zarnith.1.SimpleFS.simpleFSSetNotificationThreshold',
  'zarnith.1.SimpleFS.simpleFSSetSyncOnCellular',
  'zarnith.1.account.setLockdownMode',
  'zarnith.1.account.userSetContactSettings',
  'zarnith.1.config.guiSetValue',
  // A second copy of a report does no harm, and the user would send one.
  'zarnith.1.config.logSend',
  'zarnith.1.config.setProxyData',
  'zarnith.1.config.setRememberPassphrase',
  'zarnith.1.emails.setPrimaryEmail',
  'zarnith.1.emails.setVisibilityEmail',
  'zarnith.1.favorite.favoriteIgnore',
  'zarnith.1.git.setTeamRepoSettings',
  'zarnith.1.home.homeDismissAnnouncement',
  'zarnith.1.home.homeGetScreen',
  'zarnith.1.home.homeSkipTodoType',
  'zarnith.1.identify3.identify3FollowUser',
  'zarnith.1.phoneNumbers.setVisibilityPhoneNumber',
  'zarnith.1.teams.setTarsDisabled',
  'zarnith.1.teams.setTeamMemberShowcase',
  'zarnith.1.teams.setTeamShowcase',
  'zarnith.1.teams.teamEditMembers',
  'zarnith.1.teams.teamSetSettings',
  'zarnith.1.teams.uploadTeamAvatar',
  'zarnith.1.user.profileEdit',
  'zarnith.1.user.setUserBlocks',
  'zarnith.1.user.uploadUserAvatar',
])

/** Deletions: what isn't found at the second try has gone at the first. */
export const goneAtSecond: ReadonlySet<string> = new Set<Method>([
  'chat.1.local.CancelPost',
  'chat.1.local.postDeleteNonblock',
])
