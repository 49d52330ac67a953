import {createNavigateAppend, createSwitchLoggedIn, createSwitchTab} from '@/constants/actions/route-tree'
import logger from '@/engine/logger'
import {listenAction} from '@/util/listener'

/** Screens that open by themselves because of how the app was started, or soon after. */
export const initStartUpScreens = () => {
  let phoneAppLinkHandled = false

  // The invitation by text message leads here: its reader has yet to say whose phone it is.
  listenAction('settings:loadedSettings', ({config}, {payload}) => {
    const hasNoPhone = payload.phones?.size === 0
    if (phoneAppLinkHandled || !hasNoPhone || !config.startupLink.endsWith('/phone-app')) return
    phoneAppLinkHandled = true
    return [createSwitchTab({tab: 'tabs.settingsTab'}), createNavigateAppend({path: ['settingsAddPhone']})]
  })

  listenAction('push:showPermissionsPrompt', async ({config, push}, {payload}, {delay, dispatch}) => {
    if (!payload.show || !config.loggedIn || push.justSignedUp || push.hasPermissions) return
    logger.info('[ShowMonsterPushPrompt] Entered through the late permissions checker scenario')
    dispatch(createSwitchLoggedIn({loggedIn: true}))
    await delay(100)
    return [createSwitchTab({tab: 'tabs.peopleTab'}), createNavigateAppend({path: ['settingsPushPrompt']})]
  })

  // Before the start-up details are there, the item waits for the first screen.
  listenAction(
    'config:androidShare',
    ({config}) => config.startupDetailsLoaded && createNavigateAppend({path: ['incomingShareNew']})
  )
}
