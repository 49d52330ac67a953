import {fsCacheDir} from '@/engine/native-module'
import {apiLevel} from '@/platform/api-level'
import {dimensionHeight} from '@/styles'

/** Has room for larger pictures and longer hints. */
export const isLargeScreen = dimensionHeight >= 667

export const isAndroidNewerThanM = apiLevel > 22
export const isAndroidNewerThanN = apiLevel >= 26

export const logFileDir = `${fsCacheDir}/Zarnith`
/** Where the service leaves its settings for the next start of the app. */
export const serverConfigFileName = `${logFileDir}/zarnith.app.serverConfig`
