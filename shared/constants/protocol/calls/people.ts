/*
 * Types the calls and the one push behind the home screen. `homeGetScreen` gives the items and
 * follow suggestions, and `homeUIRefresh` carries no data, so the screen has to be fetched again
 * to see what changed. An announcement is dismissed by its number, while a to-do is skipped by its
 * type.
 */
import type {Call, Incoming} from '../wire'
import type {
  AppLinkType,
  HomeScreenItemType,
  HomeScreenPeopleNotificationType,
  HomeScreenTodoType,
} from '../zarnith1'
import type {List} from './chat-records'

export interface HomeScreenTodo {
  legacyEmailVisibility?: string
  t?: HomeScreenTodoType
  verifyAllEmail?: string
  verifyAllPhoneNumber?: string
}

interface Followed {
  followTime: number
  user: {username: string}
}

interface Joined {
  description: string
  resolveTime: number
  username: string
}

/**
 * The other fields are alternatives, and `t` tells which to read. In the multi forms the list
 * itself may be missing.
 */
export interface HomeScreenNotice {
  contact?: Joined
  contactMulti?: {contacts?: List<Joined>; numOthers: number}
  followed?: Followed
  followedMulti?: {followers?: List<Followed>; numOthers: number}
  t: HomeScreenPeopleNotificationType
}

export interface HomeScreenAnnouncement {
  appLink?: AppLinkType
  confirmLabel?: string
  dismissable: boolean
  iconUrl: string
  /**
   * `homeDismissAnnouncement` takes this number as `i`.
   */
  id: number
  text: string
  url?: string
}

export interface HomeScreenItem {
  badged: boolean
  /** `t` tells which of the three is there. */
  data: {
    announcement?: HomeScreenAnnouncement
    people?: HomeScreenNotice
    t: HomeScreenItemType
    todo?: HomeScreenTodo
  }
  /**
   * Repeats the tags of `data` and adds to it. `verifyAllEmail` is a string there but a record
   * here, so the two can't simply be merged.
   */
  dataExt?: {
    t: HomeScreenItemType
    todo?: {t: HomeScreenTodoType; verifyAllEmail?: {lastVerifyEmailDate: number}}
  }
}

export interface PeopleCalls {
  'zarnith.1.home.homeDismissAnnouncement': Call<{i: number}>
  'zarnith.1.home.homeGetScreen': Call<
    {markViewed: boolean; numFollowSuggestionsWanted: number},
    {followSuggestions?: List<{fullName?: string; username: string}>; items?: List<HomeScreenItem>}
  >
  'zarnith.1.home.homeMarkViewed': Call
  'zarnith.1.home.homeSkipTodoType': Call<{t: HomeScreenTodoType}>
  'zarnith.1.wot.dismissWotNotifications': Call<{vouchee: string; voucher: string}>
}

export interface PeopleIncoming {
  'zarnith.1.homeUI.homeUIRefresh': Incoming
}
