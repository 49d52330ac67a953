import {fsCacheDir} from '@/engine/native-module'
import {apiLevel} from '@/platform/api-level'
import {dimensionHeight} from '@/styles'

// There is one client: an Android phone's. The browser stands in for such a phone and takes the same branches.
export const isAndroid = true
export const isMobile = true
export const isPhone = true

/** Has room for larger pictures and longer hints. */
export const isLargeScreen = dimensionHeight >= 667

export const isAndroidNewerThanM = apiLevel > 22
export const isAndroidNewerThanN = apiLevel >= 26

/** What the system calls the app that shows files. */
export const fileUIName = 'File Explorer'

export const logFileDir = `${fsCacheDir}/Zarnith`
/** Where the service leaves its settings for the next start of the app. */
export const serverConfigFileName = `${logFileDir}/zarnith.app.serverConfig`
