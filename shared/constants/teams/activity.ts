import type {ConversationIDKey} from '../chat/ids'
import {LastActiveStatus} from '../protocol/chat1/enums'
import type {TeamID} from './ids'

export type ActivityLevel = 'active' | 'recently' | 'none'

/** How lively teams and channels are. Where nothing happens there is no entry. */
export interface ActivityLevels {
  channels: Map<ConversationIDKey, ActivityLevel>
  loaded: boolean
  teams: Map<TeamID, ActivityLevel>
}

const levels: Record<LastActiveStatus, ActivityLevel> = {
  [LastActiveStatus.active]: 'active',
  [LastActiveStatus.none]: 'none',
  [LastActiveStatus.recentlyActive]: 'recently',
}

export const lastActiveStatusToActivityLevel = (status: LastActiveStatus) => levels[status]

const fromLeastToMost: ActivityLevel[] = ['none', 'recently', 'active']

/** The livelier one comes first. */
export const compareActivityLevels = (a: ActivityLevel = 'none', b: ActivityLevel = 'none') =>
  fromLeastToMost.indexOf(b) - fromLeastToMost.indexOf(a)
