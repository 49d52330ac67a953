export interface FsSettings {
  isLoading: boolean
  loaded: boolean
  /** With fewer bytes free than this the user is warned; with 0, never. */
  spaceAvailableNotificationThreshold: number
  syncOnCellular: boolean
}

export const emptySettings: FsSettings = {
  isLoading: false,
  loaded: false,
  spaceAvailableNotificationThreshold: 0,
  syncOnCellular: false,
}

export const setSyncOnCellularWaitingKey = 'fs:setSyncOnCellular'
