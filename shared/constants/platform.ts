import {fsCacheDir} from '@/engine/native-module'

// There is one client: an Android phone's. The browser stands in for such a phone and takes the same branches.
export const isAndroid = true
export const isMobile = true
export const isPhone = true

export const logFileDir = `${fsCacheDir}/Zarnith`
/** Where the service leaves its settings for the next start of the app. */
export const serverConfigFileName = `${logFileDir}/zarnith.app.serverConfig`
