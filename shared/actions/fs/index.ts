/*
 * Starts the file-system side of the app by calling the init function of each area once, from the
 * daemon's status to the settings.
 */
import {initDownloads} from './downloads'
import {initOperations} from './operations'
import {initPathItems} from './path-items'
import {initFsSettings} from './settings'
import {initStatus} from './status'
import {initSubscriptions} from './subscriptions'
import {initTlfs} from './tlfs'
import {initUploads} from './uploads'

export const initFS = () => {
  initStatus()
  initSubscriptions()
  initTlfs()
  initPathItems()
  initOperations()
  initDownloads()
  initUploads()
  initFsSettings()
}
