import {createNavigateAppend} from '@/constants/actions/route-tree'
import {wantsPushPrompt} from '@/constants/push'
import logger from '@/engine/logger'
import {areModalsReady} from '@/router-v2/navigation'
import {listenAction} from '@/util/listener'

/** The screen that opens by itself soon after the start. */
export const initStartUpScreens = () => {
  // What is known before the screens are there opens with the first of them.
  listenAction('push:showPermissionsPrompt', (state, {payload}) => {
    if (!payload.show || !wantsPushPrompt(state) || !areModalsReady()) return
    logger.info('[ShowMonsterPushPrompt] Entered through the late permissions checker scenario')
    return createNavigateAppend({path: ['settingsPushPrompt']})
  })
}
