/*
 * Tells the service which kinds of notices to send, and turns some of them into actions for the
 * store. The choice is sent at each connection. A badge state takes two steps: the notice becomes
 * an action of the client, and a listener for that action works out the counts. Failed audits are
 * shown as global errors.
 */
import {createGlobalError} from '@/constants/actions/config'
import {createReceivedBadgeState, createSetBadgeCounts} from '@/constants/actions/notifications'
import {badgeStateToBadgeCounts} from '@/constants/notifications'
import {notifyCtlSetNotificationsRpcPromise} from '@/constants/protocol/zarnith1'
import logger from '@/engine/logger'
import {listenAction} from '@/util/listener'

/** The kinds of notices that the client reads. */
const channels = {
  allowChatNotifySkips: true,
  app: true,
  audit: true,
  badges: true,
  chat: true,
  chatattachments: true,
  chatdev: false,
  chatemoji: false,
  chatemojicross: false,
  chatznfsedits: false,
  deviceclone: false,
  ephemeral: false,
  favorites: false,
  featuredBots: true,
  keyfamily: false,
  paperkeys: false,
  pgp: true,
  reachability: true,
  runtimestats: true,
  service: true,
  session: true,
  tarnwrap: true,
  team: true,
  teambot: false,
  tracking: true,
  users: true,
  wallet: true,
  znfs: true,
  znfsdesktop: false,
  znfslegacy: false,
  znfsrequest: false,
  znfssubscription: true,
}

const report = (text: string) => createGlobalError({globalError: new Error(text)})

export const initNotifications = () => {
  listenAction('notifications:receivedBadgeState', (state, {payload}) =>
    createSetBadgeCounts({counts: badgeStateToBadgeCounts(state, payload.badgeState)})
  )
  listenAction('engine-gen:zarnith1NotifyAuditRootAuditError', (_state, {payload: {params}}) =>
    report(`Zarnith is buggy, please report this: ${params.message}`)
  )
  listenAction('engine-gen:zarnith1NotifyAuditBoxAuditError', (_state, {payload: {params}}) =>
    report(
      `Zarnith had a problem loading a team, please report this with \`zarnith log send\`: ${params.message}`
    )
  )
  // A failure is only logged. The client goes on without having changed its choice of notices, and
  // the next connection brings another try.
  listenAction('engine-gen:connected', async () => {
    try {
      await notifyCtlSetNotificationsRpcPromise({channels})
    } catch (error) {
      logger.warn('error in toggling notifications: ', error)
    }
  })
  // The detour through an action of its own lets other listeners use the same badge state; the
  // People tab, for example, reads its updates from it.
  listenAction('engine-gen:zarnith1NotifyBadgesBadgeState', (_state, {payload: {params}}) =>
    createReceivedBadgeState(params)
  )
}
