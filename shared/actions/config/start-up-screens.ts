import {createNavigateAppend, createSwitchTab} from '@/constants/actions/route-tree'
import {isPhoneAppLink} from '@/constants/deeplinks'
import {wantsPushPrompt} from '@/constants/push'
import logger from '@/engine/logger'
import {areModalsReady} from '@/router-v2/navigation'
import {listenAction} from '@/util/listener'

/** Screens that open by themselves because of how the app was started, or soon after. */
export const initStartUpScreens = () => {
  let phoneAppLinkHandled = false

  // The invitation by text message leads here: its reader has yet to say whose phone it is.
  listenAction('settings:loadedSettings', ({config}, {payload}) => {
    const hasNoPhone = payload.phones?.size === 0
    if (phoneAppLinkHandled || !hasNoPhone || !isPhoneAppLink(config.startupLink)) return
    phoneAppLinkHandled = true
    return [createSwitchTab({tab: 'tabs.settingsTab'}), createNavigateAppend({path: ['settingsAddPhone']})]
  })

  // What is known before the screens are there opens with the first of them.
  listenAction('push:showPermissionsPrompt', (state, {payload}) => {
    if (!payload.show || !wantsPushPrompt(state) || !areModalsReady()) return
    logger.info('[ShowMonsterPushPrompt] Entered through the late permissions checker scenario')
    return createNavigateAppend({path: ['settingsPushPrompt']})
  })
}
