import type {Handlers} from './handlers'
import type {World} from './world'

export const pushBadges = (world: World) => {
  if (!world.username) return
  world.push('zarnith.1.NotifyBadges.badgeState', {
    badgeState: {
      bigTeamBadgeCount: 0,
      homeTodoItems: 0,
      inboxVers: 0,
      resetState: {active: false, endTime: 0},
      smallTeamBadgeCount: 0,
      unverifiedEmails: 0,
      unverifiedPhones: 0,
    },
  })
}

const registered = () => undefined

export const notifications: Handlers = {
  'zarnith.1.delegateUiCtl.registerChatUI': registered,
  'zarnith.1.delegateUiCtl.registerHomeUI': registered,
  'zarnith.1.delegateUiCtl.registerIdentify3UI': registered,
  'zarnith.1.delegateUiCtl.registerLogUI': registered,
  'zarnith.1.delegateUiCtl.registerRekeyUI': registered,
  'zarnith.1.delegateUiCtl.registerSecretUI': registered,
  'zarnith.1.notifyCtl.setNotifications': (_params, world) => pushBadges(world),
}
