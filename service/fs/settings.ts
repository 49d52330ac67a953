/*
 * Reads and changes settings that are shared by all users of the phone; a debug level is accepted
 * and has no effect.
 */
import type {Handlers} from '../handlers'

export const settings: Handlers = {
  'zarnith.1.SimpleFS.simpleFSSetDebugLevel': () => undefined,
  'zarnith.1.SimpleFS.simpleFSSetNotificationThreshold': ({threshold}, {fs}) => {
    fs.settings.spaceAvailableNotificationThreshold = threshold
  },
  'zarnith.1.SimpleFS.simpleFSSetSyncOnCellular': ({syncOnCellular}, {fs}) => {
    fs.settings.syncOnCellular = syncOnCellular
  },
  'zarnith.1.SimpleFS.simpleFSSettings': (_params, {fs}) => fs.settings,
}
