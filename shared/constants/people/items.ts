import {e164ToDisplay} from '@/util/phone-numbers'
import type {HomeScreenItem, HomeScreenNotice, HomeScreenTodo} from '../protocol/calls/people'
import {
  HomeScreenItemType,
  HomeScreenPeopleNotificationType,
  HomeScreenTodoType,
} from '../protocol/zarnith1/enums'
import type {PeopleFeedItem, TodoItem, TodoType} from './state'
import {todoWordings} from './todos'

/**
 * Gives only the fields that depend on the address or number. An empty object leaves the fixed
 * wording as it is.
 */
const subjectOf = (type: TodoType, todo: HomeScreenTodo, {dataExt}: HomeScreenItem): Partial<TodoItem> => {
  const {legacyEmailVisibility = '', verifyAllEmail = '', verifyAllPhoneNumber = ''} = todo
  switch (type) {
    case 'legacyEmailVisibility':
      return {
        instructions: `Allow friends to find you using *${legacyEmailVisibility}*?`,
        metadata: {email: legacyEmailVisibility, lastVerifyEmailDate: 0, type: 'email'},
      }
    case 'verifyAllEmail': {
      // Any missing link in the chain ends in 0, which stands for never.
      const lastVerifyEmailDate = dataExt?.todo?.verifyAllEmail?.lastVerifyEmailDate ?? 0
      return {
        instructions: `Your email address *${verifyAllEmail}* is unverified.`,
        metadata: {email: verifyAllEmail, lastVerifyEmailDate, type: 'email'},
      }
    }
    case 'verifyAllPhoneNumber':
      return {
        instructions: `Your number *${e164ToDisplay(verifyAllPhoneNumber)}* is unverified.`,
        metadata: {phone: verifyAllPhoneNumber, type: 'phone'},
      }
    default:
      return {}
  }
}

const toNotice = (notice: HomeScreenNotice, badged: boolean): PeopleFeedItem[] => {
  const {contact, contactMulti, followed, followedMulti} = notice
  const kind = HomeScreenPeopleNotificationType[notice.t]
  const isFollow = kind === 'followed' || kind === 'followedMulti'
  // Follows are reshaped to the fields of a contact, so the code below handles both alike. A
  // single follower or contact wins over the list.
  const people = isFollow
    ? (followed ? [followed] : (followedMulti?.followers ?? [])).map(({followTime, user}) => ({
        description: '',
        resolveTime: followTime,
        username: user.username,
      }))
    : contact
      ? [contact]
      : (contactMulti?.contacts ?? [])
  // An unknown type has no name in the enum. Without the length check, `Math.max` of no times
  // would give -Infinity.
  if (!kind || !people.length) return []
  return [
    {
      badged,
      newFollows: people.map(({description, username}) => ({contactDescription: description, username})),
      notificationTime: Math.max(...people.map(({resolveTime}) => resolveTime)),
      numAdditional: (isFollow ? followedMulti : contactMulti)?.numOthers ?? 0,
      type: isFollow ? 'follow' : 'contact',
    },
  ]
}

/** One item of the feed; none for what this client doesn't know, or what names nobody. */
export const rpcItemToPeopleItems = (item: HomeScreenItem): PeopleFeedItem[] => {
  const {badged, data} = item
  if (data.t === HomeScreenItemType.todo) {
    const todo = data.todo ?? {}
    // Both a missing type and a number the enum doesn't know end as 'none'.
    const todoType = HomeScreenTodoType[todo.t ?? HomeScreenTodoType.none] ?? 'none'
    // The order of the spreads matters: the instructions from `subjectOf` must replace the empty
    // ones of the wording.
    return [{...todoWordings[todoType], ...subjectOf(todoType, todo, item), badged, todoType, type: 'todo'}]
  }
  if (data.t === HomeScreenItemType.people && data.people) return toNotice(data.people, badged)
  if (data.t === HomeScreenItemType.announcement && data.announcement)
    return [{...data.announcement, badged, type: 'announcement'}]
  return []
}
