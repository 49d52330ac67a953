import type {Method} from './protocol/wire'
import {StatusCode} from './protocol/zarnith1/status-code'

/**
 * What a lost connection cuts off, the engine asks for once more, since the service may or may not have heard of it.
 * Not these: made twice they would do something twice, or be refused because of the first time.
 */
export const madeOnce: ReadonlySet<string> = new Set<Method>([
  'chat.1.local.addBotMember',
  'chat.1.local.addEmojiAlias',
  'chat.1.local.addEmojis',
  'chat.1.local.forwardMessageNonblock',
  'chat.1.local.newConversationLocal',
  'chat.1.local.pinMessage',
  // A second time would take what is new.
  'chat.1.local.postDeleteHistoryByAge',
  'chat.1.local.postFileAttachmentLocalNonblock',
  'chat.1.local.postHeadline',
  'chat.1.local.postHeadlineNonblock',
  'chat.1.local.postMetadata',
  'chat.1.local.postReactionNonblock',
  'chat.1.local.postTextNonblock',
  'zarnith.1.SimpleFS.simpleFSClearConflictState',
  'zarnith.1.SimpleFS.simpleFSCopyRecursive',
  'zarnith.1.SimpleFS.simpleFSMove',
  'zarnith.1.SimpleFS.simpleFSOpen',
  // How an operation has ended, and what it has found, is told only once.
  'zarnith.1.SimpleFS.simpleFSReadList',
  'zarnith.1.SimpleFS.simpleFSStartDownload',
  'zarnith.1.SimpleFS.simpleFSStartUpload',
  'zarnith.1.SimpleFS.simpleFSWait',
  'zarnith.1.account.emailChange',
  'zarnith.1.account.enterResetPipeline',
  'zarnith.1.apiserver.post',
  'zarnith.1.config.toggleRuntimeStats',
  'zarnith.1.ctl.stop',
  'zarnith.1.device.deviceAdd',
  'zarnith.1.emails.addEmail',
  'zarnith.1.git.createPersonalRepo',
  'zarnith.1.git.createTeamRepo',
  'zarnith.1.login.accountDelete',
  'zarnith.1.login.deprovision',
  'zarnith.1.login.login',
  'zarnith.1.login.logout',
  'zarnith.1.login.paperKey',
  'zarnith.1.login.recoverPassphrase',
  'zarnith.1.pgp.pgpKeyGenDefault',
  'zarnith.1.prove.startProof',
  'zarnith.1.signup.signup',
  'zarnith.1.teams.teamAcceptInviteOrRequestAccess',
  'zarnith.1.teams.teamAddEmailsBulk',
  'zarnith.1.teams.teamAddMember',
  'zarnith.1.teams.teamAddMembersMultiRole',
  'zarnith.1.teams.teamCreate',
  'zarnith.1.teams.teamCreateFancy',
  'zarnith.1.teams.teamCreateTessilInvitelinkWithDuration',
  'zarnith.1.teams.teamCreateTessilTokenV2',
])

/** What these act on is gone once they have worked. If a second try doesn't find it, the first one has. */
export const doneOnceGone: ReadonlySet<string> = new Set<Method>([
  'chat.1.local.CancelPost',
  'chat.1.local.RetryPost',
  'chat.1.local.addTeamMemberAfterReset',
  'chat.1.local.deleteConversationLocal',
  'chat.1.local.postDeleteNonblock',
  'chat.1.local.removeBotMember',
  'chat.1.local.removeEmoji',
  'stellar.1.local.deleteWalletAccountLocal',
  'zarnith.1.account.cancelReset',
  'zarnith.1.emails.deleteEmail',
  'zarnith.1.git.deletePersonalRepo',
  'zarnith.1.git.deleteTeamRepo',
  'zarnith.1.phoneNumbers.deletePhoneNumber',
  'zarnith.1.phoneNumbers.verifyPhoneNumber',
  'zarnith.1.revoke.revokeDevice',
  'zarnith.1.revoke.revokeKey',
  'zarnith.1.revoke.revokeSigs',
  'zarnith.1.teams.teamDelete',
  'zarnith.1.teams.teamIgnoreRequest',
  'zarnith.1.teams.teamLeave',
  'zarnith.1.teams.teamReAddMemberAfterReset',
  'zarnith.1.teams.teamRemoveMember',
  'zarnith.1.teams.teamRename',
])

const notFound: ReadonlyArray<number> = [
  StatusCode.scnotfound,
  StatusCode.scphonenumberalreadyverified,
  StatusCode.scphonenumberunknown,
  StatusCode.scteamnotfound,
]

export const meansGone = (code: number) => notFound.includes(code)
