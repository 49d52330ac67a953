/*
 * Builds the calls for chat's link unfurling, static config and app-wide notification settings. No
 * setting is cached: a get sends a new request on each use, and a set leaves nothing behind here.
 */
import {oneShot} from '../stub'

export const localGetUnfurlSettingsRpcPromise = oneShot('chat.1.local.getUnfurlSettings')
export const localSaveUnfurlSettingsRpcPromise = oneShot('chat.1.local.saveUnfurlSettings')
export const localResolveUnfurlPromptRpcPromise = oneShot('chat.1.local.resolveUnfurlPrompt')

export const localGetStaticConfigRpcPromise = oneShot('chat.1.local.getStaticConfig')
export const localGetGlobalAppNotificationSettingsLocalRpcPromise = oneShot(
  'chat.1.local.getGlobalAppNotificationSettingsLocal'
)
export const localSetGlobalAppNotificationSettingsLocalRpcPromise = oneShot(
  'chat.1.local.setGlobalAppNotificationSettingsLocal'
)
