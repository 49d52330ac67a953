import type {RootState} from '@/reducers'
import {sum} from '@/util/lists'
import type {BadgeState} from './protocol/calls/notifications'
import type {Tab} from './tabs'

export type AppBadgeKey = 'outOfSpace' | 'znfsUploading'

export interface NotificationsState {
  /** What the app as a whole has to show. */
  keyState: Map<AppBadgeKey, boolean>
  /** What waits for the user in each area. */
  navBadges: Map<Tab, number>
}

export const badgeStateToBadgeCounts = ({config}: RootState, badges: BadgeState): Map<Tab, number> => {
  // This device is no news to its own user.
  const devices = new Set([...(badges.newDevices ?? []), ...(badges.revokedDevices ?? [])])
  devices.delete(config.deviceID)
  const teams = [badges.newTeams, badges.teamsWithResetUsers, badges.deletedTeams]
  return new Map<Tab, number>([
    ['tabs.peopleTab', badges.homeTodoItems + Object.keys(badges.wotUpdates ?? {}).length],
    ['tabs.devicesTab', devices.size],
    ['tabs.chatTab', badges.smallTeamBadgeCount + badges.bigTeamBadgeCount],
    ['tabs.walletsTab', sum((badges.unreadWalletAccounts ?? []).map(({numUnread}) => numUnread))],
    ['tabs.gitTab', badges.newGitRepoGlobalUniqueIDs?.length ?? 0],
    ['tabs.teamsTab', (badges.newTeamAccessRequestCount ?? 0) + sum(teams.map(list => list?.length ?? 0))],
    ['tabs.settingsTab', badges.unverifiedEmails + badges.unverifiedPhones],
  ])
}
