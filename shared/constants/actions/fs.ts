import type {FsSettings} from '@/constants/fs/settings'
import {action} from '@/util/action'

export const createLoadSettings = action('fs:loadSettings')
/** Without settings the load has failed. */
export const createSettingsLoaded = action('fs:settingsLoaded').withOptional<{settings: FsSettings}>()
export const createSetSpaceAvailableNotificationThreshold = action(
  'fs:setSpaceAvailableNotificationThreshold'
).with<{spaceAvailableNotificationThreshold: number}>()
export const createSetDebugLevel = action('fs:setDebugLevel').with<{level: string}>()
