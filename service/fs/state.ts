export interface FsState {
  /** Of this phone, whoever is signed in. */
  settings: {spaceAvailableNotificationThreshold: number; syncOnCellular: boolean}
}

export const emptyFs = (): FsState => ({
  settings: {spaceAvailableNotificationThreshold: 0, syncOnCellular: false},
})
