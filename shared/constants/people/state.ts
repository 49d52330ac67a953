import type {IconType} from '@/common-adapters/icon/catalogue'
import type {HomeScreenAnnouncement} from '../protocol/calls/people'
import type {EnumName} from '../protocol/protocol-enum'
import type {HomeScreenTodoType, WotStatusType} from '../protocol/zarnith1/enums'

export const getPeopleDataWaitingKey = 'getPeopleData'
export const defaultNumFollowSuggestions = 10

export type TodoType = EnumName<typeof HomeScreenTodoType>

export interface TodoItem {
  badged: boolean
  confirmLabel: string
  icon: IconType
  /** In markdown. */
  instructions: string
  /** What it is about. The date is in seconds, and 0 for never. */
  metadata?: {email: string; lastVerifyEmailDate: number; type: 'email'} | {phone: string; type: 'phone'}
  todoType: TodoType
  type: 'todo'
}

export interface FollowedNotification {
  /** How the user knows a contact. */
  contactDescription: string
  username: string
}

/** People have followed the user, or contacts have joined. */
export interface FollowedNotificationItem {
  badged: boolean
  newFollows: ReadonlyArray<FollowedNotification>
  notificationTime: number
  /** How many more there are than it names. */
  numAdditional: number
  type: 'contact' | 'follow'
}

export interface AnnouncementItem extends HomeScreenAnnouncement {
  badged: boolean
  type: 'announcement'
}

export type PeopleFeedItem = AnnouncementItem | FollowedNotificationItem | TodoItem

export interface FollowSuggestion {
  fullName?: string
  username: string
}

export interface WotUpdate {
  status: WotStatusType
  vouchee: string
  voucher: string
}

export interface Feed {
  followSuggestions: ReadonlyArray<FollowSuggestion>
  /** The todos, and what the user hasn't seen. */
  newItems: ReadonlyArray<PeopleFeedItem>
  oldItems: ReadonlyArray<PeopleFeedItem>
}
