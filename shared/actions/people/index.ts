import {
  createBadgeAppForWotNotifications,
  createGetPeopleData,
  createMarkViewed,
  createPeopleDataProcessed,
  createSetResentEmail,
} from '@/constants/actions/people'
import {createShowUserProfile} from '@/constants/actions/profile'
import {createCancelTeamBuilding} from '@/constants/actions/team-building'
import {rpcItemToPeopleItems} from '@/constants/people/items'
import {defaultNumFollowSuggestions, getPeopleDataWaitingKey} from '@/constants/people/state'
import {
  delegateUiCtlRegisterHomeUIRpcPromise,
  HomeScreenTodoType,
  homeHomeDismissAnnouncementRpcPromise,
  homeHomeGetScreenRpcPromise,
  homeHomeMarkViewedRpcPromise,
  homeHomeSkipTodoTypeRpcPromise,
  wotDismissWotNotificationsRpcPromise,
} from '@/constants/protocol/zarnith1'
import logger from '@/engine/logger'
import {getTab} from '@/router-v2/navigation'
import {latestOnly} from '@/util/latest-only'
import {listenAction} from '@/util/listener'
import {commonListenActions, filterForNs} from '../team-building'
import {listenToWish} from '../wishes'

const reload = (markViewed = false) =>
  createGetPeopleData({markViewed, numFollowSuggestionsWanted: defaultNumFollowSuggestions})

export const initPeople = () => {
  // Shared by all loads, so that an answer which has been overtaken by a newer load does not
  // replace the newer lists.
  const latest = latestOnly()
  listenAction('people:getPeopleData', (_state, {payload}, api) =>
    latest(api, async () => {
      // The screen finds a failure under the waiting key.
      const screen = await homeHomeGetScreenRpcPromise(payload, getPeopleDataWaitingKey).catch(
        () => undefined
      )
      // After a failure the lists stay as they were, instead of being emptied.
      if (!screen) return
      const items = (screen.items ?? []).flatMap(rpcItemToPeopleItems)
      const newItems = items.filter(({badged, type}) => badged || type === 'todo')
      return createPeopleDataProcessed({
        followSuggestions: screen.followSuggestions ?? [],
        newItems,
        oldItems: items.filter(item => !newItems.includes(item)),
      })
    })
  )
  listenAction('engine-gen:zarnith1HomeUIHomeUIRefresh', () => reload())
  listenAction('engine-gen:connected', () =>
    delegateUiCtlRegisterHomeUIRpcPromise().catch(error =>
      logger.warn('Error in registering home UI:', error)
    )
  )

  listenAction('route-tree:onNavChanged', (_state, {payload: {next, prev}}) => {
    const tab = getTab(next)
    // A change of accounts leaves none, and the next user has yet to see the news.
    const hasLeft = prev && getTab(prev) === 'tabs.peopleTab' && tab && tab !== 'tabs.peopleTab'
    // Unless the tab has been left for another one, this value is falsy and no action follows.
    return hasLeft && createMarkViewed()
  })
  listenAction('people:markViewed', () =>
    homeHomeMarkViewedRpcPromise().catch(error => logger.warn('Error calling homeMarkViewed', error))
  )

  listenToWish('people:skipTodo', async (_state, {payload: {type}}) => {
    await homeHomeSkipTodoTypeRpcPromise({t: HomeScreenTodoType[type]})
    return reload()
  })
  listenToWish('people:dismissAnnouncement', async (_state, {payload: {id}}) => {
    await homeHomeDismissAnnouncementRpcPromise({i: id})
    return reload(true)
  })
  // The settings send such links, too, and say so themselves.
  listenAction(
    'settings:sentVerificationEmail',
    (_state, {payload}) => getTab() === 'tabs.peopleTab' && createSetResentEmail(payload)
  )

  // When the badge state has no such updates, an empty map is sent on, which tells the store that
  // there are none.
  listenAction('notifications:receivedBadgeState', (_state, {payload: {badgeState}}) =>
    createBadgeAppForWotNotifications({updates: new Map(Object.entries(badgeState.wotUpdates ?? {}))})
  )
  listenToWish('people:dismissWotNotifications', (_state, {payload}) =>
    wotDismissWotNotificationsRpcPromise(payload)
  )

  commonListenActions('people')
  listenAction(
    'team-building:addUsersToTeamSoFar',
    filterForNs('people', (_state, {payload}) => {
      // A profile shows one person, so the first of the chosen users is taken and the search is
      // closed. Someone without a Zarnith name is shown under the id.
      const [user] = payload.users
      if (!user) return
      const username = user.serviceMap.zarnith || user.id
      return [createCancelTeamBuilding({namespace: 'people'}), createShowUserProfile({username})]
    })
  )
}
