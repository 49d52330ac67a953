import type {Call} from '../wire'

export interface FsCalls {
  'zarnith.1.SimpleFS.simpleFSSetDebugLevel': Call<{level: string}>
  'zarnith.1.SimpleFS.simpleFSSetNotificationThreshold': Call<{threshold: number}>
  'zarnith.1.SimpleFS.simpleFSSetSyncOnCellular': Call<{syncOnCellular: boolean}>
  'zarnith.1.SimpleFS.simpleFSSettings': Call<
    undefined,
    {spaceAvailableNotificationThreshold: number; syncOnCellular: boolean}
  >
}

export type FsIncoming = Record<never, never>
