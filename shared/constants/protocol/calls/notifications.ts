/*
 * Types the messages that the service pushes about audit errors and badges; they expect no answer.
 * One `badgeState` message brings the counts and lists together.
 */
import type {Incoming} from '../wire'
import type {WotStatusType} from '../zarnith1'

/** What waits for the user's attention. */
export interface BadgeState {
  inboxVers: number
  bigTeamBadgeCount: number
  smallTeamBadgeCount: number
  /**
   * `convID` is an array of bytes, so `===` compares identity, not content: turn it into text
   * before using it as a key.
   */
  conversations?: Array<{convID: Uint8Array; badgeCount: number; unreadMessages: number}>
  homeTodoItems: number
  unverifiedEmails: number
  unverifiedPhones: number
  /** Device ids. */
  newDevices?: string[]
  revokedDevices?: string[]
  newGitRepoGlobalUniqueIDs?: string[]
  /**
   * Optional, unlike the counts above: default it to 0, or a sum becomes NaN.
   */
  newTeamAccessRequestCount?: number
  /** Team ids. */
  newTeams?: string[]
  deletedTeams?: Array<{deletedBy: string; teamName: string}>
  teamsWithResetUsers?: Array<{teamID: string; username: string}>
  /** `endTime` is in milliseconds since the epoch. */
  resetState: {active: boolean; endTime: number}
  unreadWalletAccounts?: Array<{accountID: string; numUnread: number}>
  wotUpdates?: {[key: string]: {status: WotStatusType; vouchee: string; voucher: string}}
}

export interface NotificationsIncoming {
  'zarnith.1.NotifyAudit.boxAuditError': Incoming<{message: string}>
  'zarnith.1.NotifyAudit.rootAuditError': Incoming<{message: string}>
  'zarnith.1.NotifyBadges.badgeState': Incoming<{badgeState: BadgeState}>
}
