/*
 * Connects what the service pushes to the store: each listener takes the params of one notice and
 * answers with actions, or hands them to a helper that does. The start of an inbox sync raises a
 * waiting count, which is cleared whole when the user or the connection goes. Notices on messages,
 * conversations and typing are registered by their own modules from here.
 */
import {createBadgesUpdated} from '@/constants/actions/chat'
import {createUpdateBrokenState} from '@/constants/actions/users'
import {createClearWaiting, createIncrementWaiting} from '@/constants/actions/waiting'
import {waitingKeyInboxSyncStarted} from '@/constants/chat'
import {listenAction} from '@/util/listener'
import {onNewChatActivity} from './activity'
import {initConversationNotices} from './conversation-notices'
import {initInputNotices} from './input-notices'
import {initMessageNotices} from './message-notices'
import {onChatInboxSynced, onChatThreadStale} from './staleness'

/** What the service tells by itself. */
export const initNotices = () => {
  // The state goes along because the activity is judged against what the store holds.
  listenAction('engine-gen:chat1NotifyChatNewChatActivity', (state, {payload: {params}}) =>
    onNewChatActivity(state, params.activity)
  )
  listenAction('engine-gen:chat1NotifyChatChatThreadsStale', (_state, {payload: {params}}) =>
    onChatThreadStale(params)
  )
  // Starts add up, so two without an end between them make 2. Taking away one at the end would
  // leave the sync running.
  listenAction('engine-gen:chat1NotifyChatChatInboxSyncStarted', () =>
    createIncrementWaiting({key: waitingKeyInboxSyncStarted})
  )
  listenAction('engine-gen:chat1NotifyChatChatInboxSynced', (state, {payload: {params}}) =>
    onChatInboxSynced(state, params.syncRes)
  )
  // Nobody tells of the end of a sync whose user has left, or that a lost connection has cut off.
  listenAction(['common:resetStore', 'engine-gen:disconnected'], () =>
    createClearWaiting({key: waitingKeyInboxSyncStarted})
  )
  listenAction('notifications:receivedBadgeState', (_state, {payload: {badgeState}}) =>
    createBadgesUpdated({
      bigTeamBadgeCount: badgeState.bigTeamBadgeCount,
      conversations: badgeState.conversations ?? [],
      smallTeamBadgeCount: badgeState.smallTeamBadgeCount,
    })
  )
  // Every name in CanonicalName lands in one of the two lists. With 'bob,carol' and a break for
  // carol, carol is newly broken and bob newly fixed. If the list of breaks is null, the set is
  // empty and all of them count as fixed.
  listenAction('engine-gen:chat1NotifyChatChatIdentifyUpdate', (_state, {payload: {params}}) => {
    const {CanonicalName, breaks} = params.update
    const broken = new Set(breaks.breaks?.map(({user}) => user.username))
    const users = CanonicalName.split(',')
    return createUpdateBrokenState({
      newlyBroken: users.filter(user => broken.has(user)),
      newlyFixed: users.filter(user => !broken.has(user)),
    })
  })
  initMessageNotices()
  initConversationNotices()
  initInputNotices()
}
